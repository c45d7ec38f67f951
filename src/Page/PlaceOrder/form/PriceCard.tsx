/*
 * Draws the order's price and the sale price as two money fields and stores neither. Each edit
 * goes up through onChange, and the new text comes back in through fields. The usual price of the
 * area appears under the first field only if avgPrice is above zero cents; otherwise the tip is a
 * single space, which keeps its line in place.
 */
import {CircleQuestionMark} from 'lucide-react-native';
import {FormCard, FormRow} from '../../../Component/forms';
import {MoneyInput} from '../../../Component/MoneyInput';
import {Touch} from '../../../Component/Touch';
import {askMember} from '../../../services/appDialog';
import * as s from '../../../style';
import {cents} from '../../../util';
import type {PlaceFields} from './fields';

interface Props {
  fields: Pick<PlaceFields, 'price' | 'salePrice'>;
  /** Of the area's orders for such goods; '' when unknown. */
  avgPrice: string;
  /**
   * Gets only the edited field, such as {price: '500'}, so the owner has to merge it into the
   * other fields.
   */
  onChange: (changes: Partial<PlaceFields>) => void;
}

/**
 * There is nothing to decide here, so the dialog has no cancel button and its answer is dropped.
 */
const explainSale = () =>
  void askMember({
    title: '销售价格',
    text: '为了方便您能够通过Zinquo查看您的利润值，并形成您的周、月、季等数据分析报表，以及给您的员工进行利润值排名等，强烈建议您填写真实销售价格。',
    ok: '知道了',
    cancel: null,
  });

/** What the shop gets, and what the florist's customer pays. */
export const PriceCard = ({fields: {price, salePrice}, avgPrice, onChange}: Props) => (
  <FormCard>
    <FormRow
      label="订单金额"
      required
      field="price"
      // It comes once an address was chosen, and moves nothing.
      tip={cents(avgPrice) > 0 ? `该地区同类订单均价约¥${avgPrice}` : ' '}
    >
      <MoneyInput
        value={price}
        onChangeText={price => onChange({price})}
        maxLength={8}
        placeholder="支付给接单花店的金额"
        textStyle={s.fs_15}
        accessibilityLabel="订单金额"
      />
    </FormRow>
    <FormRow
      label="销售价格"
      right={
        <Touch label="销售价格说明" onPress={explainSale} style={[s.center, {width: 36, height: 40}]}>
          <CircleQuestionMark size={16} color={s.color9} />
        </Touch>
      }
    >
      <MoneyInput
        value={salePrice}
        onChangeText={salePrice => onChange({salePrice})}
        maxLength={8}
        placeholder="客户支付的金额"
        textStyle={s.fs_15}
        accessibilityLabel="销售价格"
      />
    </FormRow>
  </FormCard>
);
