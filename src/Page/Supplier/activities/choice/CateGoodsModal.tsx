/*
 * Shows the goods of one category with a tick box each and answers with those ticked. The ticks
 * live here until the confirm button is pressed, so the opener's choice stays as it was if the
 * member cancels.
 */
import {useState} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../../Component/Button';
import {RadioMark} from '../../../../Component/Choice';
import {ModalCard} from '../../../../Component/ModalCard';
import type {Answers} from '../../../../Component/screen/Opened';
import {Touch} from '../../../../Component/Touch';
import * as s from '../../../../style';
import {isOn} from '../../../../util';
import type {HcsCateGoods} from '../records';

/**
 * Cancelling answers `undefined`, which is not the same as an empty list: that one means
 * everything was unticked, and the opener then drops the category from its choice.
 */
interface Props extends Answers<HcsCateGoods[] | undefined> {
  /** On offer in one category. */
  goods: readonly HcsCateGoods[];
  /** Those that were chosen before, by `goods_id`. */
  chosen: readonly HcsCateGoods['goods_id'][];
}

/** Ticks goods of one category for an activity; what takes part already can't be ticked. */
export const CateGoodsModal = ({goods, chosen, answer}: Props) => {
  // Ids are kept as strings because they can arrive as numbers or as text, and a Set would hold 7
  // and '7' apart. `chosen` is read at the first render alone.
  const [ids, tick] = useState(() => new Set(chosen.map(String)));
  // Builds a new Set each time, since React skips the render when it is given the same object
  // again.
  const toggle = (id: string) =>
    tick(before => new Set(before.has(id) ? [...before].filter(other => other !== id) : [...before, id]));
  // The answer is filtered from `goods`, so it keeps their order and leaves out ids that are no
  // longer on offer. With 7 and 9 chosen before and 7 and 8 on offer, ticking 8 answers 7 and 8.
  return (
    <ModalCard style={styles.card}>
      <Text accessibilityRole="header" style={[s.fs_16, s.fw_m, s.c_3, s.ta_c]}>
        选择商品
      </Text>
      <ScrollView style={styles.list}>
        {goods.map(({goods_id, goods_name, specifications, has_partake}) => {
          const takesPart = isOn(has_partake);
          // Goods chosen earlier that take part by now show no tick, and the confirm button leaves
          // them out by the same test.
          const on = !takesPart && ids.has(String(goods_id));
          return (
            <Touch
              key={goods_id}
              role="checkbox"
              selected={on}
              quick
              disabled={takesPart}
              label={`${goods_name}(${specifications})`}
              onPress={() => toggle(String(goods_id))}
              style={[styles.row, takesPart && {opacity: 0.35}]}
            >
              <Text style={[s.flex1, s.fs_15, s.fw_m, s.c_3, {lineHeight: 20}]}>
                {goods_name}
                <Text style={[s.fs_13, s.fw_n, s.c_6]}>({specifications})</Text>
              </Text>
              {takesPart && <Text style={[s.fs_12, s.c_6]}>已参加</Text>}
              <RadioMark on={on} />
            </Touch>
          );
        })}
        {!goods.length && <Text style={[s.fs_14, s.c_9, s.ta_c, s.pv_24]}>暂无可参加活动的商品</Text>}
      </ScrollView>
      <View style={[s.flexRow, s.gap_12]}>
        <Button text="取消" look="grey" onPress={() => answer(undefined)} style={s.flex1} />
        <Button
          text="确定"
          onPress={() => answer(goods.filter(each => !isOn(each.has_partake) && ids.has(String(each.goods_id))))}
          style={s.flex1}
        />
      </View>
    </ModalCard>
  );
};

const styles = StyleSheet.create({
  card: {padding: 16, gap: 12, width: s.SCREEN_WIDTH - 64, borderRadius: 10},
  list: {flexGrow: 0, maxHeight: 300},
  row: {...s.flexRow, ...s.aCenter, ...s.border_b, gap: 8, minHeight: 48, paddingVertical: 6},
});
