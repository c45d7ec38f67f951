/*
 * Lists the member's recharges page by page and offers the red packet for taking as long as it is
 * above zero. `load` serves the list and on the way takes the packet's amount out of the same
 * answer, so the banner is as fresh as the last page read. Taking the packet reloads the list and
 * sets the amount to zero. Which rows are open is kept here by order number and handed to each row
 * through `rowState`.
 */
import {ChevronDown, ChevronUp} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';
import {isOn} from '../../../util';
import type {FinanceRoutes} from '../routes';

export interface RechargeLogRecord {
  /**
   * Serves as the key of the row and of `unfolded`, so it has to be unique within the list.
   */
  pdr_sn: string;
  pdr_add_time: string;
  pdr_amount: string;
  pdr_payment_name?: string;
  /** '1' paid. */
  pdr_payment_state: string;
  /** '1': the platform turned the report down, for the reason given. */
  pdr_state: string;
  pdr_description?: string;
}
/**
 * Each field may be absent, which is why `load` works with defaults.
 */
export interface RechargeLog {
  list?: RechargeLogRecord[];
  current_page?: number;
  last_page?: number;
  total_count?: number;
  recharge_bonus?: string | number;
}

interface State {
  /**
   * May come as text, so it is turned into a number before it is compared with 0: '4.00' shows the
   * banner, '0.00' does not.
   */
  recharge_bonus: string | number;
  /** By their numbers. */
  unfolded: Record<string, boolean>;
}

/** What came onto the balance, and the red packet that remittances have earned. */
export default class OfflineChargeListPage extends Page<FinanceRoutes['OfflineChargeListPage'], State> {
  state: State = {recharge_bonus: 0, unfolded: {}};
  private list = createRef<PagedList<RechargeLogRecord>>();

  /**
   * Gives the list its pages. The platform counts in `total_count` while the list is handed
   * `total`, so an answer with a count of 45 goes on with `total: 45` added.
   */
  private load = async (page: number, pagesize: number) => {
    const answer = await ask('newfinance_recharge_log', {page, pagesize});
    // A failed answer goes to the list as it is, and the amount last known stays on the banner.
    if (!answer.ok) return answer;
    const {recharge_bonus = 0, total_count} = answer.data ?? {};
    // The answer may arrive after the page was left, when no state should be set any more. An
    // answer without an amount counts as 0 and takes the banner away.
    if (!this.gone) this.setState({recharge_bonus});
    return {...answer, data: {...answer.data, total: total_count}};
  };

  _getRechargeBonus = () =>
    this.write({
      path: 'newfinance_recharge_bonus',
      cover: true,
      fails: '领取失败',
      // Looks the list up when the reload runs, since the ref is empty until the list is mounted.
      reload: () => this.list.current?.reload(),
      done: () => {
        // Hides the banner without relying on the reload, so the packet is not offered a second
        // time if that read fails.
        this.setState({recharge_bonus: 0});
        void this.tell({
          title: '领取成功',
          text: '红包金额已领取到您的Zinquo余额，您可以在交易明细中查看到红包信息。',
        });
      },
    });

  /**
   * Turns one row and leaves the others as they are. A number not yet in the record reads as
   * undefined, so the first tap stores true and the second false.
   */
  _clickCell = ({pdr_sn}: RechargeLogRecord) =>
    this.setState(({unfolded}) => ({unfolded: {...unfolded, [pdr_sn]: !unfolded[pdr_sn]}}));
  /**
   * Takes `isUnfolded` from the row state and not from `this.state`, so the function stays the
   * same between renders and a row's look depends on its arguments alone.
   */
  private draw = (record: RechargeLogRecord, {isUnfolded}: {isUnfolded: boolean}) => (
    <Row record={record} isUnfolded={isUnfolded} onPress={this._clickCell} />
  );

  render() {
    const {recharge_bonus, unfolded} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="充值明细" />
        {Number(recharge_bonus) > 0 && (
          <View style={[s.flexRow, s.aCenter, s.bgc_w, s.ph_16, styles.bonus]}>
            <Text style={[s.fs_14, s.c_3]}>
              可领取红包：<Text style={[s.fs_18, s.fw_b, s.c_t]}>￥{recharge_bonus} </Text>
            </Text>
            <Touch onPress={() => void this._getRechargeBonus()} hitSlop={8}>
              <Text style={[s.fs_14, {color: s.colorLink, textDecorationLine: 'underline'}]}>立即领取</Text>
            </Touch>
          </View>
        )}
        <PagedList
          ref={this.list}
          load={this.load}
          size={20}
          noMoreTitle="我是有底线的~"
          silent
          isLive
          onPull={() => this.setState({unfolded: {}})}
          keyOf={({pdr_sn}) => pdr_sn}
          rowState={({pdr_sn}) => ({isUnfolded: !!unfolded[pdr_sn]})}
          renderRow={this.draw}
          contentStyle={s.p_12}
          empty={
            <View style={[s.aCenter, s.gap_12, {paddingTop: 96}]}>
              <Image source={{uri: imageUrl('financial_transaction_no_data.png')}} style={{width: 160, height: 120}} />
              <Text style={[s.fs_14, s.c_9]}>您暂时没有充值明细哦~</Text>
            </View>
          }
        />
      </View>
    );
  }
}

interface RowProps {
  record: RechargeLogRecord;
  isUnfolded: boolean;
  onPress: (record: RechargeLogRecord) => void;
}
/**
 * Folded, a row shows time, amount and arrow; the details are built only when it is open. The
 * reason for a refusal needs both the state and a text. The `!!` there matters: an empty string
 * left as a child of a view, outside a text element, makes React Native fail.
 */
const Row = ({record, isUnfolded, onPress}: RowProps) => {
  const {pdr_add_time, pdr_amount, pdr_sn, pdr_payment_name, pdr_payment_state, pdr_state, pdr_description} = record;
  // Decides both the colour of the amount and the wording of the status line, so the two cannot
  // disagree.
  const isPaid = isOn(pdr_payment_state);
  const Arrow = isUnfolded ? ChevronUp : ChevronDown;
  return (
    <Touch quick selected={isUnfolded} onPress={() => onPress(record)} style={styles.row}>
      <View style={[s.flexRow, s.aCenter, s.gap_8, {minHeight: 32}]}>
        <Text style={[s.flex1, s.fs_14, s.c_3]}>{pdr_add_time}</Text>
        <Text style={[s.fs_16, s.fw_m, {color: isPaid ? '#3C9E2F' : '#EF2228'}]}>+{pdr_amount}</Text>
        <Arrow size={16} color={s.color9} />
      </View>
      {isUnfolded && (
        <View style={[s.gap_4, s.br_t, s.mt_8, {paddingTop: 8}]}>
          <Line text={`订单号：${pdr_sn}`} />
          <Line text={`充值方式：${pdr_payment_name || '暂无'}`} />
          <Line text={`充值状态：${isPaid ? '已支付' : '未支付'}`} />
          {isOn(pdr_state) && !!pdr_description && <Line text={`审核失败：${pdr_description}`} />}
        </View>
      )}
    </Touch>
  );
};
const Line = ({text}: {text: string}) => <Text style={[s.fs_13, s.c_6, {lineHeight: 22}]}>{text}</Text>;

const styles = StyleSheet.create({
  bonus: {height: 52},
  row: {...s.card, marginBottom: 8},
});
