/*
 * Edits the group price and group stock of one spec and saves them to the server from within the
 * dialog. Typing changes a copy in the state, while the props keep the values from before, and
 * `save` compares the two to send only what changed. The caller gets the new terms once the needed
 * writes have succeeded.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../../Component/Acting';
import {Button} from '../../../../Component/Button';
import {checks, NumberBox} from '../../../../Component/forms';
import {ModalCard} from '../../../../Component/ModalCard';
import type {Answers} from '../../../../Component/screen/Opened';
import * as s from '../../../../style';
import {type Amount, cents} from '../../../../util';
import type {HcGoodsSku} from '../../goods/records';
import {changedSku, pricing, stocking} from '../../goods/spec/operations';
import {SpecLine} from '../../goods/spec/SpecLine';
import {inputs, shownSku, skuRules} from '../../goods/spec/sku';

type GroupTerms = Pick<HcGoodsSku, 'group_purchase_amount' | 'group_purchase_stock'>;
interface Props extends Answers<GroupTerms> {
  goods: HcGoodsSku;
}
/**
 * The keys serve three uses: they pick the entry in `inputs`, the label, and the rules that apply
 * in `save`.
 */
const fields = {groupPrice: '团购价', groupStock: '团购库存'} as const;
/**
 * Compared in cents so that spelling does not matter: "12" and "12.00" are both 1200. Stocks go
 * through it too, where the common factor changes nothing.
 */
const same = (one?: Amount, other?: Amount) => cents(one) === cents(other);

/** What a spec costs in groups, and how many there are for them. Both belong to the spec, so they are saved at once. */
export class HcSGroupGoodsEditModal extends Acting<Props, {goods: HcGoodsSku}> {
  state = {goods: shownSku(this.props.goods)};

  /** One after the other: a refused price leaves the stock as it was. */
  private save = async () => {
    const {goods} = this.state;
    const {goods: before, answer} = this.props;
    const {goods_id = '', group_purchase_amount, group_purchase_stock} = goods;
    // Only rules for the two fields drawn here are kept. A rule about another field would block
    // saving with nothing here to correct.
    const rules = skuRules(goods).filter(([, , field]) => field && field in fields);
    if (!checks([[group_purchase_amount, '请输入团购价'], ...rules])) return;
    if (!same(group_purchase_amount, before.group_purchase_amount)) {
      // `says` stands after the spread so that it replaces any value `pricing` sets.
      const {ok} = await this.write({...pricing(changedSku(goods_id, {group_purchase_amount})), says: undefined});
      if (!ok) return;
    }
    if (!same(group_purchase_stock, before.group_purchase_stock)) {
      const {ok} = await this.write({...stocking(changedSku(goods_id, {group_purchase_stock})), says: undefined});
      // A refused stock leaves the dialog open, with a price accepted just before already saved.
      if (!ok) return;
    }
    // Also reached without a request when neither value changed.
    answer({group_purchase_amount, group_purchase_stock});
  };

  private drawField = (name: keyof typeof fields) => {
    // `field` names the property of the spec that this input edits, so one method can draw both
    // rows.
    const {field, kind, maxLength} = inputs[name];
    const {goods} = this.state;
    return (
      <View key={name} style={[s.flexRow, s.aCenter, s.gap_8]}>
        <Text style={[s.fs_14, s.c_3, {width: 64}]}>{fields[name]}</Text>
        <NumberBox
          label={fields[name]}
          placeholder={`请输入${fields[name]}`}
          kind={kind}
          maxLength={maxLength}
          unit={name === 'groupPrice' ? '元' : '件'}
          value={goods[field] as Amount}
          onChange={text => this.setState({goods: {...goods, [field]: text}})}
          style={s.flex1}
        />
      </View>
    );
  };

  render() {
    const {goods} = this.state;
    return (
      <ModalCard closesOutside style={styles.card}>
        <Text accessibilityRole="header" style={[s.fs_16, s.fw_m, s.c_3, s.ta_c]}>
          设置团购价和库存
        </Text>
        <SpecLine sku={goods} side={48} />
        {(['groupPrice', 'groupStock'] as const).map(this.drawField)}
        <Button text="保存" onPress={() => void this.save()} />
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({card: {padding: 16, gap: 14}});
