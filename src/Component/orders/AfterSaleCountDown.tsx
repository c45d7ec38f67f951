import {type StyleProp, Text, type TextStyle} from 'react-native';
import * as s from '../../style';
import {twoDigits} from '../../util';
import {Countdown} from '../Countdown';

interface Props {
  /** '1' time to answer an application, '2' until a ruling takes effect, '3' until a wish for a change lapses. */
  type?: '1' | '2' | '3';
  /** The end, in milliseconds. Nothing shows when it has passed. */
  until?: number;
  textStyle?: StyleProp<TextStyle>;
  callback?: () => void;
}

/** 1天01时01分01秒, from the largest unit that is not empty. */
export function timeLeftText(seconds: number): string {
  const parts: [number, string][] = [
    [Math.floor(seconds / 86400), '天'],
    [Math.floor((seconds % 86400) / 3600), '时'],
    [Math.floor((seconds % 3600) / 60), '分'],
    [seconds % 60, '秒'],
  ];
  return parts
    .slice(parts.findIndex(([value]) => value > 0))
    .map(([value, unit]) => (unit === '天' ? value : twoDigits(value)) + unit)
    .join('');
}

/** How long something in an after-sale case still takes. */
export const AfterSaleCountDown = ({type = '1', until = 0, textStyle, callback}: Props) => {
  if (until <= Date.now()) return null;
  return (
    <Countdown until={until} onEnd={callback}>
      {left => {
        // The last second stays.
        const time = timeLeftText(Math.max(1, left));
        if (type === '3')
          return (
            <Text style={[s.fs_12, s.c_6, s.ta_c]}>
              还剩<Text style={s.c_t}>{time}</Text>，鲜花经销商发起的订单修改申请自动失效
            </Text>
          );
        return (
          <Text style={[s.fs_12, s.ta_r, {color: s.colorWarn, lineHeight: 18}, textStyle]}>
            {type === '1'
              ? `请在${time}内及时处理，倒计时结束后，系统将按照鲜花经销商售后诉求处理。`
              : `公示中：还剩${time}判决生效`}
          </Text>
        );
      }}
    </Countdown>
  );
};
