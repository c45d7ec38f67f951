import {memo} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {FigureChange, NoChange} from '../../../Component/figures/FigureGrid';
import {DateType} from '../../../Component/figures/StatisticDateSelect';
import * as s from '../../../style';

interface Props {
  data: {
    name: string;
    /** Absent while it is not known. */
    value?: string;
    /** The change since yesterday, or since the same period before. */
    otherValue?: string;
    isPrice?: boolean;
    /** Behind the value, in smaller type. */
    suffix?: string;
    /** Something that the shop should not let happen. */
    isAlarming?: boolean;
  };
  dateType: DateType;
}

const RED = '#FF4D4F';
const colors = {rise: RED, fall: '#048F40'};

/** One figure of the older statistics. */
export const StatisticFigureCell = memo(({data, dateType}: Props) => {
  const {name, value, otherValue, isPrice, suffix, isAlarming} = data;
  const isKnown = value !== undefined;
  const alarm = isAlarming && Number(value) > 0 && {color: RED};
  return (
    <View style={styles.cell}>
      <Text style={[s.fs_12, s.c_6, alarm]}>{name}</Text>
      <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.value, alarm]}>
        {isKnown && isPrice && <Text style={s.fs_12}>￥</Text>}
        {value ?? '--'}
        {isKnown && !!suffix && <Text style={s.fs_12}>{suffix}</Text>}
      </Text>
      {isKnown ? (
        <FigureChange
          change={otherValue}
          lead={dateType === DateType.TODAY ? '较昨日：' : '较同期：'}
          colors={colors}
          color={alarm ? RED : undefined}
        />
      ) : (
        <NoChange />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  cell: {...s.aCenter, gap: 6, paddingHorizontal: 8, paddingVertical: 14},
  value: {...s.c_3, fontSize: 20, fontWeight: '700'},
});
