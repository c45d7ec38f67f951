import {Component, createRef} from 'react';
import {Modal, Pressable, StyleSheet, Text, View} from 'react-native';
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
export class MessageActionPopup extends Component<{callback: (message: HelpChatMessage) => void}, {menu?: Menu}> {
  state: {menu?: Menu} = {};
  private cover = createRef<View>();

  _show = (menu: Menu): void => this.setState({menu});
  _hide = (): void => this.setState({menu: undefined});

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

  render() {
    const {menu} = this.state;
    if (!menu) return null;
    const entries = [
      ...(menu.data.suggest_content ? [['复制', this.copy] as const] : []),
      ...(Number(menu.data.reply_id) > 0 ? [['引用', this.quote] as const] : []),
    ];
    if (!entries.length) return null;
    const width = entries.length > 1 ? 102 : 50;
    const left = menu.x + (menu.width - width) / 2;
    const top = menu.menuPosition === 'top' ? menu.y - 36 : menu.y + menu.height + 4;
    return (
      <Modal transparent statusBarTranslucent visible onRequestClose={this._hide}>
        <Pressable ref={this.cover} accessibilityLabel="关闭菜单" onPress={this._hide} style={s.flex1}>
          <View style={[styles.menu, {width, left, top: top + (s.isIOS() ? 0 : s.StatusBarHeight)}]}>
            {entries.map(([name, run], at) => (
              <Touch key={name} hitSlop={6} onPress={run} style={[styles.entry, at > 0 && styles.line]}>
                <Text style={[s.fs_13, s.c_w]}>{name}</Text>
              </Touch>
            ))}
          </View>
        </Pressable>
      </Modal>
    );
  }
}

const styles = StyleSheet.create({
  menu: {...s.flexRow, position: 'absolute', height: 32, borderRadius: 6, backgroundColor: '#333333'},
  entry: {...s.flex1, ...s.center},
  line: {borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: '#777777'},
});
