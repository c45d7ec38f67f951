/*
 * Decides how much of an order's money the shop gets to see, and draws it. PriceBlock goes through
 * its cases from the most hidden to the most open, and each one returns; the amount is printed
 * only after the login and qualification checks, so their order matters. Amount and OwnQuote are
 * the plain pieces that the shop's own lists use as well.
 */
import {CircleQuestionMark, Eye} from 'lucide-react-native';
import {Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import {NativeApi} from '../../../host/NativeApi';
import {AuthType, stepNames} from '../../../model/qualification';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {gapInPrices} from '../engine/qualification';
import type {PoolOrder, PoolStoreInfo} from '../records';
import {isOpenOrder, isQuoteOrder} from './status';

export const priceRed = {color: '#EF2228'};

/**
 * The price is printed as it comes, without rounding or a check for a missing one; the caller
 * decides whether there is something to show.
 */
interface PriceProps {
  price?: string;
  multiple: number;
}
/** The releaser's price, where the shop's own one stands below it. */
export const Amount = ({price, multiple: m}: PriceProps) => (
  <Text style={[s.c_6, {fontSize: 12 * m}]}>
    金额：
    <Text style={[priceRed, s.fw_m, {fontSize: 14 * m}]}>¥</Text>
    <Text style={[priceRed, s.fw_m, {fontSize: 20 * m}]}>{price}</Text>
  </Text>
);
/**
 * The caller picks the field: the pool's row passes store_price, the shop's own lists pass price.
 */
export const OwnQuote = ({price, multiple: m}: PriceProps) => (
  <Text style={[s.c_6, {fontSize: 12 * m}]}>
    我的报价 <Text style={[s.c_3, s.fw_m, {fontSize: 15 * m}]}>¥{price}</Text>
  </Text>
);

interface Props {
  item: PoolOrder;
  store?: PoolStoreInfo | null;
  loginState: boolean;
  multiple: number;
  /** The shop's own quote stands below, and two buttons beside it. */
  isQuoted?: boolean;
  toRealNameAuth?: () => void;
  /**
   * Runs when the licence is the missing step; any other gap leads to toRealNameAuth.
   */
  toStoreAuth?: () => void;
  showPriceTips?: () => void;
}

/** What the order brings, as far as this shop may know it. */
export const PriceBlock = ({item, store, loginState, multiple: m, isQuoted, showPriceTips, ...to}: Props) => {
  const small = [s.c_9, {fontSize: 12 * m}];
  // Comes before the login check, so a closed order or one to quote on doesn't ask anybody to log
  // in for a price.
  if (!isOpenOrder(item) || isQuoteOrder(item)) return null;
  // The case follows the store's loginState, while the tap asks the native side only if the global
  // AppIsLogin isn't set.
  if (!loginState)
    return (
      <Touch onPress={() => !AppIsLogin && NativeApi.getLoginfo()} hitSlop={8}>
        <Text style={small}>
          金额：<Text style={[priceRed, s.fw_m]}>登录后查看</Text>
        </Text>
      </Touch>
    );
  // A gap is the qualification step still missing. The masked figure is a fixed text, so the real
  // amount isn't rendered at all.
  const gap = gapInPrices(store);
  if (gap)
    return (
      <Touch onPress={gap === AuthType.License ? to.toStoreAuth : to.toRealNameAuth} hitSlop={8}>
        <View style={[s.flexRow, s.aCenter, s.gap_4]}>
          <Text numberOfLines={1} maxFontSizeMultiplier={s.BAR_GROWTH} style={[s.c_3, {fontSize: 13 * m}]}>
            金额￥<Text style={[s.fw_m, {fontSize: 15 * m, lineHeight: 22 * m}]}>＊＊＊＊</Text>
          </Text>
          <Eye size={13 * m} color={s.color3} />
        </View>
        <Text style={[priceRed, {fontSize: 11 * m, lineHeight: 16 * m}]}>
          完成{stepNames([gap])}才可<Text style={{color: s.colorLink}}>查看价格&gt;</Text>
        </Text>
      </Touch>
    );
  // Goes before isQuoted: a subsidised order on which the shop has quoted still shows both the
  // amount and the sum after subsidy.
  if (isOn(item.is_problem_order))
    return (
      <View>
        <Text style={small}>订单金额 ¥{item.order_amount}</Text>
        <Text style={[priceRed, {fontSize: 12 * m}]}>
          最高补贴后 <Text style={s.fw_m}>￥</Text>
          <Text style={[s.fw_m, {fontSize: 22 * m}]}>{item.rebate_money}</Text>
        </Text>
      </View>
    );
  // Smaller and without the tip, as it shares its space: 20 against 24 below, or 24 against 28.8
  // in large print.
  if (isQuoted) return <Amount price={item.order_amount} multiple={m} />;
  return (
    <Touch onPress={showPriceTips} hitSlop={8} style={[s.flexRow, s.aCenter, s.gap_4]}>
      <Text style={small}>
        金额：
        <Text style={[priceRed, s.fw_m, {fontSize: 15 * m}]}>¥</Text>
        <Text style={[priceRed, s.fw_m, {fontSize: 24 * m}]}>{item.order_amount}</Text>
      </Text>
      <CircleQuestionMark size={14 * m} color={s.color9} />
    </Touch>
  );
};
