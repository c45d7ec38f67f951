import {Component, createRef} from 'react';
import {CommonAlertModal} from '../../../../Component/CommonAlertModal';
import {NativeApi} from '../../../../host/NativeApi';
import {reminderMemory} from '../../../../services/reminders';

const memory = reminderMemory('NoticePermissionModal');

/** Says what a shop misses while the phone keeps back the app's notifications. */
export class NoticePermissionModal extends Component<{onClosed?: () => void}> {
  private alert = createRef<CommonAlertModal>();

  /** Not twice a day, and a month after it was declined. */
  static isDue = memory.isDue;

  _show = (allowed: boolean) => {
    if (allowed) return;
    void memory.shown();
    this.alert.current?._show();
  };

  render() {
    return (
      <CommonAlertModal
        ref={this.alert}
        title="开启消息通知"
        contentText={'手机没有提醒您Zinquo的消息。\n开启后，新订单会马上通知您。'}
        okText="去开启"
        cancelText="暂不开启"
        showLimit
        tabIndex={0}
        okCallback={NativeApi.gotoSystemSetting}
        cancelCallback={() => void memory.silence()}
        closeCallBack={this.props.onClosed}
      />
    );
  }
}
