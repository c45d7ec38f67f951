/*
 * A bottom sheet that lists the supplier's carton sizes and returns the one tapped. If
 * isShowCustomSize is set, a size can also be typed in: add checks it, saves it on the server and
 * then chooses it like a listed one. Both ways end in choose, which hides the sheet and passes the
 * carton to the callback.
 */
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {Acting} from '../../../../Component/Acting';
import {Button} from '../../../../Component/Button';
import {checks} from '../../../../Component/forms';
import {LoadStateView} from '../../../../Component/LoadStateView';
import {SheetModal} from '../../../../Component/SheetModal';
import {Touch} from '../../../../Component/Touch';
import {among, shows} from '../../../../services/proof';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import {CartonSides, sideRules} from '../packing/CartonSides';
import {sizeText} from '../packing/sizes';
import type {HcsCartonSize} from '../records';

interface Props {
  callback: (carton: HcsCartonSize) => void;
  /** A size that is not among the kept ones can be entered, and is kept. */
  isShowCustomSize?: boolean;
}
/** One of the supplier's carton sizes. */
export class HcSCartonPickerModal extends Acting<
  Props,
  {cartons: HcsCartonSize[]; own: HcsCartonSize; isLoading: boolean}
> {
  state = {cartons: [] as HcsCartonSize[], own: {} as HcsCartonSize, isLoading: false};
  private sheet = createRef<SheetModal>();

  /**
   * Clears the typed size and reads the list anew on every opening, so a carton saved since the
   * last time can appear. The old rows stay visible while the request runs.
   */
  _show = (): void => {
    this.setState({own: {}});
    this.sheet.current?.show();
    void this.load();
  };
  private load = async () => {
    this.setState({isLoading: true});
    const {ok, data} = await this.latest('cartons', ask('hcs_basics_getCartonList'));
    // When the request fails, the cartons from before are kept, so a failed refresh does not empty
    // a list that can still be used.
    this.setState(({cartons}) => ({isLoading: false, cartons: ok ? recordsIn(data?.list) : cartons}));
  };
  private choose = (carton: HcsCartonSize) => this.sheet.current?.hide(() => this.props.callback(carton));

  /**
   * Works on own as it was at the tap. The size sent, the one looked for in the list and the one
   * finally chosen are thus the same, even if the boxes change while the write runs.
   */
  private add = () => {
    const {own} = this.state;
    if (!checks(sideRules(own))) return;
    // Second source for the id of the new carton. The comparison with the list fills it in when it
    // meets a carton of the same size, and done uses it if the answer itself brings no carton_id.
    let kept: HcsCartonSize | undefined;
    // A saved carton is recognised in the list by its size text, as the typed one has no id yet to
    // compare. For the same reason, two cartons with equal sizeText count as the same here.
    void this.write({
      path: 'hcs_basics_saveCarton',
      about: `纸箱${sizeText(own)}`,
      params: own,
      fails: '操作失败',
      made: shows('hcs_basics_getCartonList', {}, ({list}) =>
        among(
          list,
          carton => sizeText(carton) === sizeText(own),
          carton => {
            // Keeps the first match: further cartons of the same size, or another run of the
            // comparison, do not replace it.
            kept ??= carton;
          },
        ),
      ),
      // When the result comes late, another carton may be chosen already: then only the list is read again.
      done: ({data, late}) =>
        late ? void this.load() : this.choose({...own, carton_id: data?.carton_id ?? kept?.carton_id}),
    });
  };

  render() {
    // The side inputs report just the part that changed, and it is merged into own, so that typing
    // one side does not drop the others.
    const {cartons, own, isLoading} = this.state;
    return (
      <SheetModal ref={this.sheet} title="请选择纸箱尺寸">
        <ScrollView style={{maxHeight: 300}}>
          {cartons.map(carton => (
            <Touch key={carton.carton_id} onPress={() => this.choose(carton)} style={styles.row}>
              <Text style={[s.fs_15, s.c_3]}>{sizeText(carton)}</Text>
              <Text style={[s.fs_12, s.c_9]}>可装{carton.weight || '0'}kg</Text>
            </Touch>
          ))}
          {!cartons.length && (
            <LoadStateView isLoading={isLoading} hideImage hideBtn promptText="暂无纸箱尺寸" style={{height: 100}} />
          )}
        </ScrollView>
        {this.props.isShowCustomSize && (
          <View style={styles.own}>
            <Text style={[s.fs_14, s.fw_m, s.c_3]}>自定义尺寸</Text>
            <CartonSides carton={own} onChange={part => this.setState({own: {...own, ...part}})} />
            <Button text="使用该尺寸" look="line" onPress={this.add} />
          </View>
        )}
      </SheetModal>
    );
  }
}

const styles = StyleSheet.create({
  row: {...s.flexRow, ...s.aCenter, ...s.between, ...s.border_b, minHeight: 52, paddingHorizontal: 16},
  own: {gap: 12, padding: 16},
});
