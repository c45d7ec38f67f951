/*
 * Shows what an order has earned, what can be expected in total and when the earliest part lapses,
 * with a tap leading to the mall. The line with the order's credit and the line with the countdown
 * are built once and then set into one of two frames, for a sheet or for a page. Amounts may come
 * as text or be missing, so each comparison goes through `number`.
 */
import {ChevronRight} from 'lucide-react-native';
import {useState} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Gradient} from '../../../Component/Gradient';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import {WaitToDo} from '../../../host/toast';
import * as s from '../../../style';
import {formatNum} from '../../../util';
import {hc_pagesCoupon_zqCoupon_index, hc_pagesFlowerFarmerIndex, PushToHCSC} from '../../../webProjects';
import type {DeductionInfo} from '../records';
import {DeductionCountdown} from './DeductionCountdown';

interface Props {
  data?: {hc_deduction_info?: DeductionInfo};
  /** Stands in a sheet, which `callback` closes before the mall opens. */
  inSuccessModal?: boolean;
  callback?: () => void;
}
/**
 * '12.50' becomes 12.5; undefined, an empty string and text that is no number become 0, so the
 * comparisons below never meet NaN.
 */
const number = (value: unknown) => Number(value) || 0;

/** Credit for the flower-material mall that an order has earned; nothing without any. */
export const DeductionRebateCard = ({data, inSuccessModal, callback}: Props) => {
  // Set when the countdown ends, to take its line away. It stands above the early return because
  // hooks must run at each draw.
  const [isExpired, setIsExpired] = useState(false);
  const info = data?.hc_deduction_info ?? {};
  if (!(number(info.current_deduction_amount) > 0)) return null;
  // Looks at the total, not at this order's credit. With 5 earned but a total of 0, the card still
  // shows, yet its button says 去查看 and leads to the coupon page.
  const usable = number(info.total_deduction_amount) > 0;

  const toMall = () =>
    void PushToHCSC({
      goPath: usable ? `${hc_pagesFlowerFarmerIndex}?show_back=1&tabIndex=1` : hc_pagesCoupon_zqCoupon_index,
    });
  const open = () => {
    if (!inSuccessModal) return toMall();
    // The sheet is told to close first, and `toMall` is handed on to follow instead of being
    // called in the same step. On a page there is nothing to close, so `callback` is not used.
    callback?.();
    WaitToDo('', toMall, 0.5);
  };
  const size = s.px2dp(inSuccessModal ? 60 : 50);

  const row = (
    <Touch onPress={open} style={[s.flexRow, s.aCenter, {padding: 12, gap: 8}]}>
      <Image
        source={{uri: imageUrl('zq_receiveRebate/ReceiveRebate_RedPacket_Coupons.gif')}}
        resizeMode="contain"
        style={{width: size, height: size}}
      />
      <View style={[s.flex1, {gap: 4}]}>
        <Text style={[s.fs_14, s.fw_m, s.c_3]}>
          恭喜您获得<Text style={[s.c_t, s.fw_b]}>{info.current_deduction_amount}</Text>元花材抵扣金
        </Text>
        <Text style={[s.fs_12, s.c_6]}>
          接单有福利，笔笔可累积，预计可用
          <Text style={s.c_t}>{formatNum(info.total_deduction_amount, info.deduction_wait_arrived, '+', 2)}</Text>元
        </Text>
      </View>
      <Text style={[s.fs_13, s.c_t]}>{usable ? '去使用' : '去查看'}</Text>
      <ChevronRight size={14} color={s.colorTheme} />
    </Touch>
  );
  // Needs an amount, a time and a countdown that has not ended. Otherwise this is `false`, for
  // which React draws nothing.
  const lapses = number(info.latest_deduction_amount) > 0 && number(info.expire_time) > 0 && !isExpired && (
    <Text style={[s.fs_12, s.c_6, styles.expiry]}>
      最早一笔抵扣金{info.latest_deduction_amount}元将在
      <DeductionCountdown
        countdownTime={number(info.expire_time)}
        timeTextStyle={s.c_t}
        callback={() => setIsExpired(true)}
      />
      后过期
    </Text>
  );
  return inSuccessModal ? (
    <Gradient colors={[s.colorTheme, '#FFC9C6']} angle={180} style={styles.frame}>
      <View style={styles.inner}>
        {row}
        {lapses}
      </View>
    </Gradient>
  ) : (
    <Gradient colors={['#FFF3E6', '#FFE6E2']} style={styles.band}>
      {row}
      {lapses}
    </Gradient>
  );
};

/**
 * The frame's padding of 1 lets its gradient show as a thin border; the inner radius of 11 is the
 * outer 12 less that 1, so the corners run parallel.
 */
const styles = StyleSheet.create({
  frame: {alignSelf: 'stretch', borderRadius: 12, padding: 1},
  inner: {backgroundColor: '#FFFFFF', borderRadius: 11},
  band: {alignSelf: 'stretch', marginHorizontal: 10, borderRadius: 16, borderWidth: 1, borderColor: '#FFE9A8'},
  expiry: {textAlign: 'center', paddingBottom: 12},
});
