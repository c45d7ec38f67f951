/*
 * Shows wheels to pick from, as one list of banks and as two lists for opening hours.
 */
import {useDialogs} from '../../src/Component/Acting';
import {WheelSheet} from '../../src/Component/WheelSheet';
import {toast} from '../../src/host/toast';
import {range, twoDigits} from '../../src/util';
import {opens} from '../opens';

/**
 * Hours begin at 0, so position and hour agree: entry 8 is 08:00 and entry 21 is 21:00.
 */
const clock = range(0, 23).map(hour => `${twoDigits(hour)}:00`);

const Wheels = () => {
  const {dialog, oneOfMany} = useDialogs();
  return opens({
    银行: async () =>
      toast((await oneOfMany('选择银行', ['工商银行', '农业银行', '中国银行', '建设银行'])) ?? '没有选择'),
    营业时间: async () => {
      const turned = await dialog(WheelSheet, {title: '营业时间', lists: [clock, clock], start: [8, 21]});
      // A missing result skips the join and falls through to the "nothing chosen" text.
      toast(turned?.entries.join(' – ') ?? '没有选择');
    },
  });
};

export default [{title: '一个或几个转轮', element: <Wheels />}];
