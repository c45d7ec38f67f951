import {Image, StyleSheet, View} from 'react-native';
import {Living} from '../../../../Component/Living';
import {imageUrl} from '../../../../host/images';
import {center, fill} from '../../../../style';

const pictures = Array.from({length: 6}, (_, at) => imageUrl(`orderDetail_rotaryTable${at + 1}.png`));
const SECONDS = 2;
const SIZE = 180;

/** Shows for two seconds how an order is being grabbed. */
export class TimedGrabAnimation extends Living<{hideBack?: () => void}, {visible: boolean; frame: number}> {
  state = {visible: false, frame: 0};
  private stop = () => {};

  _show = () => {
    this.stop();
    this.setState({visible: true, frame: 0});
    const turning = this.every(0.1, () => this.setState(({frame}) => ({frame: (frame + 1) % pictures.length})));
    const ending = this.after(SECONDS, () => {
      this._hide();
      this.props.hideBack?.();
    });
    this.stop = () => {
      turning();
      ending();
    };
  };
  _hide = () => {
    this.stop();
    this.setState({visible: false});
  };

  render() {
    const {visible, frame} = this.state;
    if (!visible) return null;
    return (
      <View style={[fill, center, styles.shade]} accessibilityRole="progressbar" accessibilityLabel="抢单中">
        {/* All pictures lie on each other, so that none has to load when its turn comes. */}
        <View style={styles.table}>
          {pictures.map((uri, at) => (
            <Image
              key={uri}
              source={{uri}}
              style={[fill, {width: SIZE, height: SIZE, opacity: at === frame ? 1 : 0}]}
            />
          ))}
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  shade: {backgroundColor: 'rgba(0,0,0,0.1)', zIndex: 20},
  table: {width: SIZE, height: SIZE},
});
