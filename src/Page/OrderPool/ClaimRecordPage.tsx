import {Text, View} from 'react-native';
import {ask} from '../../api/ask';
import {NavBar} from '../../Component/NavBar';
import Page from '../../Component/Page';
import {PagedList} from '../../Component/PagedList';
import {WaitToDo} from '../../host/toast';
import {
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
  mh_12,
  p_12,
  ph_12,
  pv_12,
  radius,
} from '../../style';
import type {OrderPoolRoutes} from './routes';

interface RedPacketRecord {
  id?: string;
  title: string;
  get_time: string;
  get_money: string;
  desc_txt?: string;
}

/** The red packets that the shop has claimed, and what they add up to. */
export default class ClaimRecordPage extends Page<OrderPoolRoutes['ClaimRecordPage'], {total: string}> {
  state = {total: '0.00'};

  componentDidMount() {
    void this._getData();
  }

  _getData = async () => {
    const {ok, data, msg} = await this.latest('total', ask<{total_red_money?: string}>('new_rebate_get_task_info'));
    if (!ok) return WaitToDo(msg || '数据获取失败');
    this.setState({total: data.total_red_money || '0.00'});
  };

  _renderItem = ({title, get_time, get_money, desc_txt}: RedPacketRecord) => (
    <View style={[flexRow, between, bgc_w, radius, mh_12, p_12, {marginBottom: 8}]}>
      <View style={flex1}>
        <Text style={[fs_14, fw_m, c_3]}>{title}</Text>
        <Text style={[fs_12, c_9, {marginTop: 6}]}>{get_time}</Text>
      </View>
      <View style={{alignItems: 'flex-end'}}>
        <Text style={[fs_16, fw_m, c_t]}>+{get_money}元</Text>
        {!!desc_txt && <Text style={[fs_12, c_9, {marginTop: 4}]}>{desc_txt}</Text>}
      </View>
    </View>
  );

  render() {
    return (
      <View style={[flex1, bgc_bg]}>
        <NavBar title="领取记录" />
        <Text style={[fs_14, c_6, ph_12, pv_12]}>
          累计已领取现金红包：<Text style={[c_t, fw_m]}>{this.state.total}</Text>元
        </Text>
        <PagedList
          load={(page, size) => ask('new_rebate_get_red_list', {page, size})}
          size={20}
          keyOf={keyOfRecord}
          renderRow={this._renderItem}
          onPull={this._getData}
          emptyText="暂无领取数据"
          noMoreTitle="我是有底线的~"
        />
      </View>
    );
  }
}

const keyOfRecord = ({id, title, get_time, get_money}: RedPacketRecord) => id ?? `${title}${get_time}${get_money}`;
