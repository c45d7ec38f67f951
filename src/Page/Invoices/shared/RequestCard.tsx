/*
 * Draws the card that sums up an invoice request, and a separate row that opens the follow-up
 * notes on the invoice. Both are drawn from their props alone and keep no state. The side decides
 * which party's id and name are read from the record, which extra facts appear, and whether the
 * receiving flag goes along to the next page. What is shown comes from the record, while the ids
 * for the order page come from the screen's own parameters.
 */
import {ChevronRight, MessageCircleMore} from 'lucide-react-native';
import {StyleSheet, Text, useWindowDimensions, View} from 'react-native';
import {Fact, Section} from '../../../Component/Fact';
import {OrderTag} from '../../../Component/orders/OrderTags';
import {Touch} from '../../../Component/Touch';
import {
  type InvoiceRequestRecord,
  type InvoiceRouteParams,
  type InvoiceSide,
  systemStateText,
} from '../../../model/invoice';
import {PushToPage} from '../../../navigation';
import {chatWithData} from '../../../navigation/chat';
import * as s from '../../../style';
import {InvoiceAmountLabel} from './InvoiceAmountLabel';
import {CopiedFact} from './InvoiceTitleCard';

interface Props {
  record: InvoiceRequestRecord;
  side: InvoiceSide;
  /** The screen's parameters, which name the request and say whether it stands for several. */
  request: InvoiceRouteParams;
  /** In red below all else. */
  tip?: string;
  /** Several requests show no number of their own before they are issued. */
  hidesNumber?: boolean;
}

/** Wide enough for the longest name: all values begin in one line. */
const WIDTH = 88;

/** Who asks whom for an invoice, over how much and over which orders. */
export const RequestCard = ({record, side, request, tip, hidesNumber}: Props) => {
  // Scaled with the system's font size, so the column grows with its text: at a scale of 1.5 it is
  // 132 wide. The rows built by hand and the Fact rows must use this same number, or their values
  // no longer line up.
  const names = WIDTH * useWindowDimensions().fontScale;
  const isShop = side === 'shop';
  // The other party: a shop sees the member who asked, a releaser the one who was asked. A missing
  // id becomes '' and takes the chat button away; the name stays.
  const [id = '', name = ''] = isShop ? [record.member_id, record.member_name] : [record.to_id, record.to_name];
  const {invoice_id, group_id, is_group} = request;
  const system = isShop ? systemStateText(record.three_invoice_status) : '';
  // For a releaser the spread of false adds no key at all, so isReceive is absent rather than '0'.
  const showOrders = () =>
    PushToPage('InvoiceOrderPage', {invoice_id, group_id, is_group, ...(isShop && {isReceive: '1'})});
  // Amount and counts use ||, so an empty string falls back to zero just as a missing value does.
  // hidesNumber holds back invoice_sn alone; fphm has its own condition and shows to the releaser
  // whenever it is filled.
  return (
    <Section>
      <View style={[s.flexRow, s.aCenter, s.gap_8]}>
        <Text style={[s.fs_14, s.c_6, {minWidth: names, flexShrink: 0}]}>{isShop ? '鲜花经销商：' : '接单方：'}</Text>
        <Text style={[s.fs_14, s.c_3, styles.name]}>{name}</Text>
        {!!String(id) && (
          <Touch label={`联系${name}`} hitSlop={6} onPress={() => chatWithData(id, name)} style={styles.chat}>
            <MessageCircleMore size={18} color={s.colorTheme} />
          </Touch>
        )}
      </View>
      <View style={[s.flexRow, s.aCenter, s.gap_8, styles.line]}>
        <View style={{minWidth: names}}>
          <InvoiceAmountLabel />
        </View>
        <Text style={[s.fs_16, s.fw_b, s.c_t]}>¥ {record.invoice_amount || '0.00'}</Text>
      </View>
      {!!is_group && <Fact width={names} name="开票申请：" value={`${record.invoice_count || '0'}个`} />}
      <View style={[s.flexRow, s.aCenter, s.gap_8, styles.line]}>
        <Text style={[s.fs_14, s.c_6, {minWidth: names}]}>配送订单：</Text>
        <Text style={[s.fs_14, s.c_3]}>{record.order_count || '0'}单</Text>
        {!!system && <OrderTag text={system} />}
        <View style={s.flex1} />
        <Touch onPress={showOrders} hitSlop={10} style={[s.flexRow, s.aCenter]}>
          <Text style={[s.fs_13, s.c_t]}>查看订单</Text>
          <ChevronRight size={15} color={s.colorTheme} />
        </Touch>
      </View>
      {!!record.invoice_sn && !hidesNumber && <CopiedFact width={names} name="发票编号：" value={record.invoice_sn} />}
      {!isShop && !!record.fphm && <CopiedFact width={names} name="发票号码：" value={record.fphm} />}
      {!!tip && <Text style={[s.fs_12, s.c_t, styles.tip]}>{tip}</Text>}
    </Section>
  );
};

/** The way to what both sides noted about the invoice. */
export const InvoiceLogRow = ({record, side}: {record: InvoiceRequestRecord; side: InvoiceSide}) => (
  <Touch
    onPress={() =>
      PushToPage('InvoiceLogPage', {
        invoice_sn: record.invoice_sn,
        ...(side === 'shop' && {is_receive: '1'}),
        can_add: record.if_invoice_log ? '1' : '0',
      })
    }
    style={[s.flexRow, s.aCenter, s.card, s.minH]}
  >
    <Text style={[s.flex1, s.fs_15, s.fw_m, s.c_3]}>发票跟进</Text>
    <Text style={[s.fs_13, s.c_9]}>查看</Text>
    <ChevronRight size={15} color={s.color9} />
  </Touch>
);

/**
 * The name may shrink, so a long one wraps and leaves room for the chat button. That button is 32
 * wide and its hitSlop adds 6 on each side, which makes 44 to tap.
 */
const styles = StyleSheet.create({
  name: {flexShrink: 1, lineHeight: 24},
  chat: {...s.center, width: 32, height: 32},
  line: {minHeight: 30},
  tip: {lineHeight: 18, marginTop: 6},
});
