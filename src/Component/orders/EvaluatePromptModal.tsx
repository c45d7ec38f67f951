/*
 * Asks for a review in a card with a picture, a line of text and one button. The owner opens it
 * through a ref with `_show`. Both ways out shown here go through the card's `hide`, but only the
 * review button gives it something to do afterwards.
 */
import {createRef} from 'react';
import {Image, StyleSheet, Text} from 'react-native';
import {imageUrl} from '../../host/images';
import * as s from '../../style';
import {Button} from '../Button';
import {BottomClose} from '../CommonAlertModal';
import {Living} from '../Living';
import {ModalCard} from '../ModalCard';

/** Invites the releaser to review the shop once an order is complete; `callback` opens the review. */
export class EvaluatePromptModal extends Living<{callback: () => void}> {
  private frame = createRef<ModalCard>();
  _show = (): void => this.frame.current?.show();
  /**
   * Hides without an argument, so `callback` does not run. The review button hides too, but passes
   * `callback` along.
   */
  private close = () => this.frame.current?.hide();

  render() {
    return (
      <ModalCard ref={this.frame} dim={0.5} style={styles.card} below={<BottomClose onPress={this.close} />}>
        <Image source={{uri: imageUrl('ReleaseOrder_toEvaluate.png')}} resizeMode="contain" style={styles.picture} />
        <Text style={[s.fs_15, s.c_3, s.ta_c, styles.text]}>您的订单已完成，请对花店进行评价，将有机会获得奖励哦~</Text>
        <Button text="立即评价" onPress={() => this.frame.current?.hide(this.props.callback)} />
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  card: {width: 260, padding: 20},
  picture: {width: 120, height: 96, alignSelf: 'center'},
  text: {lineHeight: 23, marginVertical: 16},
});
