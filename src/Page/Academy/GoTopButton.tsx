/*
 * Draws the inherited back-to-top control as a remote picture, placed absolutely near the lower
 * right corner; whether it shows (`displayToTop`) and what a tap does (`toTop`) both come from
 * `BackToTopButton`.
 */
import {Image, StyleSheet} from 'react-native';
import {BackToTopButton} from '../../Component/BackToTopButton';
import {Touch} from '../../Component/Touch';
import {hy_static_oss_url} from '../../host/settings';

/** The same as a picture that floats over the lists of the academy. */
export class GoTopButton extends BackToTopButton {
  render() {
    if (!this.state.displayToTop) return null;
    return (
      <Touch label="回到顶部" onPress={this.toTop} style={[styles.button, this.props.style]}>
        <Image source={{uri: `${hy_static_oss_url}icon_go_top_hover.png`}} style={{width: 44, height: 44}} />
      </Touch>
    );
  }
}

const styles = StyleSheet.create({button: {position: 'absolute', right: 14, bottom: 90, zIndex: 10}});
