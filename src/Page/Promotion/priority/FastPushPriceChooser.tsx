/*
 * Lays out the durations on offer as cards, three to a row, and reports the one that is pressed.
 * The component keeps no state: the parent owns the chosen month and hands it back through
 * `month`, so a press shows only after the parent has rendered again. Amounts come from
 * `prices.ts` in cents and are turned into text here. While `isPriced` is false the cards stay and
 * can be pressed, but their amounts give way to placeholders.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {changeTwoDecimal_f, moneyText} from '../../../util';
import {Mark} from './FastPushAreaChooser';
import {amountOf, savingOf} from './prices';
import type {FastPushPriceOption} from './records';

interface Props {
  options: FastPushPriceOption[];
  /** Months of the chosen one. */
  month?: number;
  /** The prices are those of the areas chosen now; while they are on their way none is shown. */
  isPriced: boolean;
  selectPriceCallBack: (option: FastPushPriceOption) => void;
}

/**
 * Whole years are told in years, the rest in months: 12 gives 1年, 24 gives 2年, and 18 stays 18个月.
 */
const lasts = (months: number) => (months % 12 ? `${months}个月` : `${months / 12}年`);

/** For how long, and what that costs. */
export const FastPushPriceChooser = ({options, month, isPriced, selectPriceCallBack}: Props) => (
  <View style={[s.flexRow, s.flexWrap, {margin: -4}]}>
    {options.map((option, at) => {
      // An absent `month` equals no option's, so no card is marked before the first choice.
      const on = option.month === month;
      // In cents, and 0 when the list price is not above the amount to pay. The list price line
      // below then turns transparent instead of being left out, which keeps its height in the
      // card.
      const saving = savingOf(option);
      return (
        <View key={at} style={styles.place}>
          <Touch
            role="radio"
            quick
            selected={on}
            onPress={() => selectPriceCallBack(option)}
            style={[styles.card, on && styles.on]}
          >
            <Text style={[s.fs_13, on ? s.c_t : s.c_6]}>{lasts(option.month)}</Text>
            <Text numberOfLines={1} adjustsFontSizeToFit style={[s.fs_12, s.fw_m, on ? s.c_t : s.c_3]}>
              ¥<Text style={styles.price}>{isPriced ? Number(moneyText(amountOf(option))) : '--'}</Text>
            </Text>
            <Text numberOfLines={1} style={[styles.list, !saving && {opacity: 0}]}>
              {isPriced ? `¥${Number(changeTwoDecimal_f(option.middle_text))}` : ' '}
            </Text>
            {on && <Mark />}
          </Touch>
        </View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  place: {width: '33.33%', padding: 4},
  card: {
    ...s.center,
    gap: 2,
    minHeight: 86,
    paddingVertical: 8,
    paddingHorizontal: 4,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: '#F3F3F5',
    backgroundColor: '#F3F3F5',
    overflow: 'hidden',
  },
  on: {borderColor: s.colorTheme, backgroundColor: `${s.colorTheme}0F`},
  price: {fontSize: 20, lineHeight: 26},
  list: {...s.c_9, fontSize: 11, textDecorationLine: 'line-through'},
});
