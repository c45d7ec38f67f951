/*
 * Edits the price, stock and limit of one entry and sends it back for review. The form starts from
 * the entry's present values, the typed terms are the component's whole state, and the answer
 * tells the opener whether a change may have been made.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../../Component/Acting';
import {Button} from '../../../../Component/Button';
import {checks} from '../../../../Component/forms';
import {ModalCard} from '../../../../Component/ModalCard';
import type {Answers} from '../../../../Component/screen/Opened';
import {UNANSWERED} from '../../../../services/proof';
import * as s from '../../../../style';
import type {HcsActivityGoods} from '../records';
import {EntryFields, type EntryTerms, limitOf, termsRules} from '../terms';

interface Props extends Answers<boolean> {
  entry: HcsActivityGoods;
  /** Else it is sent once more after a refusal. */
  isModify: boolean;
}

/** Changes what goods are entered for, and sends them to the review again. */
export class ActivityEntryModal extends Acting<Props, EntryTerms> {
  /**
   * The stock field begins with what is left, not with what was first entered. A limit of 3 turns
   * the switch on and fills the field; 0 leaves the switch off and the field empty.
   */
  state: EntryTerms = {
    price: this.props.entry.acg_sale_price,
    stock: this.props.entry.acg_stock_surplus,
    isLimited: Number(this.props.entry.limit_purchase_num) > 0,
    limit: Number(this.props.entry.limit_purchase_num) > 0 ? this.props.entry.limit_purchase_num : '',
  };

  private _SubmitProduct = async () => {
    const {entry, answer} = this.props;
    const terms = this.state;
    // Without an id, unlike on the screen for new entries, as there is one set of fields here.
    if (!checks(termsRules(terms))) return;
    // The whole entry goes back, with the edited fields laid over it, so these must come after the
    // spread.
    const changed: HcsActivityGoods = {
      ...entry,
      acg_sale_price: terms.price,
      acg_stock_surplus: terms.stock ?? '',
      nowClickGoods: terms.isLimited,
      limit_purchase_num: limitOf(terms) ?? 0,
    };
    const {outcome} = await this.write({
      path: 'hcs_group_purchase_updateAcg',
      params: {goods_infos: [changed]},
      cover: true,
      says: () => '操作成功',
      fails: '操作失败',
      // The opener reads its list again and shows the result.
      silence: UNANSWERED.shown,
    });
    // Silence closes the dialog too, since the change may have gone through. After other outcomes
    // it stays open with what was typed.
    if (outcome === 'done' || outcome === 'silent') answer(true);
  };

  render() {
    // `isModify` changes the heading alone; both cases send the same request.
    const {entry, isModify, answer} = this.props;
    return (
      <ModalCard style={styles.card}>
        <Text accessibilityRole="header" style={[s.fs_16, s.fw_b, s.c_3, s.ta_c]}>
          {isModify ? '修改活动商品' : '重新提交'}
        </Text>
        <Text style={[s.fs_12, s.c_9, s.ta_c, s.mb_8, {lineHeight: 18}]}>
          {entry.goods_name}({entry.specifications || 'A'})，提交后需平台重新审核
        </Text>
        <EntryFields value={this.state} change={part => this.setState(part as EntryTerms)} />
        <View style={[s.flexRow, s.gap_12, s.mt_12]}>
          <Button text="取消" look="grey" onPress={() => answer(false)} style={s.flex1} />
          <Button text="确定" onPress={this._SubmitProduct} style={s.flex1} />
        </View>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({card: {padding: 16, gap: 4}});
