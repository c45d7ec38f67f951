/*
 * Opens a small dark menu next to a pressed bubble. `_show` keeps the bubble in the state and
 * opens the frame, `entries` decides by the message what is offered, and `render` works out the
 * place from the bubble's position and size. Choosing an entry closes the menu and then confirms
 * the copy or hands the message to `callback`.
 */
import {createRef} from 'react';
import {StyleSheet, Text} from 'react-native';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import {toast} from '../../../host/toast';
import {clipText} from '../../../services/phone';
import * as s from '../../../style';
import type {HelpChatMessage} from './messages';

/** The bubble that the menu belongs to, and where it stands on the screen. */
export interface Menu {
  data: HelpChatMessage;
  menuPosition: 'top' | 'bottom';
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Copies or quotes a message. */
export class MessageActionPopup extends Living<{callback: (message: HelpChatMessage) => void}, {menu?: Menu}> {
  state: {menu?: Menu} = {};
  private frame = createRef<ModalCard>();

  _show = (menu: Menu): void => {
    // A message with neither a text nor a positive id, such as a picture without `reply_id`, would
    // open an empty box.
    if (!this.entries(menu).length) return;
    this.setState({menu});
    this.frame.current?.show();
  };
  _hide = (): void => this.frame.current?.hide();

  private copy = () => {
    clipText(this.state.menu?.data.suggest_content);
    this._hide();
    toast('已复制到粘贴板', 1);
  };
  private quote = () => {
    const {menu} = this.state;
    this._hide();
    if (menu) this.props.callback(menu.data);
  };

  /**
   * Used both to decide whether to open and to draw, so the two agree. A message without a text
   * can't be copied, and one without a valid id can't be cited.
   */
  private entries = ({data}: Menu) => [
    ...(data.suggest_content ? [['复制', this.copy] as const] : []),
    ...(Number(data.reply_id) > 0 ? [['引用', this.quote] as const] : []),
  ];

  render() {
    const {menu} = this.state;
    const {menuPosition, x = 0, y = 0, width: wide = 0, height = 0} = menu ?? {};
    const entries = menu ? this.entries(menu) : [];
    const width = entries.length > 1 ? 102 : 50;
    // Beside the edge of the screen the menu of a short message would not be in sight whole.
    const left = Math.min(x + (wide - width) / 2, s.SCREEN_WIDTH - width - 4);
    // The menu is 32 high and keeps 4 from the bubble. For y 200 and height 40 it stands at 164
    // above or at 244 below; outside iOS the height of the status bar is added.
    const top = (menuPosition === 'top' ? y - 36 : y + height + 4) + (s.isIOS() ? 0 : s.StatusBarHeight);
    return (
      <ModalCard ref={this.frame} dim={0} closesOutside style={[styles.menu, {width, left, top}]}>
        {entries.map(([name, run], at) => (
          <Touch key={name} hitSlop={6} onPress={run} style={[styles.entry, at > 0 && styles.line]}>
            <Text style={[s.fs_13, s.c_w]}>{name}</Text>
          </Touch>
        ))}
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  menu: {...s.flexRow, position: 'absolute', height: 32, borderRadius: 6, backgroundColor: '#333333'},
  entry: {...s.flex1, ...s.center},
  line: {borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: '#777777'},
});
