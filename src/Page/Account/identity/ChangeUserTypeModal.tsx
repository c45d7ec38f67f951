/*
 * Puts a yes-or-no question in front of a switch the caller carries out. It holds no state: a
 * caller reaches it by ref, and `_show` passes the one variable text, the OK label, before it
 * opens the alert.
 */
import {Component, createRef} from 'react';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import * as s from '../../../style';

/** Asks before the whole app changes with the member's identity. */
export class ChangeUserTypeModal extends Component {
  private alert = createRef<CommonAlertModal>();

  _show = (okText: string, callback: () => void): void => {
    this.alert.current?._setOkText(`确定切换${okText}`);
    // A refusal ends here in silence: `callback` runs on a truthy answer alone, so the caller
    // cannot tell a refusal from a dialog still open.
    this.alert.current?._show('', confirmed => confirmed && callback());
  };
  _hide = (): void => this.alert.current?._hide();

  render() {
    return (
      <CommonAlertModal
        ref={this.alert}
        title="身份切换"
        contentText="      切换为新身份之后，当前页面布局及功能模块将会发生改变。准确选择您的真实身份，才能让您体验到完整的功能和良好的用户体验！是否切换？"
        contentTextAlign="left"
        cancelText="暂不切换"
        cancelTextStyle={s.fs_12}
        okTextStyle={s.fs_12}
        container={{width: s.SCREEN_WIDTH - 40}}
        isClickEmptyHide
      />
    );
  }
}
