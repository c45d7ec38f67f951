/*
 * Asks for hour and minute on two wheels and answers with the time as text. It is the second of
 * two dialogs: the day comes in as `date` and is only displayed, and the caller joins day and
 * time. The link on the left answers null, which the caller takes as the wish to choose the day
 * anew.
 */
import {ChevronLeft} from 'lucide-react-native';
import {useState} from 'react';
import {Text, View} from 'react-native';
import {SheetModal} from '../../../Component/SheetModal';
import type {Answers} from '../../../Component/screen/Opened';
import {Touch} from '../../../Component/Touch';
import {Wheel} from '../../../Component/Wheel';
import * as s from '../../../style';
import {formatTimeDate, range, twoDigits} from '../../../util';

/**
 * The item at index n stands for hour n, and likewise for the minutes below. That is why the
 * wheel's index can be used directly as the time; a list starting elsewhere would shift each
 * answer.
 */
const hours = range(0, 23).map(hour => `${twoDigits(hour)}时`);
const minutes = range(0, 59).map(minute => `${twoDigits(minute)}分`);

/** At what time of the chosen day money was remitted, as 09:05; null when the day is to be chosen again. */
export const RemitTimePickerModal = ({date, answer}: {date: Date} & Answers<string | null>) => {
  // Both wheels start at 0, so saving without turning them answers 00:00.
  const [hour, setHour] = useState(0);
  const [minute, setMinute] = useState(0);
  return (
    <SheetModal>
      <View style={[s.flexRow, s.aCenter, s.between, s.ph_12, s.border_b, {height: 52}]}>
        <Touch onPress={() => answer(null)} style={[s.flexRow, s.aCenter, s.minH, {width: 92}]}>
          <ChevronLeft size={18} color={s.color9} />
          <Text style={[s.fs_14, s.c_9]}>选择日期</Text>
        </Touch>
        <Text accessibilityRole="header" style={[s.fs_16, s.fw_m, s.c_3]}>
          请选择汇款时间
        </Text>
        <Touch
          onPress={() => answer(`${twoDigits(hour)}:${twoDigits(minute)}`)}
          style={[s.aEnd, s.jCenter, s.minH, {width: 92}]}
        >
          <Text style={[s.fs_15, s.fw_m, s.c_t]}>保存</Text>
        </Touch>
      </View>
      <Text style={[s.fs_14, s.c_6, s.ph_16, s.pv_8]}>日期：{formatTimeDate(date)}</Text>
      <View style={[s.flexRow, s.ph_16]}>
        <Wheel color={s.colorTheme} items={hours} index={hour} onChange={setHour} style={s.flex1} />
        <Wheel color={s.colorTheme} items={minutes} index={minute} onChange={setMinute} style={s.flex1} />
      </View>
    </SheetModal>
  );
};
