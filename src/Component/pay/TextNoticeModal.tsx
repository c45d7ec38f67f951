/*
 * Shows a card of titled texts over the screen: an owner holds a ref and calls `_show` with the
 * entries, which go into state before the card opens, and the button closes it through `_hide`.
 */
import {createRef} from 'react';
import {ScrollView, Text, View} from 'react-native';
import * as s from '../../style';
import {Button} from '../Button';
import {Living} from '../Living';
import {ModalCard} from '../ModalCard';
import type {Explanation} from './methods';

/** Explains a method of payment, title by title. */
export class TextNoticeModal extends Living<object, {entries: Explanation[]}> {
  state = {entries: [] as Explanation[]};
  private frame = createRef<ModalCard>();

  /**
   * Replaces the earlier entries whole, since closing leaves them in state. An empty list still
   * opens the card, with nothing but the button in it.
   */
  _show = (entries: Explanation[]) => {
    this.setState({entries});
    this.frame.current?.show();
  };
  _hide = () => this.frame.current?.hide();

  render() {
    return (
      <ModalCard ref={this.frame} dim={0.25} style={s.p_16}>
        <ScrollView style={{maxHeight: s.SCREEN_HEIGHT / 2, flexGrow: 0}}>
          {this.state.entries.map(({title = '', content = []}, index) => (
            <View key={index} style={index > 0 && s.mt_16}>
              <Text style={[s.fs_13, s.c_3]}>{title}</Text>
              <Text style={[s.fs_12, s.c_6, s.mt_4, {lineHeight: 19}]}>{content.join('\n')}</Text>
            </View>
          ))}
        </ScrollView>
        <Button text="知道了" onPress={this._hide} style={s.mt_16} />
      </ModalCard>
    );
  }
}
