/*
 * Covers its parent with a picture sequence for a fixed time and then reports back through
 * `hideBack`. The owner starts it with `_show`; calling `_hide` earlier cancels the timer, so
 * `hideBack` is not called.
 */
import {StyleSheet, View} from 'react-native';
import {Living} from '../../../../Component/Living';
import * as s from '../../../../style';
import {PictureSequence, waiting} from '../../modals/PictureSequence';

const SECONDS = 2;

/** Shows for two seconds how an order is being grabbed. */
export class TimedGrabAnimation extends Living<{hideBack?: () => void}, {visible: boolean}> {
  state = {visible: false};
  private stop = () => {};

  _show = () => {
    // Cancels a timer still running, so a second call starts the two seconds afresh.
    this.stop();
    this.setState({visible: true});
    this.stop = this.after(SECONDS, () => {
      this._hide();
      this.props.hideBack?.();
    });
  };
  _hide = () => {
    this.stop();
    this.setState({visible: false});
  };

  render() {
    return (
      this.state.visible && (
        <View style={[s.fill, s.center, styles.shade]}>
          <PictureSequence {...waiting} />
        </View>
      )
    );
  }
}

const styles = StyleSheet.create({shade: {backgroundColor: 'rgba(0,0,0,0.1)', zIndex: 20}});
