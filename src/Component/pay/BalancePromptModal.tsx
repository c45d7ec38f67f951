/*
 * Tells the member that the balance is too small and asks whether to recharge. The parent calls
 * `show` through a ref; it puts the figures into the state and opens the alert, which reports the
 * decision back to the given `answer`.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import * as s from '../../style';
import {CommonAlertModal} from '../CommonAlertModal';
import {Living} from '../Living';

type Amount = string | number;
/** 0: the member leaves it at that; 1: a recharge is wanted. */
type Answer = (choice: 0 | 1) => void;
interface State {
  available: Amount;
  amount: Amount;
  title: string;
  hint: string;
}

/** The balance does not cover what is to be paid. */
export class BalancePromptModal extends Living<object, State> {
  state: State = {available: 0, amount: 0, title: '', hint: ''};
  private alert = createRef<CommonAlertModal>();

  /**
   * The default texts are set anew at each call, so wording from an earlier call does not linger.
   * `answer` goes straight to the alert and is not kept in the state.
   */
  show = (
    available: Amount,
    amount: Amount,
    answer: Answer,
    title = '本次需要支付：',
    hint = '余额不足，请先充值',
  ): void => {
    this.setState({available, amount, title, hint});
    this.alert.current?._show('', goes => answer(goes ? 1 : 0));
  };

  render() {
    const {available, amount, title, hint} = this.state;
    return (
      <CommonAlertModal ref={this.alert} title="余额不足" okText="去充值">
        <View style={[s.gap_8, s.card, s.bgc_bg]}>
          <Line name="可用余额：" value={available} />
          <Line name={title} value={amount} />
        </View>
        <Text style={[s.fs_13, s.c_6, s.ta_c, s.mt_12]}>{hint}</Text>
      </CommonAlertModal>
    );
  }
}

/**
 * Prints the amount just as given, so rounding and decimals are up to the caller of `show`.
 */
const Line = ({name, value}: {name: string; value: Amount}) => (
  <View style={[s.flexRow, s.between]}>
    <Text style={[s.fs_14, s.c_6]}>{name}</Text>
    <Text style={[s.fs_14, s.fw_m, s.c_3]}>￥{value}</Text>
  </View>
);
