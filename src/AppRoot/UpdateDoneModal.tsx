/*
 * Wraps the shared alert for a finished update: `_show` passes the text on and runs the callback
 * only on confirmation.
 */
import {createRef} from 'react';
import {CommonAlertModal} from '../Component/CommonAlertModal';
import {Living} from '../Component/Living';
import {leaveScreen} from '../services/takeScreen';

/** Says what a finished update brings. */
export class UpdateDoneModal extends Living {
  private alert = createRef<CommonAlertModal>();

  /** `callback` runs when the member confirms the restart. */
  _show = ({content, callback}: {content: string; callback: () => void}): void =>
    this.alert.current?._show(content, confirmed => confirmed && callback());

  /**
   * Closing releases `UpdateModalShowing`, which is not taken here: whoever calls `_show` has to
   * hold it already.
   */
  render() {
    return (
      <CommonAlertModal
        ref={this.alert}
        title="更新完成"
        okText="立即重启"
        cancelText="稍后"
        contentTextAlign="left"
        closeCallBack={() => leaveScreen('UpdateModalShowing')}
      />
    );
  }
}
