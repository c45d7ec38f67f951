/*
 * Sheet in which goods are ticked under two tabs, answering with a list of goods ids. The ticks
 * start from the ids handed in and sit in one state above both tabs, so switching tabs keeps them.
 * The caller hears nothing until a button of the bottom bar is pressed: one answers with an empty
 * list, the other with a copy of the ticks.
 */
import {useCallback, useState} from 'react';
import {View} from 'react-native';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {RadioMark} from '../../../../Component/Choice';
import {SheetModal} from '../../../../Component/SheetModal';
import type {Answers} from '../../../../Component/screen/Opened';
import {Tabs} from '../../../../Component/Tabs';
import {Touch} from '../../../../Component/Touch';
import * as s from '../../../../style';
import {GoodsLibrary, isAmong} from '../../goods/library/GoodsLibrary';
import {CategoryType, type HcGoodsSku} from '../../goods/records';
import {SpecLine} from '../../goods/spec/SpecLine';

type Id = string | number;
interface Props extends Answers<Id[]> {
  /** Those that were chosen before. */
  goods: readonly Id[];
}
/**
 * Same order as the tab titles below, since the tab index picks the entry: 0 gives Flowers, 1
 * gives Packing.
 */
const kinds = [CategoryType.Flowers, CategoryType.Packing];

/** Which goods a coupon is for; none are all. */
export const HcSCouponGoodsModal = ({goods, answer}: Props) => {
  const [chosen, choose] = useState<readonly Id[]>(goods);
  // Also the library's key, so a change of tab mounts a new library for the other type.
  const [at, turn] = useState(0);
  // Working on the ids current at the press lets the callback keep an empty dependency list. A
  // ticked row drops the ids that match its sku; another appends its goods_id, or nothing if that
  // is missing or 0.
  const drawRow = useCallback(
    (sku: HcGoodsSku, {isSelect}: {isSelect: boolean}) => (
      <Touch
        role="checkbox"
        selected={isSelect}
        quick
        onPress={() =>
          choose(ids =>
            isAmong(ids, sku)
              ? ids.filter(id => !isAmong([id], sku))
              : [...ids, ...(sku.goods_id ? [sku.goods_id] : [])],
          )
        }
        style={[s.flexRow, s.aCenter, s.gap_8, s.p_12, s.border_b, s.bgc_w]}
      >
        <SpecLine sku={sku} side={48} />
        <RadioMark on={isSelect} />
      </Touch>
    ),
    [],
  );
  return (
    <SheetModal title="选择商品" style={{height: s.SCREEN_HEIGHT * 0.85, paddingBottom: 0}}>
      <Tabs isEven tabs={['花材', '耗材']} index={at} onChange={turn} />
      <View style={[s.flex1, s.bgc_bg]}>
        <GoodsLibrary key={at} type={kinds[at]!} chosen={chosen} renderRow={drawRow} />
      </View>
      <BottomActionBar
        data={[
          {name: '全部商品', callback: () => answer([])},
          {name: chosen.length ? `确定(${chosen.length})` : '确定', callback: () => answer([...chosen])},
        ]}
      />
    </SheetModal>
  );
};
