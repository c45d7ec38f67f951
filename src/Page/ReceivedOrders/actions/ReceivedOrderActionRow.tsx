import {memo} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {gradient} from '../../../Component/Gradient';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import type {ReceivedOrder} from '../records';
import {buttonsOf, type OrderAction} from './buttons';

interface Props {
  order: ReceivedOrder;
  screen?: 'list' | 'detail';
  /** `run` of the screen's `ReceivedOrderActions`; must stay the same function. */
  onAction: (action: OrderAction, order: ReceivedOrder) => void;
}

/** The steps that bring an order on; the one that is open now is the widest button. */
const steps: OrderAction[] = [
  '立即抢单',
  '上传花图',
  '重新上传',
  '立即配送',
  '完成自提',
  '确认送达',
  '提醒收货',
  '我要评价',
];

/** The buttons under an order, in their fixed places. */
export const ReceivedOrderActionRow = memo(({order, screen = 'list', onAction}: Props) => {
  const buttons = buttonsOf(order, screen);
  if (!buttons.length) return null;
  const next = buttons.findLast(({action}) => steps.includes(action));
  return (
    <View style={[styles.row, screen === 'list' && [s.br_t, s.pv_8]]}>
      {buttons.map((button, at) => {
        const {action, title, isRed} = button;
        const isNext = button === next;
        return (
          <Touch
            key={at}
            onPress={() => onAction(action, order)}
            hitSlop={4}
            style={[
              styles.button,
              isNext ? styles.next : isRed && {borderColor: s.colorTheme},
              // 立即配送 stands at the right end as soon as the delivery is cancelled.
              action === '取消配送' && styles.apart,
            ]}
          >
            <Text style={isNext ? [s.fs_16, s.fw_m, s.c_w] : [s.fs_13, isRed ? s.c_t : s.c_3]}>{title}</Text>
            {action === '查看修改' && <View style={styles.dot} />}
          </Touch>
        );
      })}
    </View>
  );
});

const styles = StyleSheet.create({
  row: {...s.flexRow, ...s.flexWrap, ...s.jEnd, ...s.aCenter, gap: 8},
  button: {
    ...s.center,
    minHeight: 36,
    minWidth: 64,
    paddingHorizontal: 12,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: '#D8D8D8',
    backgroundColor: s.colorW,
  },
  apart: {marginRight: 'auto'},
  next: {minHeight: 44, minWidth: 128, borderRadius: 22, borderWidth: 0, ...gradient(s.themeColors)},
  dot: {
    position: 'absolute',
    right: 2,
    top: -2,
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: s.colorTheme,
    borderWidth: 1.5,
    borderColor: s.colorW,
  },
});
