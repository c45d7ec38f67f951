/*
 * Draws one way to pay as a row with its icon, name, remark and mark. The row keeps no state: the
 * parent says whether it is selected and whether the balance falls short, and handles the taps.
 * Offline payment is treated as a door to something else, not as a choice among the others.
 */
import {ChevronRight, CircleCheck, Circle as CircleMark, CircleQuestionMark} from 'lucide-react-native';
import {Image, StyleSheet, Text, View} from 'react-native';
import {imageUrl} from '../../host/images';
import * as s from '../../style';
import {Gradient} from '../Gradient';
import {Touch} from '../Touch';
import {useTheme} from '../theme';
import {isBalance, PaymentCode, type PaymentMethod, RECOMMENDED, seesBalance} from './methods';

/** The payment app gave its benefit tokens for these months. */
const BENEFIT = {from: Date.UTC(2022, 7, 9), until: Date.UTC(2026, 2, 30, 16)};
/**
 * Both ends are excluded. Months count from 0 in `Date.UTC`, so 7 is August and 2 is March; hour
 * 16 in UTC is midnight at UTC+8. The clock is read at each render, so a row already on screen
 * changes only when it is drawn again.
 */
const benefitRuns = () => Date.now() > BENEFIT.from && Date.now() < BENEFIT.until;

interface Props {
  method: PaymentMethod;
  selected: boolean;
  /** The balance does not cover the amount. */
  short: boolean;
  /** The balance stands under the name instead of beside it. */
  balanceBelow: boolean;
  onPress: () => void;
  /**
   * The question mark needs both this and a non-empty `explain` of the method.
   */
  onExplain?: () => void;
  /** Beside the name: how much is in the balance, by the method's own words when absent, or a remark. */
  balance?: string;
}

/**
 * An absent, empty or zero balance reads 0.00, and without `extend_param` the result is （0.00）.
 * With the title 余额, 12.50 and the unit 元 it is （余额12.50元）.
 */
const balanceText = ({extend_param}: PaymentMethod) => {
  const {pre_title = '', available_predeposit, unit = ''} = extend_param ?? {};
  return `（${pre_title}${available_predeposit || '0.00'}${unit}）`;
};

/**
 * The default for `balance` applies only when the prop is undefined; an empty string hides the
 * text. It uses `method`, which therefore has to be taken from the props before it.
 */
export const PayMethodRow = ({
  method,
  selected,
  short,
  balanceBelow,
  onPress,
  onExplain,
  balance = isBalance(method) ? balanceText(method) : '',
}: Props) => {
  // Sets the row apart in several ways: it is a button instead of a radio, has its own picture,
  // and ends in an arrow instead of a round mark.
  const offline = method.payment_code === PaymentCode.offLine_pay;
  const Mark = selected ? CircleCheck : CircleMark;
  const {color} = useTheme();
  // A balance that falls short loses its round mark, but the row still calls `onPress`, so the
  // parent must handle that tap. The figure of the balance shows only if `seesBalance` allows it,
  // while a remark on another method shows regardless.
  const way = (
    <Touch
      quick={!offline}
      role={offline ? 'button' : 'radio'}
      selected={selected}
      onPress={onPress}
      style={[s.flexRow, s.aCenter, s.flex1, styles.row]}
    >
      <View>
        <Image source={{uri: offline ? imageUrl('offLine_pay.png') : method.payment_icon}} style={styles.icon} />
        {Number(method.pay_type) === RECOMMENDED && (
          <Gradient colors={s.themeColors} style={styles.badge}>
            <Text maxFontSizeMultiplier={s.BAR_GROWTH} style={[s.fs_10, s.c_w]}>
              推荐
            </Text>
          </Gradient>
        )}
      </View>
      <View style={[s.flex1, !balanceBelow && [s.flexRow, s.flexWrap, s.aCenter]]}>
        <Text style={[s.fs_15, s.c_3, {flexShrink: 1}]} numberOfLines={1}>
          {method.payment_name}
        </Text>
        {!!balance && (!isBalance(method) || seesBalance()) && <Text style={[s.fs_12, s.c_6]}>{balance}</Text>}
        {Number(method.pay_type) === RECOMMENDED && benefitRuns() && (
          <Text style={[s.fs_11, {color: s.colorTheme}]}>最高可得5笔支付宝福利金</Text>
        )}
      </View>
      {offline ? (
        <ChevronRight size={18} color={s.color9} />
      ) : (
        !(isBalance(method) && short) && <Mark size={20} color={selected ? color : '#CCCCCC'} />
      )}
    </Touch>
  );
  // The question mark is a sibling of the row's button, not a child, so a tap on it explains the
  // method without choosing it. It comes after the button in order to lie on top.
  return (
    <View style={[s.flexRow, s.aCenter, s.border_b]}>
      {way}
      {!!onExplain && !!method.explain?.length && (
        <Touch label={`${method.payment_name}说明`} onPress={onExplain} style={styles.mark}>
          <CircleQuestionMark size={18} color={s.color9} />
        </Touch>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {minHeight: 56, gap: 12},
  icon: {width: 28, height: 28, borderRadius: 6},
  badge: {...s.aCenter, position: 'absolute', left: 14, top: -8, width: 28, borderRadius: 6},
  // Lies over the row's button, between the method's name and its round mark.
  mark: {...s.center, position: 'absolute', right: 26, top: 8, width: 40, height: 40},
});
