/*
 * Draws one request of a list as a card, with a tick mark beside it while rows are being chosen.
 * The row keeps no state: it works out its texts from the record at each render and hands taps,
 * ticks and the end of the countdown to its callbacks. The countdown rests on ends_at, so
 * keepDeadline must have gone over the record before it gets here.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {RadioMark} from '../../../Component/Choice';
import {LabeledText} from '../../../Component/LabeledText';
import {OrderTag} from '../../../Component/orders/OrderTags';
import {Touch} from '../../../Component/Touch';
import {
  assistantFault,
  InvoiceRecordStatus,
  type InvoiceRequestRecord,
  type InvoiceSide,
  requestStateText,
  systemStateText,
} from '../../../model/invoice';
import * as s from '../../../style';
import {dateFtt} from '../../../util';
import {timeLeft} from './deadline';
import {stateColour} from './StatusCard';

/**
 * The text is also the React key of the button, so the actions of one row need different texts.
 */
export interface RowAction {
  text: string;
  /** The lesser choice. */
  look?: 'line';
  /**
   * The row drops the result, so a promise returned here is not awaited.
   */
  run: () => unknown;
}
interface Props {
  record: InvoiceRequestRecord;
  side: InvoiceSide;
  /**
   * Stays active while rows are being ticked, since the mark has a touch area of its own.
   */
  onPress: () => void;
  /** Runs when the deadline has passed. */
  onEnd: () => void;
  /**
   * Not drawn while tick is given.
   */
  actions?: readonly RowAction[];
  /** Given while rows are being ticked; undefined for a row that can't be ticked. */
  tick?: {on: boolean; toggle: () => void};
}

/** A request for an invoice in a list: with whom, for whom, how much, and until when. */
export const RequestRow = ({record, side, onPress, onEnd, actions = [], tick}: Props) => {
  // Title and rate default to '' because undefined would be printed as a word inside the
  // countdown's sentence. add_timestamp is in seconds, hence the factor 1000 for Date; at 0 or
  // undefined the date is left out.
  const {invoice_status, invoice_title = '', invoice_amount, add_timestamp, kou_rate = ''} = record;
  const left = timeLeft(record);
  const isShop = side === 'shop';
  const name = (isShop ? record.member_name : record.to_name) ?? '';
  const system = isShop ? systemStateText(record.three_invoice_status) : '';
  // Turns '3' into 3 and a missing count, which would be NaN, into 0. The tag for merged requests
  // needs more than 1.
  const count = Number(record.invoice_count) || 0;
  const fault = assistantFault(record);
  // Compared as text, so a numeric status matches too. The countdown needs this state as well as
  // time left; a request already past its deadline mounts no timer and doesn't call onEnd.
  const waits = String(invoice_status) === InvoiceRecordStatus.invoice;
  return (
    <View style={[s.flexRow, styles.row]}>
      {tick && (
        <Touch quick role="checkbox" selected={tick.on} label={`选择${name}`} onPress={tick.toggle} style={styles.tick}>
          <RadioMark on={tick.on} size={20} />
        </Touch>
      )}
      <Touch card onPress={onPress} style={[s.card, s.flex1, {gap: 6}]}>
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          <Text numberOfLines={1} style={[s.fs_15, s.fw_m, s.c_3, {flexShrink: 1}]}>
            {name}
          </Text>
          {!!system && <OrderTag text={system} />}
          {count > 1 && <OrderTag text={`${count}个申请合并`} look="blue" />}
          <View style={s.flex1} />
          <Text style={[s.fs_13, s.fw_m, {flexShrink: 0, color: stateColour(invoice_status)}]}>
            {requestStateText(invoice_status, side)}
          </Text>
        </View>
        <Text numberOfLines={1} style={[s.fs_13, s.c_6]}>
          抬头：{invoice_title}
        </Text>
        <View style={[s.flexRow, s.flexWrap, s.aCenter, s.between]}>
          <Text style={[s.fs_13, s.c_6]}>
            发票金额：<Text style={[s.fs_16, s.fw_b, s.c_t]}>¥{invoice_amount || '0'}</Text>
          </Text>
          <Text style={[s.fs_12, s.c_6]}>
            {record.order_count || '0'}单
            {!!add_timestamp && ` · ${dateFtt('yyyy-MM-dd hh:mm', new Date(add_timestamp * 1000))}`}
          </Text>
        </View>
        {waits && left > 0 && (
          <LabeledText
            data={left}
            frontText="剩余"
            frontTextStyle={[s.fs_12, s.c_6]}
            textStyle={[s.c_t, s.fw_m]}
            callback={onEnd}
          >
            {isShop ? `，超时将扣罚发票金额的${kou_rate}` : `，超时未开票您将获赔发票金额的${kou_rate}`}
          </LabeledText>
        )}
        {isShop && !!fault && <Text style={[s.fs_12, s.c_t]}>失败原因：{fault}</Text>}
        {!tick && actions.length > 0 && (
          <View style={[s.flexRow, s.flexWrap, s.jEnd, s.gap_8, s.mt_4]}>
            {actions.map(({text, look, run}) => (
              <Button key={text} small text={text} look={look} onPress={() => void run()} />
            ))}
          </View>
        )}
      </Touch>
    </View>
  );
};

/**
 * The mark's column is 40 wide but pulled 8 to the left, so the card gives up only 32 of its
 * width.
 */
const styles = StyleSheet.create({
  row: {...s.ph_12, paddingBottom: 8},
  tick: {...s.center, width: 40, marginLeft: -8},
});
