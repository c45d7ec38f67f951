/*
 * Draws one record of points taken or granted as a card, with the same layout for both kinds. The
 * `type` argument, not the record, decides on the violation number, the tap to the detail, the
 * points text and the wording of the date. The deadline notice and the order strip hang on the
 * record's own fields instead. That strip is a touch inside the card's touch, with a target of its
 * own.
 */
import {CalendarDays, ChevronRight} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import type {Flag} from '../../../util';

/** Points that the platform took from a shop, or gave it. */
export interface VioRecord {
  /** Violations: leads to the detail. */
  id?: Flag;
  violation_sn?: string;
  title?: string;
  content?: string;
  points_text?: string;
  reward_time?: string;
  /** Seconds in which the shop may still answer a violation. */
  countdown?: Flag;
  order_sn?: string;
  order_id?: string;
}

/** `type` 0 is a violation, 1 a reward. */
export const ViolationRecordRow = ({record, type}: {record: VioRecord; type: 0 | 1}) => {
  // `order_id` alone has a default, for it is handed on as a page parameter; the others go into
  // text, where undefined draws nothing.
  const {id, violation_sn, title, content, points_text, reward_time, order_sn, order_id = ''} = record;
  // A missing `countdown` turns into NaN, which is not above 0, so the notice stays away just as
  // it does for 0.
  return (
    <Touch
      card
      style={[s.card, styles.row]}
      onPress={type === 0 && id ? () => PushToPage('VioDetailPage', {id}) : undefined}
    >
      {type === 0 && <Text style={[s.fs_12, s.c_9, s.mb_8]}>违规单号：{violation_sn}</Text>}
      <View style={[s.flexRow, s.between]}>
        <Text style={[s.flex1, s.fs_15, s.fw_b, s.c_3]}>{title}</Text>
        {type === 1 && <Text style={[s.fs_15, s.c_t]}>{points_text}</Text>}
      </View>
      <Text style={[s.fs_13, s.c_6, s.mt_8, {lineHeight: 19}]}>{content}</Text>
      {Number(record.countdown) > 0 && (
        <Text style={[s.fs_13, s.c_t, s.mt_8]}>请在期限内确认或申诉，逾期视为确认违规</Text>
      )}
      <View style={[s.flexRow, s.aCenter, s.gap_4, s.mt_8]}>
        <CalendarDays size={13} color={s.color9} />
        <Text style={[s.fs_12, s.c_6]}>
          {type === 0 ? '判决日期：' : '奖励日期：'}
          {reward_time}
        </Text>
      </View>
      {!!order_sn && (
        <Touch
          style={[s.flexRow, s.aCenter, s.between, s.br_t, styles.order]}
          onPress={() => PushToPage('ReceiveOrderDetailPage', {order_id})}
        >
          <Text style={[s.fs_13, s.c_6]}>订单号：{order_sn}</Text>
          <ChevronRight size={15} color={s.color9} />
        </Touch>
      )}
    </Touch>
  );
};

/**
 * The strip's -8 reaches into the card's bottom padding of 12 and leaves 4 below it.
 */
const styles = StyleSheet.create({
  row: {marginTop: 10, marginHorizontal: 12, paddingBottom: 12},
  order: {marginTop: 10, marginBottom: -8, height: 40},
});
