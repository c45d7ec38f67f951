/*
 * Lets the user choose whether an order goes to the pool, to one shop or out for quotes, and
 * explains the chosen way below it. Mode and shop belong to the page, which hears of taps through
 * `onMode` and `onShop`.
 */
import {Text, View} from 'react-native';
import {Choice} from '../../../Component/Choice';
import {ChoiceRow, FormCard, FormRow} from '../../../Component/forms';
import {PlaceMode} from '../../../model/order';
import type {ShopRecord} from '../../../model/shop';
import * as s from '../../../style';

/**
 * `shop` and `onShop` matter only for `MODE_ASSIGN`; in the other modes the shop row is not drawn.
 */
interface Props {
  mode: PlaceMode;
  shop: ShopRecord;
  onMode: (mode: PlaceMode) => void;
  onShop: () => void;
}

/**
 * Drawn in this order. A mode that is not listed here would leave all choices off and the row
 * without a tip.
 */
const modes: {mode: PlaceMode; name: string; says: string}[] = [
  {mode: PlaceMode.MODE_NORMAL, name: '抢单', says: '发布到订单池，收货人附近的花店抢单'},
  {mode: PlaceMode.MODE_ASSIGN, name: '指定花店', says: '订单只发给您选择的花店'},
  {mode: PlaceMode.MODE_QUOTE, name: '花店报价', says: '由花店报价，您再从中选择'},
];

/** How the order finds its shop. */
export const ModeCard = ({mode, shop, onMode, onShop}: Props) => (
  <FormCard>
    <FormRow label="下单方式" tip={modes.find(one => one.mode === mode)?.says}>
      <View style={[s.flexRow, s.flexWrap, s.between, {columnGap: 8}]}>
        {modes.map(({mode: one, name}) => (
          <Choice
            key={one}
            radio
            size={16}
            text={name}
            on={one === mode}
            onPress={() => onMode(one)}
            style={{gap: 4}}
          />
        ))}
      </View>
    </FormRow>
    {mode === PlaceMode.MODE_ASSIGN && (
      <ChoiceRow
        label="接单花店"
        required
        field="shop"
        value={shop.store_name}
        placeholder="请选择花店"
        onPress={onShop}
        below={!!shop.store_address && <Text style={[s.fs_12, s.c_9, {paddingBottom: 10}]}>{shop.store_address}</Text>}
      />
    )}
  </FormCard>
);
