/*
 * Draws the part of the group-buy form that sets times, member count, smallest purchase and
 * automatic grouping. It keeps no state: values come from `data`, and an edit goes back through
 * `change` as an object with just the changed fields, after which the parent draws it again. The
 * choosers wait for a dialog and change nothing when it is dismissed. The automatic block is drawn
 * only while `is_auto_group` is on, and its settings stay in `data` when it is switched off.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../../Component/Acting';
import {Choice} from '../../../../Component/Choice';
import {DateTimePickerModal} from '../../../../Component/DateTimePickerModal';
import {ChoiceRow, FieldView, FormCard, NumberBox, SwitchRow, TextRow} from '../../../../Component/forms';
import {monthsAhead} from '../../../../services/days';
import * as s from '../../../../style';
import {dateFtt, dateWithString, isOn, NUMBER_RULE} from '../../../../util';
import type {HcsGroupPurchase} from '../records';
import {BY_MEMBERS} from './group';

interface Props {
  data: HcsGroupPurchase;
  change: (part: HcsGroupPurchase) => void;
}
/**
 * Seconds, the unit of `auto_group_seconds`. The choosers and labels work in hours, so values are
 * divided on the way in and multiplied on the way out.
 */
const HOUR = 3600;
const HOURS = [2, 4, 6, 8, 12, 24];
/**
 * The 0 is a real choice, shown as no limit.
 */
const PIECES = [0, 5, 10, 15, 20, 25, 30];
/**
 * A missing count and 0 both read 不限购, while 5 reads 5件.
 */
const pieces = (count = 0) => (Number(count) ? `${count}件` : '不限购');
/** Digits; several zeros are one. */
const countText = (text: string) => {
  // "000" becomes "0", but "007" stays as typed because its number is 7. An empty text stays
  // empty, so the box can be cleared.
  const digits = NUMBER_RULE(text);
  return digits.length > 1 && !Number(digits) ? '0' : digits;
};

/** When a group-buy runs, how many it takes, and what becomes of groups that don't fill up. */
export class HcSAutoGroupSection extends Acting<Props> {
  private chooseTime = async (field: 'start_time' | 'end_time') => {
    const {data, change} = this.props;
    // The end is counted from the chosen start, or from now when there is none yet.
    const isEnd = field === 'end_time';
    // A group-buy runs for at least an hour.
    const from = isEnd && data.start_time ? dateWithString(data.start_time) : new Date();
    // `getTime` is in milliseconds, so the hour is multiplied by 1000. With a start at 10:00 the
    // earliest end is 11:00; a start may be as early as now.
    const minDate = new Date(from.getTime() + (isEnd ? HOUR * 1000 : 0));
    const time = await this.dialog(DateTimePickerModal, {
      mode: 'hour',
      title: isEnd ? '请选择结束时间' : '请选择开始时间',
      minDate,
      maxDate: monthsAhead(12),
      defaultDate: data[field] ? dateWithString(data[field]) : minDate,
    });
    // Minutes and seconds are written as zeros, since the picker is asked for hours only.
    if (time) change({[field]: `${dateFtt('yyyy-MM-dd hh', time)}:00:00`});
  };
  private choosePieces = async () => {
    const {data, change} = this.props;
    const options = PIECES.map(value => ({value, label: pieces(value)}));
    const start_purchase_num = await this.oneOfMany('请选择起购件数', options, {
      present: Number(data.start_purchase_num) || 0,
    });
    // Tested against undefined, because a plain truth test would ignore the choice of 0.
    if (start_purchase_num !== undefined) change({start_purchase_num});
  };
  private chooseHours = async () => {
    const {data, change} = this.props;
    const options = HOURS.map(value => ({value, label: `${value}小时`}));
    // 7200 stored seconds mark the choice of 2 hours. Without a value 0 is passed, which matches
    // none of `HOURS`.
    const hours = await this.oneOfMany('数据类型', options, {present: (data.auto_group_seconds ?? 0) / HOUR});
    if (hours !== undefined) change({auto_group_seconds: hours * HOUR});
  };

  private _renderAutoGroup() {
    const {data, change} = this.props;
    // A missing type counts as 1, so the first radio is on from the start.
    const type = Number(data.auto_group_type) || 1;
    const seconds = Number(data.auto_group_seconds) || 0;
    // Decides whether the member box can be edited. With the other type the box looks empty, yet
    // `auto_group_min_num` keeps its value and shows again on switching back.
    const isByMembers = type === BY_MEMBERS;
    return (
      <FieldView field="auto" style={styles.block}>
        <Choice radio text="所有未拼成的团" on={!isByMembers} onPress={() => change({auto_group_type: 1})} />
        <View style={[s.flexRow, s.aCenter, s.between]}>
          <Choice radio text="参团人数" on={isByMembers} onPress={() => change({auto_group_type: BY_MEMBERS})} />
          <NumberBox
            kind="number"
            label="参团人数"
            placeholder="请输入人数"
            unit="人团"
            maxLength={6}
            textAlign="right"
            editable={isByMembers}
            value={isByMembers ? data.auto_group_min_num : ''}
            onChange={text => change({auto_group_min_num: countText(text)})}
            style={{width: 140}}
          />
        </View>
        <View style={[s.flexRow, s.aCenter, s.gap_8, s.mt_8]}>
          <View style={[styles.bar, {backgroundColor: this.theme.color}]} />
          <Text style={[s.fs_14, s.fw_m, s.c_3]}>自动组团时间</Text>
        </View>
        <ChoiceRow
          label="自定义时间"
          placeholder="请选择时间"
          value={seconds > 0 ? `${seconds / HOUR}小时` : ''}
          onPress={this.chooseHours}
        />
      </FieldView>
    );
  }

  render() {
    const {data, change} = this.props;
    const isAuto = isOn(data.is_auto_group);
    // The `field` names here and below equal those in `groupRules`, so they must change together.
    // The slice drops the seconds: a time ending in 10:00:00 shows as 10:00.
    const time = (field: 'start_time' | 'end_time', label: string) => (
      <ChoiceRow
        label={label}
        required
        field={field}
        value={data[field]?.slice(0, -3)}
        onPress={() => void this.chooseTime(field)}
      />
    );
    return (
      <FormCard title="团购规则">
        {time('start_time', '开始时间')}
        {time('end_time', '结束时间')}
        <TextRow
          label="成团人数"
          required
          field="member_num"
          kind="positiveInteger"
          maxLength={6}
          right="人"
          tip="人数到齐后即可发货；结束时仍未成团的，全额退给买家。"
          value={data.member_num}
          onChange={member_num => change({member_num})}
        />
        <ChoiceRow label="起购件数" value={pieces(data.start_purchase_num)} onPress={this.choosePieces} />
        <SwitchRow
          label="自动组团"
          note="　未拼成的团到时自动成团"
          on={isAuto}
          onChange={on => change({is_auto_group: on ? 1 : 0})}
        />
        {isAuto && this._renderAutoGroup()}
      </FormCard>
    );
  }
}

/**
 * The negative margin widens the block by 12 on both sides, and the equal padding keeps its
 * content in line with the other rows.
 */
const styles = StyleSheet.create({
  block: {marginHorizontal: -12, paddingHorizontal: 12, paddingVertical: 4},
  bar: {width: 3, height: 14, borderRadius: 2},
});
