import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {NavBar} from '../../../../Component/NavBar';
import Page from '../../../../Component/Page';
import {PagedList} from '../../../../Component/PagedList';
import * as s from '../../../../style';
import {RowButton} from '../../goods/spec/RowButton';
import type {HcsCartonSize} from '../records';
import {BoxSheet} from './BoxSheet';

/** One carton size and what it holds. */
export const HcSBoxSizeRow = ({
  data,
  toEdit,
  delete: remove,
}: {
  data: HcsCartonSize;
  toEdit: () => void;
  delete: () => void;
}) => {
  const {lengths = 0, widths = 0, heights = 0, weight} = data;
  const size = `${lengths || 0}cm*${widths || 0}cm*${heights || 0}cm`;
  return (
    <View style={styles.card}>
      <Text style={[s.fs_12, s.c_9]}>纸箱尺寸</Text>
      <Text style={[s.fs_15, s.fw_m, s.c_3]}>{size}</Text>
      <Text style={[s.fs_12, s.c_9]}>可装重量</Text>
      <Text style={[s.fs_15, s.c_3]}>{weight || '0.00'}kg</Text>
      <View style={[s.flexRow, s.jEnd, s.gap_8, s.br_t, {paddingTop: 10}]}>
        <RowButton text="修改" label={`修改${size}`} muted onPress={toEdit} />
        <RowButton text="删除" label={`删除${size}`} onPress={remove} />
      </View>
    </View>
  );
};

/** The carton sizes of a wholesaler, to choose from when packing and shipping. */
export default class HcSBoxPage extends Page {
  private list = createRef<PagedList<HcsCartonSize>>();
  private sheet = createRef<BoxSheet>();
  private rows: readonly HcsCartonSize[] = [];

  private load = () => ask('hcs_basics_getCartonList');
  private reload = () => this.list.current?.reload();

  private remove = ({carton_id = ''}: HcsCartonSize) =>
    void this.write({
      path: 'hcs_basics_delCarton',
      params: {carton_id},
      question: '确认删除该纸箱尺寸吗？',
      says: () => '已删除',
      fails: '删除失败',
      reload: this.reload,
      made: () => !this.rows.some(carton => carton.carton_id === carton_id),
    });
  private drawRow = (carton: HcsCartonSize) => (
    <HcSBoxSizeRow data={carton} toEdit={() => this.sheet.current?._show(carton)} delete={() => this.remove(carton)} />
  );

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="纸箱尺寸配置" />
        <PagedList
          ref={this.list}
          load={this.load}
          endsWith={() => true}
          keyOf={({carton_id}) => carton_id}
          renderRow={this.drawRow}
          onAnswer={({rows}) => {
            this.rows = rows;
          }}
          emptyText="暂无纸箱尺寸"
          noMoreTitle="我是有底线的~"
        />
        <BottomActionBar data={[{name: '新增纸箱尺寸', callback: () => this.sheet.current?._show()}]} />
        <BoxSheet ref={this.sheet} callback={() => void this.reload()} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  card: {...s.bgc_w, ...s.radius, marginHorizontal: 12, marginTop: 12, padding: 12, gap: 6},
});
