/*
 * Shows a modal card with a title, a text and one or two buttons, opened through a ref and not by
 * a prop. `_show` puts the words of that call into the state and opens the frame; `render` then
 * takes for each word the prop first, the state second and a built-in text last. The frame itself
 * holds whether the card is open.
 */
import {Component, createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {ModalCard} from '../../../Component/ModalCard';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';

export interface Words {
  title?: string;
  content?: string;
  sureText?: string;
}
interface Props extends Words {
  cancelText?: string;
  isShowCancelTouch?: boolean;
  /** Runs in place of closing. */
  sureBack?: () => void;
  /**
   * Handed to the frame's `hide` by the cancel button; the main button does not pass it on.
   */
  cancelCallback?: () => void;
}

const MALL_SHOP = '您目前的经营模式是“商城店铺”\n若要售卖同城花材，\n需注册新账号并开通店铺';
const green = ['#0BB852', s.colorHcTheme];

/** Says that the member's shop does not sell in the chosen way. */
export class StoreModePrompt extends Component<Props, Words> {
  state: Words = {};
  private frame = createRef<ModalCard>();

  _show = (words: Words = {}) => {
    // React merges the new state into the old, so words that are left out have to be set to
    // undefined. Without that, a plain `_show()` after `_show({content: 'A'})` would show 'A'
    // again in place of MALL_SHOP.
    this.setState({title: undefined, content: undefined, sureText: undefined, ...words});
    this.frame.current?.show();
  };
  /**
   * Takes no argument, so whatever a button passes to `onPress` cannot reach the frame's `hide` as
   * its callback.
   */
  _hide = () => this.frame.current?.hide();

  render() {
    // The words are chosen with `||`, so an empty string counts as left out and the next source is
    // tried.
    const {props, state} = this;
    return (
      <ModalCard ref={this.frame} dim={0.25} closesOutside style={styles.frame}>
        <View style={styles.card}>
          <Text accessibilityRole="header" style={styles.title}>
            {props.title || state.title || '温馨提示'}
          </Text>
          <Text style={[s.fs_16, s.c_3, s.ta_c, styles.text]}>{props.content || state.content || MALL_SHOP}</Text>
          <View style={[s.flexRow, s.gap_12, {marginTop: 40}]}>
            {props.isShowCancelTouch && (
              <Button
                text={props.cancelText || '取消'}
                look="line"
                colors={[s.colorHcTheme]}
                style={s.flex1}
                onPress={() => this.frame.current?.hide(props.cancelCallback)}
              />
            )}
            <Button
              text={props.sureText || state.sureText || '知道了'}
              colors={green}
              style={s.flex1}
              onPress={props.sureBack ?? this._hide}
            />
          </View>
        </View>
        <Image source={{uri: imageUrl('zq_hcMall/hc_prompt.png')}} style={styles.picture} />
      </ModalCard>
    );
  }
}

/** For a nationwide wholesaler who wants to sell within the city: the prompt's own words tell what that takes. */
export const ToBeCitySupplierModal = StoreModePrompt;

const styles = StyleSheet.create({
  // The picture stands half out of the card.
  frame: {backgroundColor: 'transparent', paddingTop: 50, borderRadius: 0, alignItems: 'center'},
  card: {width: s.SCREEN_WIDTH - 64, borderRadius: 20, backgroundColor: '#FFFFFF', padding: 20, paddingTop: 38},
  title: {...s.c_3, ...s.ta_c, fontSize: 20, fontWeight: '500'},
  text: {lineHeight: 24, marginTop: 20},
  picture: {position: 'absolute', top: 0, width: 76, height: 76},
});
