/*
 * Two dialogs that ask for terms to be applied to all goods of a group-buy at once. Both pass what
 * is typed through a function from `terms` before keeping it, and `answer` with text when
 * confirmed; applying it to the goods is left to the caller.
 */
import {useState} from 'react';
import {Text, View} from 'react-native';
import {CommonAlertModal} from '../../../../Component/CommonAlertModal';
import {NumberBox} from '../../../../Component/forms';
import type {Answers} from '../../../../Component/screen/Opened';
import * as s from '../../../../style';
import {type Limits, priceText, rateText} from './terms';

/** One percentage for all goods. */
export const BatchRateModal = ({rate, limits, answer}: {rate: string; limits: Limits} & Answers<string>) => {
  // Holds the text after `rateText` has applied the limits, so the box shows the very rate that
  // will be answered.
  const [typed, type] = useState(rate);
  return (
    <CommonAlertModal title="批量设置商品佣金比例" okText="确认设置" okCallback={() => answer(typed)}>
      <NumberBox
        autoFocus
        kind="positiveInteger"
        placeholder="请输入佣金比例"
        maxLength={5}
        unit="%"
        value={typed}
        onChange={text => type(rateText(text, limits))}
      />
    </CommonAlertModal>
  );
};

interface Prices {
  supply: string;
  least: string;
}
/** One supply price, and perhaps one lowest price, for all goods. */
export const BatchPriceModal = ({
  most,
  isControlled,
  answer,
}: {most: number; isControlled: boolean} & Answers<Prices>) => {
  // Both prices start empty. Without price control the second row is not drawn, so `least` is
  // still empty in the answer.
  const [prices, change] = useState<Prices>({supply: '', least: ''});
  const row = (label: string, field: keyof Prices) => (
    <View style={[s.flexRow, s.aCenter, s.gap_8, s.mb_8]}>
      <Text style={[s.fs_14, s.c_3, {width: 96}]}>{label}</Text>
      <NumberBox
        label={label}
        maxLength={5}
        unit="元"
        value={prices[field]}
        onChange={text => change({...prices, [field]: priceText(text, most)})}
        style={s.flex1}
      />
    </View>
  );
  return (
    <CommonAlertModal title="批量设置" okText="确认设置" okCallback={() => answer(prices)}>
      {row('供货价：', 'supply')}
      {isControlled && row('最低团购价：', 'least')}
    </CommonAlertModal>
  );
};
