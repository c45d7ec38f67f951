/*
 * Tells a shop that its application has been sent and offers a QR code to save to the phone. The
 * owner opens it with `show`. Closing is the one way on: `onClosed` runs the owner's callback,
 * while saving the picture leaves the card open.
 */
import {createRef} from 'react';
import {Image, StyleSheet, Text} from 'react-native';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import {imageUrl, ossImageUrl} from '../../../host/images';
import {toast} from '../../../host/toast';
import {saveImageUrl} from '../../../services/media';
import * as s from '../../../style';
import {CloseBelow} from '../CloseBelow';

const save = () =>
  void saveImageUrl(
    ossImageUrl('CorvaneSubmitSuccessPrompt_qr.jpg', true),
    () => toast('图片保存成功'),
    () => toast('图片保存失败'),
  );

/** The application has been sent; however the prompt closes, its owner goes on. */
export class CorvaneSubmitSuccessPrompt extends Living<{callback: () => void}> {
  private card = createRef<ModalCard>();
  show = () => this.card.current?.show();
  /**
   * Hiding leads to `onClosed`, which runs the callback. Calling it here as well would run it
   * twice.
   */
  private close = () => this.card.current?.hide();

  render() {
    return (
      <ModalCard
        ref={this.card}
        dim={0.8}
        closesOutside
        onClosed={this.props.callback}
        style={styles.card}
        below={<CloseBelow onPress={this.close} />}
      >
        <Image
          alt="提交成功"
          source={{uri: imageUrl('zq_img/bg_commit_success.png')}}
          resizeMode="contain"
          style={styles.picture}
        />
        <Touch onPress={save} style={styles.button}>
          <Text style={[s.fs_15, s.fw_m, {color: '#5A3A10'}]}>保存二维码到手机</Text>
        </Touch>
      </ModalCard>
    );
  }
}

/**
 * Picture, margin and button take 390 + 16 + 40 = 446 of the card's height of 462.5, so a taller
 * picture needs a taller card.
 */
const styles = StyleSheet.create({
  card: {...s.aCenter, width: 275, height: 462.5, borderRadius: 10},
  picture: {width: 275, height: 390},
  button: {...s.center, width: 212, height: 40, marginTop: 16, borderRadius: 20, backgroundColor: '#FFC338'},
});
