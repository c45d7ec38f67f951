/*
 * Tells how many bound shops have expired or soon will, links to a guide, and offers a tick that
 * silences the reminder. _show puts the record into the state and then opens the alert. The tick
 * writes to storage under a key that HomePopups reads before it shows this reminder again, so this
 * class itself never checks it.
 */
import {Component, createRef} from 'react';
import {Image, StyleSheet, Text} from 'react-native';
import {CommonAlertModal} from '../../../../Component/CommonAlertModal';
import {Touch} from '../../../../Component/Touch';
import {imageUrl} from '../../../../host/images';
import {LocalStorage} from '../../../../host/LocalStorage';
import {store_outtime_operation_url} from '../../../../host/settings';
import {AbsentReminderStoreOutTimeModal} from '../../../../host/storageKeys';
import {WebViewType} from '../../../../model/webPage';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import type {StoreExpireInfo} from './records';

interface State {
  record: StoreExpireInfo;
  isAbsent: boolean;
}

/** Reminds of outside shops whose connection ends or has ended; the member can silence it for good. */
export class StoreOutTimeModal extends Component<{onClosed?: () => void}, State> {
  /**
   * The tick starts empty without a look at storage. That fits, since HomePopups does not call
   * _show while the stored value is true.
   */
  state: State = {record: {}, isAbsent: false};
  private alert = createRef<CommonAlertModal>();

  /**
   * Opens after the record is in the state, so the counts are the new ones; isAbsent is left as it
   * was.
   */
  _show = (record: StoreExpireInfo) => this.setState({record}, () => this.alert.current?._show());
  _hide = () => this.alert.current?._hide();

  /**
   * The link lies in the dialog's own text, so the dialog is told to close here before the guide
   * page is pushed.
   */
  private toGuide = () => {
    this._hide();
    PushToPage('WebViewPage', {url: store_outtime_operation_url, type: WebViewType.Type_ShowStatusBar});
  };
  private tick = () => {
    // Worked out once and used for both the state and the storage, because this.state may still
    // hold the old value right after setState. Unticking stores false instead of removing the key.
    const isAbsent = !this.state.isAbsent;
    this.setState({isAbsent});
    void LocalStorage.keep(AbsentReminderStoreOutTimeModal, isAbsent);
  };

  render() {
    const {record, isAbsent} = this.state;
    // A missing count becomes 0 and its part of the sentence drops out; the comma needs both.
    // Counts of 2 and 1 give 已过期2个，即将过期1个, while 0 and 1 give only 即将过期1个.
    const ended = Number(record.expire_count ?? 0);
    const ending = Number(record.soon_expire_count ?? 0);
    return (
      <CommonAlertModal
        ref={this.alert}
        title="店铺过期提醒"
        hideCancel
        showLimit
        tabIndex={0}
        closeCallBack={this.props.onClosed}
      >
        <Text style={styles.text}>
          您绑定的{record.stores ?? ''}店铺：
          {ended > 0 && <Text>已过期{<Text style={s.c_t}>{ended}个</Text>}</Text>}
          {ended > 0 && ending > 0 && '，'}
          {ending > 0 && <Text>即将过期{<Text style={s.c_t}>{ending}个</Text>}</Text>}
          。为避免影响订单履约，请及时前往<Text style={s.c_t}>Zinquo电脑端</Text>进行续费！{'\n'}电脑端操作指引：
          <Text accessibilityRole="link" style={styles.link} onPress={this.toGuide}>
            点击查看
          </Text>
        </Text>
        <Touch
          role="checkbox"
          selected={isAbsent}
          onPress={this.tick}
          quick
          style={[s.flexRow, s.aCenter, s.jCenter, s.gap_4, s.minH]}
        >
          <Image source={{uri: imageUrl(isAbsent ? 'normal_select.png' : 'normal_unSelect.png')}} style={styles.tick} />
          <Text style={[s.fs_12, s.c_9]}>不再提醒</Text>
        </Touch>
      </CommonAlertModal>
    );
  }
}

const styles = StyleSheet.create({
  text: {...s.fs_14, ...s.c_6, lineHeight: 20},
  link: {color: s.colorLink, textDecorationLine: 'underline'},
  tick: {width: 14, height: 14},
});
