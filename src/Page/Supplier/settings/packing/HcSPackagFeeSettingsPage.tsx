import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {NavBar} from '../../../../Component/NavBar';
import Page from '../../../../Component/Page';
import {PagedList} from '../../../../Component/PagedList';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {isOn, recordIn} from '../../../../util';
import {RowButton} from '../../goods/spec/RowButton';
import type {HcsPackFeeTemplate} from '../records';
import type {SettingsRoutes} from '../routes';
import {sizeText} from './sizes';

/** What buyers pay for the cartons that their goods are packed in. */
export default class HcSPackagFeeSettingsPage extends Page<
  SettingsRoutes['HcSPackagFeeSettingsPage'],
  {isWarning: boolean}
> {
  state = {isWarning: false};
  private list = createRef<PagedList<HcsPackFeeTemplate>>();
  private rows: readonly HcsPackFeeTemplate[] = [];

  componentDidMount() {
    this.atEnd(() => this.call('callback'));
  }
  private load = (page: number, size: number) => ask('hc_supplier_api_getPackFeeList', {page, size});
  private reload = () => this.list.current?.reload();

  private edit = (fee?: HcsPackFeeTemplate) =>
    PushToPage('HcSPackagFeeEditPage', {
      ...(fee && {pack_fee_id: fee.pack_fee_id, pack_fee_ids: fee.pack_fee_ids}),
      callback: () => void this.reload(),
    });
  private remove = ({pack_fee_id = ''}: HcsPackFeeTemplate) =>
    void this.write({
      path: 'hc_supplier_api_delPackFee',
      params: {pack_fee_id},
      question: '确认删除该打包费吗？',
      says: () => '已删除',
      fails: '删除失败',
      reload: this.reload,
      made: () => !this.rows.some(fee => fee.pack_fee_id === pack_fee_id),
    });

  private drawRow = (fee: HcsPackFeeTemplate) => (
    <View style={styles.card}>
      <View style={[s.flexRow, s.aCenter, s.between]}>
        <Text style={[s.fs_15, s.fw_m, s.c_3]}>{sizeText(fee)}</Text>
        <Text style={[s.fs_16, s.fw_b, this.theme.c_t]}>¥{fee.cost_fee}</Text>
      </View>
      <Text style={[s.fs_13, s.c_6]}>
        可装{fee.min_weight}-{fee.max_weight}公斤
      </Text>
      <Text numberOfLines={2} style={[s.fs_13, s.c_9, {lineHeight: 19}]}>
        适用城市：{fee.area_names}
      </Text>
      <View style={[s.flexRow, s.jEnd, s.gap_8]}>
        <RowButton text="删除" label={`删除${sizeText(fee)}`} muted onPress={() => this.remove(fee)} />
        <RowButton text="修改" label={`修改${sizeText(fee)}`} onPress={() => this.edit(fee)} />
      </View>
    </View>
  );

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="打包费设置" />
        {this.state.isWarning && (
          <Text style={[s.fs_13, s.ta_c, styles.warning]}>未进行打包费设置，用户将无法下单!</Text>
        )}
        <PagedList
          ref={this.list}
          load={this.load}
          keyOf={({pack_fee_id}) => pack_fee_id}
          renderRow={this.drawRow}
          onAnswer={({rows, loaded, first}) => {
            this.rows = rows;
            // The platform may let a shop sell without cartons.
            const isFreed = isOn(recordIn(first as {pack_fee_switch?: number}).pack_fee_switch);
            this.setState({isWarning: loaded && !rows.length && !isFreed});
          }}
          emptyText="暂无收费模板设置哦"
          noMoreTitle="我是有底线的~"
        />
        <BottomActionBar data={[{name: '创建打包费', callback: () => this.edit()}]} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  card: {...s.bgc_w, ...s.radius, marginHorizontal: 12, marginTop: 12, padding: 12, gap: 6},
  warning: {color: '#E0393C', backgroundColor: '#FFF0F0', lineHeight: 34},
});
