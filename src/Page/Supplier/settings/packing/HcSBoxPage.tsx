/*
 * Lists the carton sizes of a supplier and opens one sheet for adding and changing them. The page
 * supplies the request, the row and the texts, and KeptListPage runs the list around them. A save
 * in the sheet or a confirmed removal goes back to the server rather than editing rows here.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import * as s from '../../../../style';
import {RowButton} from '../../goods/spec/RowButton';
import {KeptListPage, keptCard} from '../KeptListPage';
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
  /**
   * A reserved word can be a prop name but not a variable, hence the renaming to remove.
   */
  delete: () => void;
}) => {
  const {lengths = 0, widths = 0, heights = 0, weight} = data;
  // The defaults above only cover undefined; || also turns null and empty text into 0. Sides 60,
  // 40 and '' read 60cm*40cm*0cm. The button labels repeat this text to tell the rows apart.
  const size = `${lengths || 0}cm*${widths || 0}cm*${heights || 0}cm`;
  return (
    <View style={keptCard}>
      <Text style={[s.fs_12, s.c_9]}>纸箱尺寸</Text>
      <Text style={[s.fs_15, s.fw_m, s.c_3]}>{size}</Text>
      <Text style={[s.fs_12, s.c_9]}>可装重量</Text>
      <Text style={[s.fs_15, s.c_3]}>{weight || '0.00'}kg</Text>
      <View style={[s.flexRow, s.flexWrap, s.jEnd, s.gap_8, s.br_t, {paddingTop: 10}]}>
        <RowButton text="修改" label={`修改${size}`} onPress={toEdit} />
        <RowButton text="删除" label={`删除${size}`} muted onPress={remove} />
      </View>
    </View>
  );
};

/** The carton sizes of a wholesaler, to choose from when packing and shipping. */
export default class HcSBoxPage extends KeptListPage<HcsCartonSize> {
  protected title = '纸箱尺寸配置';
  protected emptyText = '暂无纸箱尺寸';
  protected addText = '新增纸箱尺寸';
  protected isWhole = true;
  private sheet = createRef<BoxSheet>();

  /**
   * Takes no page or size, so the answer is the full list, in line with isWhole.
   */
  protected load = () => ask('hcs_basics_getCartonList');
  protected idOf = ({carton_id}: HcsCartonSize) => carton_id;
  /**
   * Without a carton the sheet falls back to an empty one and adds; with a row's carton it edits
   * that one.
   */
  protected add = (carton?: HcsCartonSize) => this.sheet.current?._show(carton);

  protected drawRow = (carton: HcsCartonSize) => {
    const {carton_id = ''} = carton;
    const remove = () => this.remove('确认删除该纸箱尺寸吗？', {path: 'hcs_basics_delCarton', params: {carton_id}});
    return <HcSBoxSizeRow data={carton} toEdit={() => this.add(carton)} delete={remove} />;
  };
  protected sheets() {
    return <BoxSheet ref={this.sheet} callback={() => void this.reload()} />;
  }
}
