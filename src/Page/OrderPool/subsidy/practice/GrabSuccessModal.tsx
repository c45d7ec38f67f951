/*
 * Tells a newcomer in a practice run that the grab has worked. The owner opens the window with
 * `_show` through a ref; the button calls `confirm`, which closes it and then lets the guide
 * continue.
 */
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../../Component/Button';
import {Living} from '../../../../Component/Living';
import {ModalCard} from '../../../../Component/ModalCard';
import {imageUrl} from '../../../../host/images';
import * as s from '../../../../style';

/** The practised grab has worked; the guide goes on from `callback`. */
export class GrabSuccessModal extends Living<{callback?: () => void}> {
  private frame = createRef<ModalCard>();

  _show = () => this.frame.current?.show();
  /**
   * The callback is handed to `hide` instead of being called beside it, so the next step waits
   * until the window has gone. Without a callback the window just closes.
   */
  confirm = () => this.frame.current?.hide(() => this.props.callback?.());

  render() {
    return (
      <ModalCard ref={this.frame} dim={0.5} style={styles.card}>
        <Image source={{uri: imageUrl('orderDetail_otherProvince_bg.png')}} style={styles.head} />
        <Image source={{uri: imageUrl('orderDetail_receiveSucceed.png')}} style={styles.mark} />
        <View style={[s.aCenter, styles.body]}>
          <Text style={[s.fs_16, s.fw_m, s.c_3]}>恭喜您，成功抢到一笔订单！</Text>
          <Button look="line" text="继续下一步" onPress={this.confirm} style={{width: 140}} />
        </View>
      </ModalCard>
    );
  }
}

/**
 * `head` is taken out of the layout, so `mark` and `body` start at the top of the card and lie
 * over it.
 */
const styles = StyleSheet.create({
  card: {width: 260, height: 270},
  head: {position: 'absolute', left: 0, top: 0, width: 260, height: 155},
  mark: {width: 88, height: 88, alignSelf: 'center', marginTop: 34},
  body: {flex: 1, justifyContent: 'flex-end', gap: 20, paddingBottom: 22},
});
