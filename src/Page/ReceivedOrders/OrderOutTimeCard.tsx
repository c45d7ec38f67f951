/*
 * Lists the kinds of urgent work a shop has, one tappable block for each, and reports the choice
 * through `go` without navigating itself. The `sections` table ties a counter in the data to its
 * target, icon and words, and a block appears only while its counter is above zero. The caller
 * decides what a target means, so a new target has to be handled wherever the card is used. One
 * more target, the automatic invoices, comes from a link under the blocks and not from the table.
 */
import {AlarmClock, ChevronRight, Clock, type LucideIcon, PackageCheck, ReceiptText} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../Component/Touch';
import {TEXT_INVOICE_HELPER} from '../../model/names';
import {useStore} from '../../store';
import * as s from '../../style';

/** How many orders and invoices are getting late; numbers or their text. */
export interface OrderOutTimeData {
  /** To deliver within the hour. */
  wait_send_count?: string | number;
  /** Arrival not confirmed yet. */
  send_count?: string | number;
  /** Invoices to issue. */
  wait_invoice_count?: string | number;
}
/** Where a section leads: a tab of the received orders, or the invoices. */
export type OrderOutTimeTarget = 2 | 5 | 'invoices' | 'autoInvoice';

interface Section {
  /**
   * The field of the data that this section counts. It is also the block's React key, so two
   * sections must not share a counter.
   */
  count: keyof OrderOutTimeData;
  target: OrderOutTimeTarget;
  Icon: LucideIcon;
  title: string;
  /** The words after the count, with the consequence in the middle. */
  text: [why: string, consequence: string, end: string];
}
/**
 * The order here is the order on screen, since filtering keeps it.
 */
const sections: Section[] = [
  {
    count: 'wait_send_count',
    target: 2,
    Icon: Clock,
    title: '订单即将超时',
    text: ['订单1小时后超时，若未及时配送导致超时，店铺将面临', '退一赔一', '等严重后果，请立即处理！'],
  },
  {
    count: 'send_count',
    target: 5,
    Icon: PackageCheck,
    title: '订单待送达',
    text: [
      '订单还未确认送达情况，若因未及时操作确认而导致订单产生售后，店铺将面临',
      '扣罚保证金、扣除店铺信誉分',
      '等严重后果，请立即处理！',
    ],
  },
  {
    count: 'wait_invoice_count',
    target: 'invoices',
    Icon: ReceiptText,
    title: '订单待开票',
    text: ['订单待开发票，若未及时处理，可能面临', '扣罚保证金', '等严重后果，请立即处理！'],
  },
];

/** What needs the shop's hand now; the reminder's modal and its screen both show it. */
export function OrderOutTimeCard({data, go}: {data: OrderOutTimeData; go: (target: OrderOutTimeTarget) => void}) {
  // Affects only the link at the bottom, which also needs invoices to be waiting. The link shows
  // for 4 and for values below 1; for 1, 2 or 3 it stays away, and so it does for undefined,
  // because comparing that with a number gives false.
  const status = useStore(state => state.zqData.autoInvoiceStatus);
  // Number() lets counts arrive as text: '3' passes and '0' does not. A missing count becomes NaN,
  // which is not above zero, so its block drops out as well. If none passes, the card shows just
  // its sign and title.
  const shown = sections.filter(({count}) => Number(data[count]) > 0);
  // The dividing line depends on the position among the blocks shown, not in the full table: with
  // two of three shown, only the first has a line below it. Each sentence is put together from the
  // count and the three parts of `text`, with the count and the consequence in the theme colour.
  return (
    <View style={styles.card}>
      <AlarmClock size={46} color={s.colorTheme} strokeWidth={1.6} style={styles.sign} />
      <Text accessibilityRole="header" style={styles.title}>
        订单紧急提醒
      </Text>
      {shown.map(({count, target, Icon, title, text: [why, consequence, end]}, at) => (
        <Touch key={count} onPress={() => go(target)} style={[styles.section, at < shown.length - 1 && s.border_b]}>
          <View style={[s.flexRow, s.aCenter, s.gap_8]}>
            <View style={[s.center, styles.icon]}>
              <Icon size={22} color={s.colorTheme} />
            </View>
            <Text style={[s.flex1, s.fs_15, s.fw_m, s.c_3]}>{title}</Text>
            <Text style={[s.fs_13, s.c_t]}>立即处理</Text>
            <ChevronRight size={16} color={s.colorTheme} style={{marginLeft: -8}} />
          </View>
          <Text style={styles.text}>
            您有<Text style={s.c_t}>{Number(data[count])}笔</Text>
            {why}
            <Text style={s.c_t}>{consequence}</Text>
            {end}
          </Text>
        </Touch>
      ))}
      {Number(data.wait_invoice_count) > 0 && (status === 4 || status < 1) && (
        <Text style={[styles.text, s.ta_c]}>
          手动开票太麻烦，
          <Text accessibilityRole="link" style={{color: s.colorLink}} onPress={() => go('autoInvoice')}>
            {`\n使用${TEXT_INVOICE_HELPER}一键开票>`}
          </Text>
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {paddingHorizontal: 20, paddingTop: 22, paddingBottom: 16},
  sign: {alignSelf: 'center', marginBottom: 6},
  title: {...s.ta_c, ...s.c_t, fontSize: 19, fontWeight: '700', marginBottom: 4},
  section: {paddingVertical: 14},
  icon: {width: 40, height: 40, borderRadius: 20, backgroundColor: '#FFECEC'},
  text: {...s.c_6, ...s.fs_13, lineHeight: 20, marginTop: 8},
});
