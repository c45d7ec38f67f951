/*
 * Decides whether a short explanation may appear, shows it and takes it away again. The home page
 * calls _show through a ref once the question of the location permission is settled, and _hide
 * when scrolling crosses its threshold. A tap, a lost connection or the end of the display time
 * hides the bubble too.
 */
import {Image, StyleSheet, Text} from 'react-native';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import {LocalStorage} from '../../../host/LocalStorage';
import {checkNetStatus, watchNetwork} from '../../../host/network';
import * as s from '../../../style';
import {getNowTimestamp} from '../../../util';

const KEY = 'ShowZqHomeTipModalTime';
/**
 * In seconds: 7 × 24 × 3600.
 */
const WEEK = 604_800;
const SHOWN_SECONDS = 10;
const GREEN = '#99e4ba';

/** A bubble below the header that explains identities, once a week. */
export class ZqHomeTipModal extends Living<object, {isShown: boolean}> {
  state = {isShown: false};

  _show = async () => {
    // A missing, unreadable or non-numeric entry counts as 0, as if the bubble had last been shown
    // long ago.
    const last = Number(await LocalStorage.get(KEY).catch(() => 0)) || 0;
    // While the phone is offline, the offline notice stands in this place.
    const isOnline = await new Promise(checkNetStatus);
    // Both awaits take time, so the component may be gone by now.
    if (this.gone || !isOnline || getNowTimestamp() - last < WEEK) return;
    this.atEnd(watchNetwork(({isConnected}) => !isConnected && this._hide()));
    // The time is kept only after the bubble has been drawn, so a call that returned early does
    // not use up the week.
    this.setState({isShown: true}, () => void LocalStorage.keep(KEY, getNowTimestamp()));
    this.after(SHOWN_SECONDS, this._hide);
  };
  _hide = () => this.setState({isShown: false});

  render() {
    if (!this.state.isShown) return null;
    return (
      <Touch onPress={this._hide} style={styles.bubble}>
        <Image source={{uri: imageUrl('order_menu_pop.png')}} tintColor={GREEN} style={styles.pointer} />
        <Text style={[s.fs_12, s.c_3, {lineHeight: 18}]}>
          覆盖鲜花全产业链功能，包含转单、花材买卖、花艺学习培训等。切换身份，即享专属服务。
        </Text>
      </Touch>
    );
  }
}

const styles = StyleSheet.create({
  bubble: {
    position: 'absolute',
    top: s.StatusBarHeight + 61,
    right: 15,
    width: 160,
    padding: 10,
    borderRadius: 8,
    backgroundColor: GREEN,
    zIndex: 30,
  },
  pointer: {position: 'absolute', top: -8, right: 14, width: 16, height: 10},
});
