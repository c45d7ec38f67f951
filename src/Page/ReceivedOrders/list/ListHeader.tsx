import {X} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import {ReceiveOrderGroup} from '../../../model/order';
import * as s from '../../../style';
import type {Row} from '../../../util';
import type {Totals} from '../api';
import {statusDesc} from './statusDesc';

interface State {
  desc: string;
  isClosed: boolean;
  title: string;
  /** The totals have their line from the start: what comes late must not move the buttons below. */
  isCounted: boolean;
  totals?: Totals;
}
const {Receive_Group_All, Receive_Group_Complete, Receive_Group_WaitDelivery} = ReceiveOrderGroup;

/** Above a group of orders: what to mind, how many they are, and what they bring. */
export class ListHeader extends Living<{group: string}, State> {
  state: State = {desc: '', isClosed: false, title: '', isCounted: false};

  /** The part of the group that is on show. */
  private part = '';

  /** Reads the text about the group once its orders have loaded. */
  _getDesc = async (): Promise<void> =>
    this.setState({desc: await this.latest('desc', statusDesc(this.props.group, this.part))});
  /** Reads the totals for the same `params` as the list; `title` is the name of the group or its part. */
  _getData = async (params: Row, title: string): Promise<void> => {
    const {group} = this.props;
    const isDated = !!(params.delivery_type || params.day_type);
    const isCounted = !!group && group !== Receive_Group_All && (group !== Receive_Group_Complete || isDated);
    this.part = String(params.order_state ?? '');
    this.setState(({totals}) => ({isCounted, totals: isCounted ? totals : undefined}));
    if (!isCounted) return;
    const {ok, data} = await this.latest('totals', ask('seller_new_get_count_money_data', params));
    if (ok) this.setState({title, totals: data ?? {}});
  };

  render() {
    const {desc, isClosed, title, isCounted, totals} = this.state;
    const late = Number(totals?.about_to_time_out_count) || 0;
    return (
      <>
        {!!desc && !isClosed && (
          <View style={[s.flexRow, s.aCenter, styles.desc]}>
            <Text style={[s.flex1, s.fs_12, styles.orange]}>{desc}</Text>
            <Touch label="关闭提示" onPress={() => this.setState({isClosed: true})} hitSlop={12}>
              <X size={14} color={s.colorWarn} />
            </Touch>
          </View>
        )}
        {isCounted && (
          <Text style={[s.fs_13, s.c_6, styles.totals]}>
            {totals ? (
              <>
                {title}订单：<Text style={s.c_t}>{totals.all_count || '0'}</Text>单 金额：
                <Text style={s.c_t}>{totals.all_money || '0.00'}</Text>元
              </>
            ) : (
              ' '
            )}
            {this.props.group === Receive_Group_WaitDelivery && late > 0 && (
              <Text style={s.c_t}> 即将超时订单: {late}单</Text>
            )}
          </Text>
        )}
      </>
    );
  }
}

const styles = StyleSheet.create({
  desc: {backgroundColor: '#FFF4E8', paddingHorizontal: 12, paddingVertical: 8, gap: 8},
  orange: {color: s.colorWarn, lineHeight: 17},
  totals: {paddingHorizontal: 12, paddingTop: 10, lineHeight: 19},
});
