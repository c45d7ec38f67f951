/*
 * Shows what the buyer has submitted in a refund case: kind, reason, amount, the goods in question
 * and the groups of evidence. `RefundRequest` reads the `member` part of the case and hands goods
 * and evidence to small line components, which share `RequestRow` for titled text. A case without
 * `member` still draws its first three rows, with an amount of ¥ 0.00.
 */
import {StyleSheet, Text, View} from 'react-native';
import {showPictures} from '../../../Component/ImagePagerModal';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {zq_image_default_url} from '../../../host/images';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {HcSRefundDetail, RefundEvidence, RefundGoods} from './records';

/** A bold title and what it says. */
export const RequestRow = ({title, value, red}: {title: string; value?: string; red?: boolean}) => (
  <View style={[s.flexRow, s.gap_12, styles.row]}>
    <Text style={[s.fs_14, s.fw_b, s.c_3, styles.text]}>{title}</Text>
    <Text style={[s.flex1, s.fs_14, s.ta_r, red ? s.c_t : s.c_6, styles.text]}>{value}</Text>
  </View>
);

/** Grades of flowers are letters here; anything else is a size, for the case does not tell what kind of goods it is. */
const sizeOf = (specifications = '') => specifications + (/^[A-Z]+$/i.test(specifications) ? '级' : '');
const GoodsLine = ({goods}: {goods: RefundGoods}) => {
  // These defaults stand in for undefined alone, while the `||` below also replaces an empty
  // picture address or unit. With `refund_num` 3 and no unit the right side reads x3枝.
  const {goods_image, goods_name = '', specifications, goods_number_unit = '', goods_unit = ''} = goods;
  return (
    <View style={[s.flexRow, s.aCenter, s.gap_8, styles.row]}>
      <PlaceholderImage url={goods_image || zq_image_default_url} style={styles.goods} />
      <View style={[s.flex1, s.gap_4]}>
        <Text style={[s.fs_14, s.c_3]}>
          {goods_name}
          {'  '}
          {sizeOf(specifications)}
        </Text>
        <Text style={[s.fs_12, s.c_9]}>
          {goods_number_unit}
          {goods_unit} x{goods.goods_number}
        </Text>
      </View>
      <Text style={[s.fs_13, s.c_6]}>
        x{goods.refund_num || '0'}
        {goods_unit || '枝'}
      </Text>
    </View>
  );
};

/**
 * Used both in `SIDE` and as the gap of the picture row, so the two must stay one value or the
 * fourth picture may wrap. On a screen 375 wide, (375 - 48 - 24) / 4 is 75.75 and becomes 75; four
 * pictures with three gaps then take 324 of the 327 there are.
 */
const GAP = 8;
/** Four in a line within a card. */
const SIDE = Math.floor((s.SCREEN_WIDTH - 48 - 3 * GAP) / 4);
const Evidence = ({group, isFirst}: {group: RefundEvidence; isFirst: boolean}) => {
  // Thumbnails and originals come from this one list in the same order, so the index of the tapped
  // thumbnail opens its own original. A picture without an original gets the default image instead
  // of being dropped, which would shift those after it.
  const pictures = recordsIn(group.voucher_list);
  const originals = pictures.map(({origin_image}) => ({url: origin_image || zq_image_default_url}));
  return (
    <>
      <RequestRow title={isFirst ? '客户备注' : '补充备注'} value={group.voucher_remark || '无'} />
      <RequestRow title={isFirst ? '售后证据' : '补充证据'} value={pictures.length ? '' : '无'} />
      <View style={[s.flexRow, s.flexWrap, {gap: GAP}]}>
        {pictures.map(({thumb_image}, at) => (
          <Touch
            key={at}
            role="imagebutton"
            label={`查看第${at + 1}张图片`}
            onPress={() => showPictures(originals, at)}
          >
            <PlaceholderImage url={thumb_image || zq_image_default_url} style={styles.picture} />
          </Touch>
        ))}
      </View>
    </>
  );
};

/** What the buyer asks for and why, with whatever was shown as evidence. */
export const RefundRequest = ({data: {member = {}}}: {data: HcSRefundDetail}) => {
  // The goods sit in a field that repeats the name of its parent. They are drawn when
  // `refund_state` is 2 and there is at least one, so the heading does not stand alone.
  const goods = recordsIn(member.complain_goods_data?.complain_goods_data);
  return (
    <>
      <RequestRow title="申诉类型" value={member.refund_amount_type_string} />
      <RequestRow title="申诉原因" value={member.refund_reason} />
      <RequestRow title="退款金额" value={`¥ ${member.estimated_refund_amount || '0.00'}`} red />
      {Number(member.refund_state) === 2 && goods.length > 0 && (
        <>
          <RequestRow title="申诉商品" />
          {goods.map((one, at) => (
            <GoodsLine key={at} goods={one} />
          ))}
        </>
      )}
      {recordsIn(member.voucher_list_new).map((group, at) => (
        <Evidence key={at} group={group} isFirst={at === 0} />
      ))}
    </>
  );
};

const styles = StyleSheet.create({
  row: {paddingVertical: 5},
  text: {lineHeight: 20},
  goods: {width: 44, height: 44, borderRadius: 6},
  picture: {width: SIDE, height: SIDE, borderRadius: 10},
});
