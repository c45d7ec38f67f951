import {Component} from 'react';
import {Image, StyleSheet} from 'react-native';
import {EdgeDragButton} from '../../../Component/EdgeDragButton';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';

interface Props {
  /** Scrolls the list up. */
  callback?: () => void;
  /** What it keeps from the sides. */
  marginHorizontal?: number;
  /** Where it first stands above the bottom edge. */
  marginBottom?: number;
}

/** Floats over a home once it was scrolled by more than a screen, and can be dragged out of the way. */
export class DraggableBackToTopButton extends Component<Props, {isShown: boolean}> {
  state = {isShown: false};

  /** The list tells its offset on every scroll. */
  _changeDisplayToTop = (offsetY: number) => {
    const isShown = offsetY > s.SCREEN_HEIGHT;
    if (isShown !== this.state.isShown) this.setState({isShown});
  };
  private toTop = () => {
    this.props.callback?.();
    this.setState({isShown: false});
  };

  render() {
    const {marginHorizontal = 8, marginBottom = 75} = this.props;
    return (
      <EdgeDragButton
        label="回到顶部"
        width={64}
        height={60}
        margin={marginHorizontal}
        bottom={marginBottom}
        highest={s.SCREEN_HEIGHT - 200}
        hidden={!this.state.isShown}
        onPress={this.toTop}
        style={styles.round}
      >
        <Image source={{uri: imageUrl('zq_home/home_tool_back_top.png')}} style={{width: 62, height: 62}} />
      </EdgeDragButton>
    );
  }
}

const styles = StyleSheet.create({round: {...s.shadow, borderRadius: 32}});
