/*
 * Wraps an alert that its owner opens by calling _show, which checks a stored daily mark before
 * putting up a text made from the data prop.
 */
import {createRef} from 'react';
import {Text} from 'react-native';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {Living} from '../../../Component/Living';
import {loginKey} from '../../../globals';
import {CreditPointChangeModal_CacheKey} from '../../../host/storageKeys';
import {markToday, wasToday} from '../../../services/reminders';
import * as s from '../../../style';
import {type CreditInfo, points} from './creditData';

/** Tells once a day how far the score has moved since yesterday. */
export class CreditPointChangeModal extends Living<{data: CreditInfo}> {
  private alert = createRef<CommonAlertModal>();

  /**
   * The key includes the login, so each account has its own mark for the day. The mark is set
   * before the alert opens, and this.gone is checked because the component may have been unmounted
   * during the wait.
   */
  _show = async (): Promise<void> => {
    const key = `${CreditPointChangeModal_CacheKey}_${loginKey()}`;
    if (await wasToday(key)) return;
    void markToday(key);
    if (!this.gone) this.alert.current?._show(this.text());
  };

  /**
   * The word carries the direction, so the figure loses its sign: -3 reads 下降 3.
   */
  private text() {
    const {credit_point, before_credit_point} = this.props.data;
    const change = points(before_credit_point);
    const [word, color] = change > 0 ? ['上涨', s.colorHcTheme] : ['下降', s.colorTheme];
    return (
      <Text>
        较前一日{word}
        <Text style={[s.fw_b, {color}]}>{Math.abs(change)}</Text>分，当前信用分为{points(credit_point)}分。
      </Text>
    );
  }
  render = () => <CommonAlertModal ref={this.alert} title="信用分变动提醒" hideCancel okText="知道了" />;
}
