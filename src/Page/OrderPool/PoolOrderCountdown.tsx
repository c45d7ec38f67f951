import {useMemo} from 'react';
import {StyleSheet, Text} from 'react-native';
import {Countdown, clockText} from '../../Component/Countdown';
import * as s from '../../style';

interface Props {
  /** Seconds left. */
  countdownTime: number | string | undefined;
  /** '1' on the coloured band of an order's detail; '2' in cards and when absent. */
  type?: string;
  /** Golden, as the band of selected orders. */
  isOrderGood?: boolean;
  /** Shows only when fewer seconds than this are left. */
  within?: number;
  /** Once, when the time has run out. */
  endCallback?: () => void;
}

/** How long an order can still be taken. */
export const PoolOrderCountdown = ({countdownTime, type, isOrderGood, within, endCallback}: Props) => {
  const until = useMemo(() => Date.now() + (Number(countdownTime) || 0) * 1000, [countdownTime]);
  const style =
    type === '1' ? [s.fs_13, s.fw_b, s.c_w, styles.pill, isOrderGood && styles.gold] : [s.fs_12, s.fw_m, s.c_t];
  return (
    <Countdown until={until} onEnd={endCallback}>
      {left =>
        left > 0 && (within === undefined || left < within) ? (
          <Text maxFontSizeMultiplier={type === '1' ? 1 : undefined} style={style}>
            {type === '1' ? clockText(left) : `剩余 ${clockText(left)}`}
          </Text>
        ) : null
      }
    </Countdown>
  );
};

const styles = StyleSheet.create({
  pill: {backgroundColor: '#FC2F55', borderRadius: 9, paddingHorizontal: 8, lineHeight: 18, overflow: 'hidden'},
  gold: {backgroundColor: '#FBE3B6', color: '#612C15'},
});
