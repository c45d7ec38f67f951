/*
 * Lets a shop add or edit one quote validity, given in hours and minutes. The owner opens the
 * sheet through `_show`, which copies the preset into state; the inputs and the default choice
 * then change only that state, until `save` checks it, writes it and closes the sheet. The id sets
 * the mode: empty means a new preset, filled an edit. `hadData` serves only to find duplicates,
 * and `callback` goes along with the write as its `reload`.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {Choice} from '../../../Component/Choice';
import {SheetModal} from '../../../Component/SheetModal';
import {TextInput} from '../../../Component/TextInput';
import {toast} from '../../../host/toast';
import * as s from '../../../style';
import {isOn, NUMBER_RULE} from '../../../util';
import type {QuoteValidityPreset} from '../validity';

interface Props {
  /** The presets that the shop has. */
  hadData: QuoteValidityPreset[];
  /** Reads the presets again. */
  callback: () => unknown;
}
/**
 * The inputs need strings at all times, so no field is optional here. The default mark is a
 * boolean while the sheet is open and becomes '1' or '0' again in `save`.
 */
type State = Required<Omit<QuoteValidityPreset, 'is_default'>> & {is_default: boolean};
const empty: State = {id: '', expire_hour: '', expire_minute: '', is_default: false};
/**
 * Validities are compared by their total: 2 hours and 30 minutes give 150. `Number('')` is 0, so a
 * blank field counts as nothing.
 */
const minutesOf = ({expire_hour, expire_minute}: QuoteValidityPreset) =>
  Number(expire_hour) * 60 + Number(expire_minute);

/** Adds or changes how long a quote can stay valid. */
export class AddPriceTimeoutModal extends Acting<Props, State> {
  state: State = empty;
  private sheet = createRef<SheetModal>();

  _show = (preset?: QuoteValidityPreset) => {
    // The order of the spreads matters. `setState` merges, so `empty` must first wipe what an
    // earlier preset left; the preset covers it, and `is_default` comes last to replace the raw
    // flag with a boolean.
    this.setState({...empty, ...preset, is_default: isOn(preset?.is_default)} as State);
    this.sheet.current?.show();
  };

  private save = async () => {
    const {id, expire_hour, expire_minute, is_default} = this.state;
    const wanted = {id, expire_hour: expire_hour || '0', expire_minute: expire_minute || '0'};
    // Blank fields have become '0' by now, so two blanks are refused here just like two typed
    // zeros.
    if (minutesOf(wanted) <= 0) return toast('请输入有效的报价时效');
    // Minutes are not carried over into hours: 1 hour 75 is refused, not turned into 2 hours 15.
    if (Number(expire_minute) > 59) return toast('分钟数不能超过59');
    // The preset's own id is left out, or an edit that changes only the default mark would collide
    // with itself.
    if (this.props.hadData.some(other => other.id !== id && minutesOf(other) === minutesOf(wanted)))
      return toast('该报价时效已存在');
    // With an outcome other than 'done' or 'silent' the sheet stays open and keeps what was typed,
    // ready for another try.
    const {outcome} = await this.write({
      path: 'my_price_save_addprice_timeout',
      params: {...wanted, is_default: is_default ? '1' : '0'},
      says: () => '保存成功',
      fails: '保存失败',
      reload: this.props.callback,
    });
    // Without an answer the page below shows what has become of it.
    if (outcome === 'done' || outcome === 'silent') this.sheet.current?.hide();
  };

  render() {
    const {id, is_default} = this.state;
    const field = (name: 'expire_hour' | 'expire_minute', unit: string) => (
      <>
        <TextInput
          value={this.state[name]}
          onChangeText={text => this.setState(state => ({...state, [name]: NUMBER_RULE(text)}))}
          keyboardType="number-pad"
          maxLength={3}
          placeholder="0"
          accessibilityLabel={unit}
          style={[s.fs_16, s.fw_m, s.c_3, styles.field]}
        />
        <Text style={[s.fs_14, s.c_6]}>{unit}</Text>
      </>
    );
    return (
      <SheetModal ref={this.sheet} title={id ? '编辑报价时效' : '添加报价时效'}>
        <View style={[s.ph_16, s.gap_12]}>
          <View style={[s.flexRow, s.flexWrap, s.aCenter, s.jCenter, s.gap_8]}>
            {field('expire_hour', '小时')}
            {field('expire_minute', '分钟')}
          </View>
          <Choice
            text="设为默认"
            on={is_default}
            onPress={() => this.setState({is_default: !is_default})}
            style={s.jCenter}
          />
          <Button text="保存" onPress={this.save} />
        </View>
      </SheetModal>
    );
  }
}

const styles = StyleSheet.create({
  field: {width: 84, height: 44, borderRadius: 10, backgroundColor: s.colorBg, textAlign: 'center', padding: 0},
});
