/*
 * Puts the choice between the slower bank card and the faster Alipay way, and hands the result to
 * answer. isBound changes only the words of the confirming button: true is answered in both cases,
 * so the caller itself has to lead a member without an account to binding one.
 */
import {Text} from 'react-native';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import type {Answers} from '../../../Component/screen/Opened';
import * as s from '../../../style';
import {alipayPicture} from './accounts';

const strong = [s.fw_b, s.c_t];

/** Says how much faster the Alipay way is, before money goes to a bank card: true for that way. */
export const WithdrawWayTipModal = ({isBound, answer}: {isBound: boolean} & Answers<boolean>) => (
  <CommonAlertModal
    container={{width: 280}}
    topImageLocalUrl={alipayPicture}
    topImageStyle={{width: 60, height: 60}}
    cancelText="不了，谢谢"
    cancelCallback={() => answer(false)}
    okText={isBound ? '支付宝提现' : '绑定支付宝'}
    okCallback={() => answer(true)}
  >
    <Text style={[s.fs_14, s.c_6, {lineHeight: 22}]}>
      使用银行卡提现，到账时间预计<Text style={strong}>3个工作日</Text>。如急需使用资金，建议选择
      <Text style={s.c_3}>支付宝提现功能（</Text>
      <Text style={strong}>在Zinquo平台用支付宝提现后到卡免手续费</Text>），助你一键
      <Text style={s.c_3}>闪电到账</Text>。
    </Text>
  </CommonAlertModal>
);
