/*
 * Shows a list of titled explanations in a card with one button to close it. The caller passes the
 * entries to `_show`, which keeps them in the state for `render`.
 */
import {createRef} from 'react';
import {ScrollView, Text, View} from 'react-native';
import {Button} from '../../Component/Button';
import {Living} from '../../Component/Living';
import {ModalCard} from '../../Component/ModalCard';
import {c_3, c_6, fs_12, fs_13, mt_4, mt_16, p_16, SCREEN_HEIGHT} from '../../style';
import type {Explanation} from './payment';

/** Explains a method of payment, title by title. */
export class TextNoticeModal extends Living<object, {entries: Explanation[]}> {
  state = {entries: [] as Explanation[]};
  private frame = createRef<ModalCard>();

  /**
   * The entries replace those of the previous call as a whole, which is why the list position is
   * enough as a key.
   */
  _show = (entries: Explanation[]) => {
    this.setState({entries});
    this.frame.current?.show();
  };
  _hide = () => this.frame.current?.hide();

  /**
   * An entry may lack its title or content; both fall back to empty. Content lines are joined by
   * line breaks, so ['a', 'b'] becomes two lines of one text. Long explanations scroll once they
   * reach half the screen height, which keeps the button in view.
   */
  render() {
    return (
      <ModalCard ref={this.frame} dim={0.25} style={p_16}>
        <ScrollView style={{maxHeight: SCREEN_HEIGHT / 2, flexGrow: 0}}>
          {this.state.entries.map(({title = '', content = []}, index) => (
            <View key={index} style={index > 0 && mt_16}>
              <Text style={[fs_13, c_3]}>{title}</Text>
              <Text style={[fs_12, c_6, mt_4, {lineHeight: 19}]}>{content.join('\n')}</Text>
            </View>
          ))}
        </ScrollView>
        <Button text="知道了" onPress={this._hide} style={mt_16} />
      </ModalCard>
    );
  }
}
