/*
 * Names the picked identities once more and runs the caller's action on consent. `_show` puts the
 * whole list into state and opens the alert, while `render` picks out the checked ones.
 */
import {createRef} from 'react';
import {Text} from 'react-native';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {Living} from '../../../Component/Living';
import type {IdentityItem} from '../../../model/member';
import * as s from '../../../style';
import {isOn} from '../../../util';

/** The chosen identities once more, before they decide what the member is shown. */
export class IdentityConfirmModal extends Living<object, {items: IdentityItem[]}> {
  state = {items: [] as IdentityItem[]};
  private alert = createRef<CommonAlertModal>();

  /**
   * The list may hold unchecked items too. Seeing to it that at least one is checked is up to the
   * caller, since the question ends in their titles.
   */
  _show = (items: IdentityItem[] = [], callback?: () => void): void => {
    this.setState({items});
    this.alert.current?._show('', confirmed => confirmed && callback?.());
  };
  _hide = (): void => this.alert.current?._hide();

  render() {
    // With 花艺师 and 花艺机构 checked and a third item not, the text reads 花艺师、花艺机构？
    const chosen = this.state.items.filter(({is_check}) => isOn(is_check)).map(({title}) => title);
    return (
      <CommonAlertModal
        ref={this.alert}
        title="身份确认"
        contentTextAlign="left"
        contentText={
          <Text>
            您是否确认选择以下身份：<Text style={[s.fw_b, s.c_t]}>{chosen.join('、')}？</Text>
            确认后，我们将为您精准推送与之匹配的个性化内容。
          </Text>
        }
        cancelText="暂不选择"
        okText="确认选择"
        isClickEmptyHide
      />
    );
  }
}
