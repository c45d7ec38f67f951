/*
 * Edits one carton size in a bottom sheet and saves it. The owner calls _show with a carton to
 * change or with nothing to add one; the presence of carton_id then decides the title and how the
 * save is sent. After a successful save the sheet hides and the owner's callback runs.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {Acting} from '../../../../Component/Acting';
import {Button} from '../../../../Component/Button';
import {checks, NumberBox} from '../../../../Component/forms';
import {SheetModal} from '../../../../Component/SheetModal';
import {added} from '../../../../services/proof';
import * as s from '../../../../style';
import type {HcsCartonSize} from '../records';
import {CartonSides, sideRules} from './CartonSides';
import {sizeText} from './sizes';

/** A carton size to add or to change. */
export class BoxSheet extends Acting<{callback: () => void}, {carton: HcsCartonSize}> {
  state = {carton: {} as HcsCartonSize};
  private sheet = createRef<SheetModal>();

  /**
   * Replaces the whole carton, so nothing typed for an earlier one is left over.
   */
  _show = (carton: HcsCartonSize = {}): void => {
    this.setState({carton});
    this.sheet.current?.show();
  };
  /**
   * Merges into the latest state through an updater, so edits that follow each other quickly don't
   * overwrite one another.
   */
  private change = (part: HcsCartonSize) => this.setState(({carton}) => ({carton: {...carton, ...part}}));

  private save = () => {
    const {carton} = this.state;
    // Sides come first, then the weight. Empty text counts as 0 and fails.
    const fine = checks([...sideRules(carton), [Number(carton.weight) > 0, '请输入可装重量']]);
    if (!fine) return;
    void this.write({
      path: 'hcs_basics_saveCarton',
      about: `纸箱${sizeText(carton)}`,
      ...(carton.carton_id
        ? {params: carton}
        : added(carton, {
            // A new carton has no id yet, so added gets the means to find it in the list: a row
            // with the same size text counts as it, whatever its weight.
            list: () => ask('hcs_basics_getCartonList'),
            rows: ({list}) => list,
            id: ({carton_id}) => carton_id,
            is: row => sizeText(row) === sizeText(carton),
          })),
      says: () => '保存成功',
      fails: '操作失败',
      done: () => this.sheet.current?.hide(this.props.callback),
    });
  };

  render() {
    const {carton} = this.state;
    return (
      <SheetModal ref={this.sheet} title={carton.carton_id ? '修改纸箱尺寸' : '新增纸箱尺寸'}>
        <View style={styles.content}>
          <Text style={[s.fs_14, s.c_3]}>纸箱尺寸</Text>
          <CartonSides carton={carton} onChange={this.change} />
          <Text style={[s.fs_14, s.c_3]}>可装重量</Text>
          <NumberBox
            placeholder="请输入可装重量"
            unit="kg"
            maxLength={6}
            value={carton.weight}
            onChange={weight => this.change({weight})}
          />
          <Button text="保存" onPress={this.save} style={s.mt_8} />
        </View>
      </SheetModal>
    );
  }
}

const styles = StyleSheet.create({content: {...s.ph_16, gap: 10}});
