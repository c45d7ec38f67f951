/*
 * Lists the packing fees page by page, with buttons to add, change and remove them. When the list
 * turns out empty it warns above it that buyers can't order, unless the answer says the shop is
 * freed from this. Editing happens on a page of its own, which reports back so that the list
 * reloads.
 */
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {changeTwoDecimal_f, isOn, recordIn} from '../../../../util';
import {RowButton} from '../../goods/spec/RowButton';
import {KeptListPage, keptCard} from '../KeptListPage';
import type {HcsPackFeeTemplate} from '../records';
import type {SettingsRoutes} from '../routes';
import {sizeText} from './sizes';

/** What buyers pay for the cartons that their goods are packed in. */
export default class HcSPackagFeeSettingsPage extends KeptListPage<
  HcsPackFeeTemplate,
  SettingsRoutes['HcSPackagFeeSettingsPage'],
  {isWarning: boolean}
> {
  state = {isWarning: false};
  protected title = '打包费设置';
  protected emptyText = '暂无收费模板设置哦';
  protected addText = '创建打包费';

  componentDidMount() {
    // The opener is told when this page ends, after all changes made on it.
    this.atEnd(() => this.call('callback'));
  }
  protected load = (page: number, size: number) => ask('hc_supplier_api_getPackFeeList', {page, size});
  protected idOf = ({pack_fee_id}: HcsPackFeeTemplate) => pack_fee_id;
  /**
   * Sees the answer itself besides its rows, because the switch lies beside the list and not in a
   * row. It decides anew for each answer, so the warning goes once a fee exists.
   */
  protected answered(rows: readonly HcsPackFeeTemplate[], loaded: boolean, answer: unknown) {
    // The platform may let a shop sell without cartons.
    const isFreed = isOn(recordIn(answer as {pack_fee_switch?: number}).pack_fee_switch);
    // All three must hold: an answer has loaded, it has no rows, and the switch is not on. While
    // nothing has loaded, an empty list gives no warning.
    this.setState({isWarning: loaded && !rows.length && !isFreed});
  }

  /**
   * For an existing fee both pack_fee_id and pack_fee_ids go along, as the edit page sends both
   * back when it updates. Without a fee neither key is set, and that page creates one.
   */
  protected add = (fee?: HcsPackFeeTemplate) =>
    PushToPage('HcSPackagFeeEditPage', {
      ...(fee && {pack_fee_id: fee.pack_fee_id, pack_fee_ids: fee.pack_fee_ids}),
      callback: () => void this.reload(),
    });

  protected drawRow = (fee: HcsPackFeeTemplate) => {
    const {pack_fee_id = '', cost_fee, min_weight, max_weight, area_names} = fee;
    // Used as the heading and in the button labels, which would otherwise read the same on every
    // row.
    const size = sizeText(fee);
    const remove = () =>
      this.remove('确认删除该打包费吗？', {path: 'hc_supplier_api_delPackFee', params: {pack_fee_id}});
    return (
      <View style={keptCard}>
        <View style={[s.flexRow, s.aCenter, s.between]}>
          <Text style={[s.fs_15, s.fw_m, s.c_3]}>{size}</Text>
          <Text style={[s.fs_16, s.fw_b, s.c_t]}>¥{changeTwoDecimal_f(cost_fee)}</Text>
        </View>
        <Text style={[s.fs_13, s.c_6]}>
          可装{min_weight}-{max_weight}公斤
        </Text>
        <Text numberOfLines={2} style={[s.fs_13, s.c_9, {lineHeight: 19}]}>
          适用城市：{area_names}
        </Text>
        <View style={[s.flexRow, s.flexWrap, s.jEnd, s.gap_8]}>
          <RowButton text="删除" label={`删除${size}`} muted onPress={remove} />
          <RowButton text="修改" label={`修改${size}`} onPress={() => this.add(fee)} />
        </View>
      </View>
    );
  };
  /**
   * Gives false when there is nothing to warn about, which React draws as nothing.
   */
  protected above() {
    return (
      this.state.isWarning && <Text style={[s.fs_13, s.ta_c, styles.warning]}>未进行打包费设置，用户将无法下单!</Text>
    );
  }
}

const styles = StyleSheet.create({
  warning: {color: '#E0393C', backgroundColor: '#FFF0F0', lineHeight: 34},
});
