/*
 * Asks a shop for its own price on an order and for how long that price holds, then hands both
 * back as strings. `show` resets the form and keeps the caller's `ok`; the fields write into the
 * state, and `confirm` checks that state and passes `ok` to `hide` as what follows the closing.
 * The number `index` decides where the time comes from: 0 and up points into `data`, -1 means the
 * hours and minutes typed here. The sheet reports its closing through `closed`, which updates
 * `isShown` and the parent.
 */
import {Settings} from 'lucide-react-native';
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Choice} from '../../../Component/Choice';
import {Living} from '../../../Component/Living';
import {MoneyInput} from '../../../Component/MoneyInput';
import {SheetModal} from '../../../Component/SheetModal';
import {TextInput} from '../../../Component/TextInput';
import {Touch} from '../../../Component/Touch';
import {WaitToDo} from '../../../host/toast';
import {OrderType} from '../../../model/order';
import {PushToPage} from '../../../navigation';
import type {AddPriceAllowance} from '../../../services/member';
import * as s from '../../../style';
import {cents, isNUMBER, isOn, moneyText, NUMBER_RULE} from '../../../util';
import {DefaultTag} from '../marks';
import {type QuoteValidityPreset, validityText} from '../validity';

/**
 * The price goes out as it was typed. Hours and minutes come either from a preset, where an empty
 * part becomes '0', or from the two fields, where a part left blank stays ''.
 */
export interface QuoteValues {
  price: string;
  hours: string;
  min: string;
}
interface Props {
  stateCallback?: (visible: boolean) => void;
}
interface State {
  ok: (values: QuoteValues) => void;
  price: string;
  originPrice: string;
  type: string;
  desc: string;
  /** Quotes left today; -1 when unknown. */
  can_add_price_num: number;
  /** The share that the platform keeps. */
  deductionProportion: number;
  data: QuoteValidityPreset[];
  /** The chosen preset; -1 for hours and minutes typed here. */
  index: number;
  hours: string;
  min: string;
}
/**
 * Used for the first state and again by `show`, so a reopened sheet carries over no price or time
 * from the last order and starts on the first preset.
 */
const opened = {price: '', index: 0, hours: '', min: ''};

/** Where a shop names its own price for an order, and how long it stands by it. */
export class RiseInPriceModal extends Living<Props, State> {
  state: State = {
    ...opened,
    ok: () => {},
    originPrice: '',
    type: '',
    desc: '',
    can_add_price_num: -1,
    deductionProportion: 0,
    data: [],
  };
  private sheet = createRef<SheetModal>();
  isShown = false;

  /**
   * The arguments replace what the last order left behind, the `ok` callback included, so one
   * mounted sheet can serve many orders. A count that is missing, zero or not numeric becomes -1,
   * and the line about quotes left appears only above 0. The deduction comes in as a percentage
   * and is kept as a fraction: 5 becomes 0.05, and a missing one becomes 0, which hides the share
   * line.
   */
  show = (
    originPrice: string,
    type: string,
    desc: string,
    allowance: Partial<AddPriceAllowance>,
    data: QuoteValidityPreset[],
    ok: State['ok'],
  ) => {
    this.setState({
      ...opened,
      data,
      ok,
      originPrice,
      type,
      desc,
      can_add_price_num: Number(allowance.can_add_price_num) || -1,
      deductionProportion: (Number(allowance.deduction_proportion) || 0) * 0.01,
    });
    // A plain field and not state: nothing drawn here depends on it, and whoever holds the ref can
    // read it at once.
    this.isShown = true;
    this.sheet.current?.show();
    this.props.stateCallback?.(true);
  };
  hide = (then?: () => void) => this.sheet.current?.hide(then);
  selectTime = (index: number) => this.setState({index});

  /**
   * Runs on the sheet's own report that it closed, not from `hide`, so a closing that did not
   * start in this class still resets `isShown` and tells the parent.
   */
  private closed = () => {
    this.isShown = false;
    this.props.stateCallback?.(false);
  };

  /**
   * The checks run from the simplest to the most specific and stop at the first failure, so the
   * shop sees one message at a time and the sheet stays open with its input kept.
   */
  confirm = () => {
    const {ok, price, originPrice, type, index, hours, min, data} = this.state;
    if (!price) return WaitToDo('请输入您的报价');
    // The format is tested before the amount, so the comparisons below work on a readable number.
    if (!isNUMBER(price) || cents(price) <= 0) return WaitToDo('请输入正确的报价');
    // An equal price is refused too: against an origin of 100, a quote of 100 fails and 101
    // passes. Both sides go through `cents`, which avoids comparing them as strings, where '99'
    // would rank above '100'.
    if (cents(price) <= cents(originPrice))
      return WaitToDo(type === OrderType.Price ? `报价金额必须高于${originPrice}元` : '报价金额必须大于经销商出价价格');
    // Applies to typed time alone. A blank field counts as 0, since Number('') is 0: '1' and ''
    // give 60 minutes and pass, while '0' and '' give 0 and are refused.
    if (index < 0 && Number(hours) * 60 + Number(min) <= 0) return WaitToDo('请输入有效的报价时效');
    // With `index` at -1 this lookup yields undefined, and that is what sends the typed hours and
    // minutes on instead of a preset's.
    const preset = data[index];
    const values = preset ? {hours: preset.expire_hour || '0', min: preset.expire_minute || '0'} : {hours, min};
    // The values were read from the state before hiding, so nothing that happens to the form while
    // it closes can change what `ok` receives.
    this.hide(() => ok({price, ...values}));
  };

  /**
   * The page is opened from the continuation of `hide`, so the sheet is told to close before the
   * navigation starts. The presets in `data` change only through the next `show`.
   */
  private toPresets = () => this.hide(() => PushToPage('RiseInPriceSetPage', {callback: () => {}}));

  render() {
    const {price, originPrice, desc, can_add_price_num, data, index, type} = this.state;
    return (
      <SheetModal ref={this.sheet} title="我要报价" onClosed={this.closed}>
        <ScrollView keyboardShouldPersistTaps="handled" bounces={false} style={s.ph_16}>
          <View style={[s.flexRow, s.between, s.aCenter]}>
            <Text style={[s.fs_14, s.c_6]}>
              {type === OrderType.Price ? '报价须高于' : '经销商出价'}：
              <Text style={[s.c_3, s.fw_m]}>¥{originPrice || '0.00'}</Text>
            </Text>
            {!!desc && <Text style={[s.fs_12, s.c_9]}>{desc}</Text>}
          </View>
          <View style={styles.price}>
            <MoneyInput
              value={price}
              onChangeText={text => this.setState({price: text})}
              placeholder="请输入您的报价"
              accessibilityLabel="报价金额"
              maxLength={8}
              textStyle={[s.fw_b, {fontSize: 22}]}
              autoFocus
            />
          </View>
          {this.renderShare()}
          <Text style={[s.fs_14, s.fw_m, s.c_3, s.mt_16]}>报价时效</Text>
          {data.map((preset, at) => (
            <View key={preset.id ?? at} style={[s.flexRow, s.aCenter, s.between]}>
              <Choice
                radio
                text={validityText(preset)}
                on={index === at}
                onPress={() => this.selectTime(at)}
                style={s.flex1}
              >
                {isOn(preset.is_default) && <DefaultTag />}
              </Choice>
              {at === 0 && (
                <Touch onPress={this.toPresets} style={[s.flexRow, s.aCenter, s.gap_4, styles.row]}>
                  <Settings size={14} color={s.colorLink} />
                  <Text style={[s.fs_13, {color: s.colorLink}]}>设置报价时效</Text>
                </Touch>
              )}
            </View>
          ))}
          {this.renderOwnTime()}
          <Button text="确认报价" onPress={this.confirm} style={s.mt_12} />
          {can_add_price_num > 0 && (
            <Text style={[s.fs_12, s.c_6, s.ta_c, s.mt_8]}>
              今日还可报价<Text style={s.c_t}>{can_add_price_num}</Text>单
            </Text>
          )}
        </ScrollView>
      </SheetModal>
    );
  }

  /**
   * Tells the shop what the platform keeps and, once a price above zero is typed, what remains.
   * With a price of 200 and a share of 0.05, 20000 cents lose 1000 and 19000 are left. Rounding
   * `kept` to whole cents keeps both parts adding up to the price. The percentage passes through
   * toFixed(2) and Number because 0.07 * 100 gives 7.000000000000001, which then prints as 7.
   */
  private renderShare() {
    const {price, deductionProportion: share} = this.state;
    if (!share) return null;
    const kept = Math.round(cents(price) * share);
    return (
      <Text style={[s.fs_12, s.c_6, s.mt_8]}>
        成交后平台扣除{Number((share * 100).toFixed(2))}%
        {cents(price) > 0 && (
          <>
            ，预计到手<Text style={[s.c_t, s.fw_m]}>¥{moneyText(cents(price) - kept)}</Text>
          </>
        )}
      </Text>
    );
  }

  /**
   * Draws the row for a time of the shop's own. It stands below the presets and forms one radio
   * group with them, as both read `index`.
   */
  private renderOwnTime() {
    const {index, hours, min} = this.state;
    // Builds one of the two inputs. Focusing it already selects the typed time, and a change sets
    // `index` to -1 in the same update as the text, so an edited time is also the chosen one.
    // `NUMBER_RULE` filters the text before it is stored.
    const field = (name: 'hours' | 'min', label: string) => (
      <TextInput
        value={this.state[name]}
        onFocus={() => this.selectTime(-1)}
        onChangeText={text => this.setState(state => ({...state, [name]: NUMBER_RULE(text), index: -1}))}
        keyboardType="number-pad"
        maxLength={3}
        accessibilityLabel={label}
        style={styles.time}
      />
    );
    // Choosing a preset later does not clear typed numbers. They stay in the fields, and the small
    // note at the end of the row says that they are not in use.
    return (
      <View style={[s.flexRow, s.aCenter, s.gap_8, styles.row]}>
        <Choice radio text="自定义" label="自定义时效" on={index < 0} onPress={() => this.selectTime(-1)} />
        <View style={s.ml_8}>{field('hours', '小时')}</View>
        <Text style={[s.fs_14, s.c_6]}>小时</Text>
        {field('min', '分钟')}
        <Text style={[s.fs_14, s.c_6]}>分钟</Text>
        {!!(hours || min) && index >= 0 && <Text style={[s.fs_12, s.c_9]}>未选用</Text>}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  price: {
    backgroundColor: '#FFF6F4',
    borderRadius: 10,
    paddingHorizontal: 12,
    marginTop: 10,
    height: 54,
    justifyContent: 'center',
  },
  row: {minHeight: 40},
  time: {
    width: 52,
    height: 34,
    borderRadius: 8,
    backgroundColor: '#F5F5F5',
    textAlign: 'center',
    fontSize: 15,
    color: '#333333',
    padding: 0,
  },
});
