/*
 * Draws one written-off coupon as a card that can unfold into a breakdown of the money. The record
 * comes in through the props, and the card itself remembers only whether it is unfolded. Tapping
 * the upper part opens the order's detail page, while taking the write-off back is left to the
 * owner, who gets the record's id. Flags in the record decide on the undo button, the stamp and
 * the toggle.
 */
import {ChevronDown, ChevronUp} from 'lucide-react-native';
import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOn} from '../../../util';
import type {WriteOffRecord} from './findCoupon';

interface Props {
  data: WriteOffRecord;
  /** The short-video platform, by its name. */
  platform: string;
  /** The write-off is to be taken back. */
  callback: (id: string) => void;
}

/** One coupon written off: what for, for whom, and who kept how much. */
export const WriteOffRecordItem = ({data, platform, callback}: Props) => {
  // Each card starts folded. Only the toggle changes this, and it is drawn just for records whose
  // `type` is on, so the others never show a breakdown.
  const [isOpen, setOpen] = useState(false);
  const {id, order_id, goods_image, goods_desc, dy_code, add_time, send_mobile} = data;
  // With the flag off no button is made, and `{undo}` further down draws nothing.
  const undo = isOn(data.is_can_verification) && (
    <Button text="撤销核销" look="line" small onPress={() => callback(id)} style={{alignSelf: 'flex-end'}} />
  );
  // `||` turns an empty text into '0.00' as well as a missing one. The folded line and the last
  // line of the breakdown both show this amount, but never together, since one needs `!isOpen` and
  // the other `isOpen`.
  const amount = data.order_amount || '0.00';
  // The undo button and the toggle lie outside the upper touch area, so pressing them does not
  // open the detail page.
  return (
    <View style={[s.card, s.gap_8, styles.card]}>
      <Touch card onPress={() => PushToPage('ReceiveOrderDetailPage', {order_id})} style={[s.flexRow, s.gap_12]}>
        <PlaceholderImage url={goods_image} style={styles.picture} />
        <View style={[s.flex1, s.gap_4]}>
          <Text numberOfLines={2} style={[s.fs_15, s.fw_m, s.c_3]}>
            {goods_desc}
          </Text>
          <Text style={[s.fs_13, s.c_6]}>团购券码：{dy_code}</Text>
          <Text style={[s.fs_13, s.c_6]}>下单时间：{add_time}</Text>
        </View>
        {isOn(data.status) && <Text style={styles.stamp}>已撤销</Text>}
      </Touch>
      <View style={[s.flexRow, s.aCenter, s.between, s.gap_8]}>
        <Text style={[s.fs_13, s.c_6]}>客户电话：{send_mobile}</Text>
        {!isOpen && (
          <Text style={[s.fs_13, s.c_3]}>
            {String(data.type) === '2' ? '实收金额：' : '实际到账：'}
            <Text style={[s.fs_15, s.fw_m, s.c_t]}>¥{amount}</Text>
          </Text>
        )}
      </View>
      {isOpen && (
        <View style={[s.gap_8, styles.shares]}>
          <Share title="客户实付金额" amount={data.pay_amount} />
          <Share title={`${platform}平台费`} rate={data.dy_order_plate ?? ''} amount={data.dy_order_plate_money} />
          <Share title="达人抽佣" rate={data.dy_order_sage ?? ''} amount={data.dy_order_sage_money} />
          <Share
            title={`${platform}提现手续费`}
            rate={data.dy_order_withdraw ?? ''}
            amount={data.dy_order_withdraw_money}
          />
          <Share title="平台抽佣" rate={data.dy_order_extract ?? ''} amount={data.dy_order_extract_money} />
          <Text style={[s.fs_13, s.c_3, s.ta_r]}>
            实际到账：<Text style={[s.fs_15, s.fw_m, s.c_t]}>¥ {amount}</Text>
          </Text>
        </View>
      )}
      {undo}
      {isOn(data.type) && (
        <Touch quick onPress={() => setOpen(!isOpen)} style={[s.flexRow, s.center, s.gap_4, styles.toggle]}>
          <Text style={[s.fs_13, s.c_6]}>{isOpen ? '收起' : '查看更多'}</Text>
          {isOpen ? <ChevronUp size={14} color={s.color6} /> : <ChevronDown size={14} color={s.color6} />}
        </Touch>
      )}
    </View>
  );
};

/**
 * A missing `rate` and an empty one differ: undefined leaves the brackets out, while an empty text
 * shows '(0.0%)'. That is why the callers with a rate pass `?? ''`. Without `dy_order_sage`, for
 * instance, the line reads '达人抽佣(0.0%)', whereas '客户实付金额' passes no rate and stays bare. An empty
 * or missing amount shows as '0.00'.
 */
const Share = ({title, rate, amount}: {title: string; rate?: string; amount?: string}) => (
  <View style={[s.flexRow, s.between]}>
    <Text style={[s.fs_13, s.c_6]}>
      {title}
      {rate !== undefined && `(${rate || '0.0%'})`}
    </Text>
    <Text style={[s.fs_13, s.c_3]}>¥ {amount || '0.00'}</Text>
  </View>
);

/**
 * In `stamp` the shared text styles are spread first, so the keys written after them win, such as
 * `lineHeight`.
 */
const styles = StyleSheet.create({
  card: {marginHorizontal: 12, marginTop: 12},
  picture: {width: 72, height: 72, borderRadius: 8},
  shares: {backgroundColor: '#F9F9F9', borderRadius: 8, padding: 10},
  toggle: {minHeight: 32, marginBottom: -6},
  stamp: {
    ...s.fs_13,
    ...s.fw_m,
    ...s.c_9,
    alignSelf: 'flex-start',
    borderWidth: 1.5,
    borderColor: '#BBBBBB',
    borderRadius: 4,
    paddingHorizontal: 6,
    lineHeight: 20,
    transform: [{rotate: '-12deg'}],
  },
});
