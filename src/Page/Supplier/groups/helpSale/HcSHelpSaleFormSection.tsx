/*
 * Draws the form card that shows whether help selling is on and in which way, and leads on to the
 * page that explains it and the page that sets it. Both pages get the same callback and a copy of
 * the group, so that a change to the copy's own fields does not reach `data`.
 */
import {Info} from 'lucide-react-native';
import {Text, View} from 'react-native';
import {ChoiceRow, FormCard} from '../../../../Component/forms';
import {Touch} from '../../../../Component/Touch';
import {toast} from '../../../../host/toast';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import {type HcsGroupPurchase, hasHelpSale, helpSaleText} from '../records';

interface Props {
  data: HcsGroupPurchase;
  callback: (group: HcsGroupPurchase) => void;
}

/** Whether others help to sell the group-buy, and the way to its settings. */
export const HcSHelpSaleFormSection = ({data, callback}: Props) => {
  const open = () => {
    // The settings are made for the goods, so a group without any gets the toast and stays on the
    // form. The copy is shallow: `goods_list` is still the form's own array, and `settingsOf`
    // copies the goods later.
    if (recordsIn(data.goods_list).length) PushToPage('HcSHelpSaleSettingPage', {data: {...data}, callback});
    else toast('请先添加商品');
  };
  return (
    <FormCard>
      <View style={[s.flexRow, s.aCenter, s.between, s.minH]}>
        <Text style={[s.fs_15, s.fw_m, s.c_3]}>帮卖设置</Text>
        <Touch
          onPress={() => PushToPage('HcSHelpSaleAboutPage', {data: {...data}, callback})}
          hitSlop={8}
          style={[s.flexRow, s.aCenter, s.gap_4]}
        >
          <Text style={[s.fs_13, s.c_9]}>了解帮卖</Text>
          <Info size={14} color={s.color9} />
        </Touch>
      </View>
      <ChoiceRow
        label="是否开启帮卖"
        labelWidth={100}
        placeholder="未开启"
        value={hasHelpSale(data) ? helpSaleText(data) : ''}
        onPress={open}
      />
    </FormCard>
  );
};
