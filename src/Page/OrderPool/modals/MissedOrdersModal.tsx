/*
 * Tells a shop why it missed an order and offers the step that would help: completing its papers,
 * paying the deposit or opening priority grabbing. `_show` has `kindFor` sort the order into one
 * of these kinds, and that kind in state then decides title, step icons, message and button text.
 * Both lower buttons go through `choose`, which closes the modal and then hands the owner a code
 * with the order. Moving on to the chosen step is left to the owner.
 */
import {BadgeCheck, Banknote, Store, UserRoundCheck, X} from 'lucide-react-native';
import {createRef, type ReactNode} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {AppLoginInfo} from '../../../globals';
import {imageUrl} from '../../../host/images';
import type {LoginInfo} from '../../../model/login';
import {AuthType, hasDone, openSteps} from '../../../model/qualification';
import * as s from '../../../style';
import {isOn} from '../../../util';
import type {PoolOrder} from '../records';
import {isOpenOrder} from '../row/status';
import {TwoButtons} from './TwoButtons';

/** What the shop chose, and what the modal is about. */
export const MissedCode = {leave: '0', guide: '1', deposit: '2', priority: '3'} as const;
/**
 * Shares its name with the object above: as a type it is the union of the values '0' to '3'.
 */
export type MissedCode = (typeof MissedCode)[keyof typeof MissedCode];

interface Props {
  isFromHome?: boolean;
  /** '1': the screen was opened from a push notice. */
  isPushEnter?: string;
  callback?: (code: MissedCode, order: Partial<PoolOrder>) => void;
}
/**
 * `type` comes from `kindFor`, which does not return `leave`; that code is only an answer to the
 * owner.
 */
interface State {
  type: MissedCode;
  order: Partial<PoolOrder>;
}

/** Verified shops without a deposit are asked for it, complete ones that came too late are offered priority grabbing. */
function kindFor(order: PoolOrder): MissedCode {
  const steps = openSteps(order);
  // Without a list of steps nothing can be told about the shop, so it gets the general guidance.
  if (!steps) return MissedCode.guide;
  const [next] = steps;
  // Only the first open step counts. With the licence open before the deposit the result is
  // `guide`, as the deposit is not asked for while something else comes first.
  if (next && next !== AuthType.Honest) return MissedCode.guide;
  // Here `next` is either the deposit or undefined. A shop with no step open is still asked for
  // the deposit if it counts as a new user.
  if (next || isOn(order.is_new_user)) return MissedCode.deposit;
  // No step is open and the shop is not new. If the order is still open the shop did not come too
  // late, so it is not told that the order is gone.
  return isOpenOrder(order) ? MissedCode.guide : MissedCode.priority;
}
const shopStepIcons = [
  {title: '完善店铺', Icon: Store, type: AuthType.Store},
  {title: '实名认证', Icon: UserRoundCheck, type: AuthType.IDCard},
  {title: '营业执照', Icon: BadgeCheck, type: AuthType.License},
  {title: '缴纳保证金', Icon: Banknote, type: AuthType.Honest},
];
/**
 * The keys are the values of `MissedCode`, so type '2' finds '去缴纳'. The entry for 0 only completes
 * the set, as the modal does not open with that type.
 */
const okTexts = {0: '', 1: '去完善', 2: '去缴纳', 3: '去开通'};

/** Shows a shop that is new to receiving, or that came too late, what it misses and the way to change that. */
export class MissedOrdersModal extends Living<Props, State> {
  state: State = {type: MissedCode.guide, order: {}};
  private frame = createRef<ModalCard>();

  _show = (order: PoolOrder, _loginInfo: LoginInfo | null = AppLoginInfo) => {
    // The kind is worked out once for each opening, so texts and buttons keep to the same one
    // while the modal is up.
    this.setState({order, type: kindFor(order)});
    this.frame.current?.show();
  };
  _hide = () => this.frame.current?.hide();
  /**
   * The owner is called only after the closing, with the order still in state. The cross in the
   * corner uses `_hide` instead and reports nothing, while '再想想' reports '0'.
   */
  private choose = (code: MissedCode) => this.frame.current?.hide(() => this.props.callback?.(code, this.state.order));

  private message(): ReactNode {
    const {type, order} = this.state;
    // A missing or unreadable number becomes 0: `Number(undefined)` is NaN, and `|| 0` catches it.
    const count = Number(order.push_nums) || 0;
    const missed = (
      <Text style={styles.text}>
        今日已错失<Text style={styles.count}>{count}</Text> 笔订单
      </Text>
    );
    if (type === MissedCode.priority)
      return <Text style={styles.text}>订单已被抢走，立即开通优先抢单，有订单，早知道，优先接，赚得多！</Text>;
    if (type === MissedCode.deposit) {
      // A shop that came from a push notice sees its count of missed orders. With a count of 0 it
      // gets the deposit text like the others, so that no "0 missed" is shown.
      if (this.props.isPushEnter === '1' && count > 0) return missed;
      return (
        <>
          <Text style={styles.text}>
            为了让鲜花经销商放心指派大量订单给您，同时保障交易双方利益，您需要缴纳保证金，最低{order.min_bond || '99'}
            元。
          </Text>
          <Text style={[s.fs_12, s.c_t]}>保证金仅作为平台的担保交易资金，可随时提取。</Text>
        </>
      );
    }
    // Only `guide` gets this far. A message that comes with the order goes before the count, but
    // needs both the flag and a text.
    if (isOn(order.year_money_status) && order.year_money_msg)
      return <Text style={styles.text}>{order.year_money_msg}</Text>;
    // With `push_nums` '7' the text names 7 orders; with 0 or nothing it speaks of several without
    // a number.
    return count > 0 ? missed : <Text style={styles.text}>今日已错失多笔订单</Text>;
  }

  render() {
    const {type, order} = this.state;
    const taker = order.accept_order_store;
    // Worked out from the order on each render; the icons are left out for `priority`, where no
    // step is open.
    const steps = shopStepIcons.map(step => ({...step, isDone: hasDone(order, step.type)}));
    return (
      <ModalCard ref={this.frame}>
        <View style={styles.head}>
          <Image source={{uri: imageUrl('waitReceive_honest_header.png')}} resizeMode="cover" style={styles.picture} />
          <Text accessibilityRole="header" style={styles.title}>
            {type === MissedCode.priority ? '您来晚了一步' : '差一点就能接单了'}
          </Text>
          <Touch label="关闭" onPress={this._hide} style={styles.close}>
            <X size={20} color={s.colorW} />
          </Touch>
        </View>
        <View style={[s.gap_12, {padding: 20}]}>
          {type !== MissedCode.priority && (
            <View style={[s.flexRow, s.between]}>
              {steps.map(({title, Icon, isDone}) => (
                <View
                  key={title}
                  style={[s.aCenter, s.gap_4, s.flex1]}
                  accessible
                  accessibilityLabel={`${title}${isDone ? '已完成' : '未完成'}`}
                >
                  <View style={[s.center, styles.step, isDone && {backgroundColor: '#E9F7EF'}]}>
                    <Icon size={20} color={isDone ? '#29A770' : s.colorTheme} />
                  </View>
                  <Text style={[s.fs_12, s.c_6]}>{title}</Text>
                </View>
              ))}
            </View>
          )}
          {this.message()}
          {!!taker?.store_id && (
            <View style={[s.flexRow, s.aCenter, s.gap_12, s.border_b, {paddingBottom: 12}]}>
              <PlaceholderImage url={taker.store_label} style={styles.shop} />
              <View style={[s.flex1, s.gap_4]}>
                <Text style={[s.fs_15, s.fw_m, s.c_3]} numberOfLines={1}>
                  {taker.store_name}
                </Text>
                <Text style={[s.fs_13, s.c_6]}>抢走了这笔订单</Text>
              </View>
            </View>
          )}
          <TwoButtons
            cancel="再想想"
            ok={okTexts[type]}
            onCancel={() => this.choose(MissedCode.leave)}
            onOk={() => this.choose(type)}
          />
        </View>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  head: {height: 74, justifyContent: 'center'},
  picture: {position: 'absolute', left: 0, right: 0, top: 0, bottom: 0},
  title: {color: s.colorW, ...s.fw_b, fontSize: 19, paddingHorizontal: 20},
  close: {...s.center, position: 'absolute', right: 4, top: 4, width: 40, height: 40},
  step: {width: 44, height: 44, borderRadius: 22, backgroundColor: '#FFECEC'},
  text: {...s.c_3, ...s.fs_15, lineHeight: 24},
  count: {...s.c_t, ...s.fw_b, fontSize: 24},
  shop: {width: 60, height: 60, borderRadius: 5},
});
