/*
 * Draws one of the goods with its group price and the fields that its commission type needs: a
 * percentage, or a supply price with a lowest price beside it when prices are controlled. It keeps
 * no state. What is typed is bounded by the functions of `terms`, goes out through `change`, and
 * comes back in `goods`.
 */
import {StyleSheet, Text, View} from 'react-native';
import {NumberBox} from '../../../../Component/forms';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import * as s from '../../../../style';
import {cents, moneyText} from '../../../../util';
import {specName} from '../../goods/records';
import {commissionOf, type HcsGroupGoods} from '../records';
import {type Limits, priceText, rateText, withinPrice} from './terms';

interface Props {
  goods: HcsGroupGoods;
  isFree: boolean;
  /** Nobody may sell below a price. */
  isControlled: boolean;
  limits: Limits;
  /**
   * Gets just the field that differs; the page merges it into the goods.
   */
  change: (part: HcsGroupGoods) => void;
}

/** What others have of one of the goods, to be set by itself. */
export const HelpSaleGoodsRow = ({goods, isFree, isControlled, limits, change}: Props) => {
  const {group_purchase_amount = 0, commission_scale, supply_amount} = goods;
  const name = specName(goods);
  // Typing is capped from above only, and the lower bound waits for the blur. With a group price
  // of 25.00 and a lowest of 12.50, the first digit of '18' would otherwise turn into 12.50 at
  // once. An empty or zero price is left alone on blur, so that `missingIn` can still count it as
  // not set.
  const priceBox = (label: string, field: 'supply_amount' | 'min_group_amount') => (
    <View style={[s.flex1, s.gap_4]}>
      <Text style={[s.fs_12, s.c_6]}>{label}</Text>
      <NumberBox
        label={`${name}${label}`}
        unit="元"
        value={goods[field]}
        onChange={text => change({[field]: priceText(text, group_purchase_amount)})}
        onBlur={() => Number(goods[field]) && change({[field]: withinPrice(goods, goods[field], limits)})}
      />
    </View>
  );
  // Reckoned in cents. A group price of 25.00 with a supply price of 18.50 earns 6.50, and 5% of
  // 20.00 earns 1.00. A supply price above the group price shows as 0, not as a loss.
  const earning = isFree
    ? moneyText(Math.max(0, cents(group_purchase_amount) - cents(supply_amount)))
    : commissionOf(goods, commission_scale);
  // Without this the free earning would show the whole group price as long as no supply price is
  // set.
  const isSet = Number(isFree ? supply_amount : commission_scale) > 0;
  return (
    <View style={styles.row}>
      <View style={[s.flexRow, s.aCenter, s.gap_8]}>
        <PlaceholderImage url={goods.thumbnail} style={styles.picture} />
        <View style={[s.flex1, s.gap_4]}>
          <Text numberOfLines={2} style={[s.fs_14, s.c_3, {lineHeight: 19}]}>
            {name}
          </Text>
          <Text style={[s.fs_12, s.c_6]}>
            团购价：¥{group_purchase_amount || '0'}
            {isSet && <Text style={{color: s.colorWarn}}>　帮卖赚¥{earning}</Text>}
          </Text>
        </View>
        {!isFree && (
          <NumberBox
            kind="positiveInteger"
            label={`${name}佣金比例`}
            unit="%"
            maxLength={3}
            value={commission_scale}
            onChange={text => change({commission_scale: rateText(text, limits)})}
            style={{width: 92}}
          />
        )}
      </View>
      {isFree && (
        <View style={[s.flexRow, s.gap_8]}>
          {priceBox('供货价', 'supply_amount')}
          {isControlled && priceBox('最低团购价', 'min_group_amount')}
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {paddingVertical: 12, gap: 10},
  picture: {width: 48, height: 48, borderRadius: 6},
});
