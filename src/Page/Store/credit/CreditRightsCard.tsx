/*
 * Lists what the credit score lets a shop do, one row per entry of rights, with each value worked
 * out from credit_info by the entry's own function.
 */
import {Image, Text, View} from 'react-native';
import {imageUrl, ossImageUrl} from '../../../host/images';
import * as s from '../../../style';
import {type Flag, isOn} from '../../../util';
import {type CreditInfo, cardStyle, type StoreCreditData} from './creditData';

const may = (flag?: Flag) => (isOn(flag) ? '能' : '不能');
/**
 * -1 stands for no limit, and a missing value counts as 0: -1 gives 不限, 5 with 单 gives 5单,
 * undefined with 单 gives 0单.
 */
const count = (value: Flag | undefined, unit: string) => (String(value) === '-1' ? '不限' : `${value || '0'}${unit}`);
/**
 * The title doubles as React key, so it must be unique. An icon whose name contains AreaPush is
 * looked up by imageUrl, the others by ossImageUrl, so the file name of a new entry decides its
 * source.
 */
const rights: [icon: string, title: string, value: (info: CreditInfo) => string][] = [
  ['CreditPointsPage_getOrder.png', '能否抢单', ({accept_queue}) => may(accept_queue)],
  ['CreditPointsPage_zhi.png', '能否接指定单', ({accept_point}) => may(accept_point)],
  ['CreditPointsPage_getOrderNum.png', '接单数量', () => '不限'],
  ['CreditPointsPage_baoJia.png', '可报价订单数', ({add_price_num}) => count(add_price_num, '单')],
  ['CreditPointsPage_AreaPush.png', '设置订单通知区域个数', ({order_push_num}) => count(order_push_num, '次')],
];

/** What the present score allows the shop. */
export const CreditRightsCard = ({data}: {data: StoreCreditData}) => (
  <View style={[cardStyle, {paddingVertical: 0}]}>
    {rights.map(([icon, title, value], at) => (
      <View key={title} style={[s.flexRow, s.aCenter, at > 0 && s.br_t, {height: 52}]}>
        <Image
          source={{uri: icon.includes('AreaPush') ? imageUrl(icon) : ossImageUrl(icon)}}
          style={{width: 26, height: 26}}
        />
        <Text style={[s.flex1, s.ml_8, s.fs_14, s.c_3]}>{title}</Text>
        <Text style={[s.fs_14, s.fw_m, s.c_3]}>{value(data.credit_info ?? {})}</Text>
      </View>
    ))}
  </View>
);
