import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../api/ask';
import {DividerLine} from '../../Component/DividerLine';
import {NavBar} from '../../Component/NavBar';
import Page from '../../Component/Page';
import {PagedList} from '../../Component/PagedList';
import {WaitToDo} from '../../host/toast';
import {
  aEnd,
  between,
  bgc_bg,
  bgc_w,
  c_3,
  c_6,
  c_9,
  c_t,
  flex1,
  flexRow,
  fs_12,
  fs_14,
  fs_16,
  fw_m,
  gap_4,
  mh_12,
  p_12,
  ph_12,
  pv_12,
} from '../../style';
import type {OrderPoolRoutes} from './routes';

interface RedPacketRecord {
  id?: string;
  title: string;
  get_time: string;
  get_money: string;
  desc_txt?: string;
}

interface State {
  total: string;
  /** Records on show: the last one closes the card that they form. */
  length: number;
}

/** The red packets that the shop has claimed, and what they add up to. */
export default class ClaimRecordPage extends Page<OrderPoolRoutes['ClaimRecordPage'], State> {
  state = {total: '0.00', length: 0};

  private _getData = async () => {
    const {ok, data, msg} = await this.latest('total', ask<{total_red_money?: string}>('new_rebate_get_task_info'));
    if (!ok) return WaitToDo(msg || '数据获取失败');
    this.setState({total: data.total_red_money || '0.00'});
  };

  /** The sum is read anew with the first page, so that both always tell the same. */
  private load = (page: number, size: number) => {
    if (page === 1) void this._getData();
    return ask('new_rebate_get_red_list', {page, size});
  };

  render() {
    return (
      <View style={[flex1, bgc_bg]}>
        <NavBar title="领取记录" />
        <Text style={[fs_14, c_6, ph_12, pv_12]}>
          累计已领取现金红包：<Text style={[c_t, fw_m]}>{this.state.total}</Text>元
        </Text>
        <PagedList
          load={this.load}
          size={20}
          keyOf={keyOfRecord}
          renderRow={(record, index) => <ClaimRecordItem data={record} index={index} length={this.state.length} />}
          onAnswer={({rows}) => this.setState({length: rows.length})}
          emptyText="暂无领取数据"
          noMoreTitle="我是有底线的~"
        />
      </View>
    );
  }
}

interface ItemProps {
  data: RedPacketRecord;
  index: number;
  /** Of the list. */
  length: number;
}
const ClaimRecordItem = ({data: {title, get_time, get_money, desc_txt}, index, length}: ItemProps) => (
  <View style={[bgc_w, mh_12, index === 0 && styles.first, index === length - 1 && styles.last]}>
    {index > 0 && <DividerLine height={1} style={styles.divider} />}
    <View style={[flexRow, between, p_12]}>
      <View style={[flex1, gap_4]}>
        <Text style={[fs_14, fw_m, c_3]}>{title}</Text>
        <Text style={[fs_12, c_9]}>{get_time}</Text>
      </View>
      <View style={[aEnd, gap_4]}>
        <Text style={[fs_16, fw_m, c_t]}>+{get_money}元</Text>
        {!!desc_txt && <Text style={[fs_12, c_9]}>{desc_txt}</Text>}
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  first: {borderTopLeftRadius: 10, borderTopRightRadius: 10},
  last: {borderBottomLeftRadius: 10, borderBottomRightRadius: 10},
  divider: {width: undefined, marginHorizontal: 20},
});

const keyOfRecord = ({id, title, get_time, get_money}: RedPacketRecord) => id ?? `${title}${get_time}${get_money}`;
