import {useMemo} from 'react';
import {Text} from 'react-native';
import {Countdown, clockText} from '../../Component/Countdown';
import {c_t, c_w, fs_12, fs_14, fw_b, fw_m} from '../../style';

interface Props {
  /** Seconds left. */
  countdownTime: number | string | undefined;
  /** '1' on the coloured band of an order's detail; '2' in cards and when absent. */
  type?: string;
  /** Brown on the golden band of selected orders. */
  isOrderGood?: boolean;
  /** Shows only when fewer seconds than this are left. */
  within?: number;
  /** Once, when the time has run out. */
  endCallback?: () => void;
}

/** How long an order can still be taken. */
export const PoolOrderCountdown = ({countdownTime, type, isOrderGood, within, endCallback}: Props) => {
  const until = useMemo(() => Date.now() + (Number(countdownTime) || 0) * 1000, [countdownTime]);
  const style = type === '1' ? [fs_14, fw_b, isOrderGood ? {color: '#612C15'} : c_w] : [fs_12, fw_m, c_t];
  return (
    <Countdown until={until} onEnd={endCallback}>
      {left =>
        left > 0 && (within === undefined || left < within) ? (
          <Text style={style}>{type === '1' ? clockText(left) : `剩余 ${clockText(left)}`}</Text>
        ) : null
      }
    </Countdown>
  );
};
