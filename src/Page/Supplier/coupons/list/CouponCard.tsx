/*
 * Draws one coupon as a card with two modes, decided by whether `onTick` is given. Without it a
 * tap opens the details, and a row of buttons offers what the coupon's state allows. With it the
 * card is a checkbox and has no buttons. The card keeps no state of its own: its buttons hand the
 * coupon to the actions it was given.
 */
import {StyleSheet, Text, View} from 'react-native';
import {RadioMark} from '../../../../Component/Choice';
import {Touch} from '../../../../Component/Touch';
import {Themed} from '../../../../Component/theme';
import * as s from '../../../../style';
import {isOn} from '../../../../util';
import {RowButton} from '../../goods/spec/RowButton';
import {couponTypes, type HcsCoupon, isIssued, isSpecified, validity} from '../records';

/** What the list does with its coupons. */
export interface CouponActions {
  /**
   * 'edit' comes from the button for changing, 'detail' from the details button or a tap on the
   * card.
   */
  open: (coupon: HcsCoupon, mark: 'detail' | 'edit') => void;
  /**
   * Gets the coupon with its old status, so the receiver has to work out the opposite. Offered for
   * coupons that are not sent to specified members.
   */
  turn: (coupon: HcsCoupon) => void;
  /**
   * Offered for a coupon to specified members until it is issued; after that the button for
   * changing is gone as well.
   */
  issue: (coupon: HcsCoupon) => void;
  /**
   * Depends on `is_control_delete` alone, whatever the send type.
   */
  remove: (coupon: HcsCoupon) => void;
}
interface Props {
  coupon: HcsCoupon;
  actions: CouponActions;
  /** A tap ticks it. */
  onTick?: () => void;
  isSelect?: boolean;
}

/** One coupon with what can be done with it now. */
export const CouponCard = ({coupon, actions, onTick, isSelect = false}: Props) => {
  // Counts may be missing or text, hence the default and the `Number` calls below. Without a
  // `send_number` the total reads 1, but the badge stays away.
  const {name, face_value, help_num = 0, send_number} = coupon;
  // Goes by `send_type` alone, unlike the form's function of the same name, which also looks at
  // `send_obj`.
  const isForSome = isSpecified(coupon);
  // The label adds the coupon's name, which tells equal buttons on different cards apart.
  const button = (text: string, onPress: () => void, muted = false) => (
    <RowButton text={text} label={`${text}${name}`} muted={muted} onPress={onPress} />
  );
  // The filter drops the false of a coupon without specified members and the undefined of an
  // unknown type, so the joined text has no stray gaps.
  const notes = [isForSome && '发放给指定用户', couponTypes[Number(coupon.type)]].filter(Boolean);
  return (
    <Touch
      card={!onTick}
      role={onTick ? 'checkbox' : undefined}
      selected={onTick && isSelect}
      quick={!!onTick}
      onPress={onTick ?? (() => actions.open(coupon, 'detail'))}
      style={styles.card}
    >
      {onTick && <RadioMark on={isSelect} />}
      <View style={[s.flex1, s.gap_8]}>
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          <View style={[s.flex1, s.flexRow, s.aCenter]}>
            <Text numberOfLines={1} style={[s.fs_15, s.fw_m, s.c_3, {flexShrink: 1}]}>
              {name}
            </Text>
            <Text style={[s.fs_12, s.c_6]}>
              （{coupon.has_draw_num || 0}/{send_number || 1}）
            </Text>
          </View>
          <Text style={[s.fs_17, s.fw_b, s.c_t]}>￥{face_value || '0.00'}</Text>
        </View>
        <View style={[s.flexRow, s.gap_8]}>
          <Text style={[s.flex1, s.fs_12, s.c_6, {lineHeight: 18}]}>
            {validity(coupon)}
            {isOn(coupon.is_help) && Number(help_num) > 0 && `  需助力人数${help_num}`}
          </Text>
          <Text style={[s.fs_12, s.c_9, {lineHeight: 18}]}>{notes.join('  ')}</Text>
        </View>
        {!onTick && (
          <View style={[s.flexRow, s.jEnd, s.flexWrap, styles.buttons]}>
            {isForSome && !isIssued(coupon) && (
              <View>
                <Themed as="usual">{button('立即发放', () => actions.issue(coupon))}</Themed>
                {Number(send_number) > 0 && (
                  <View style={styles.above}>
                    <Text numberOfLines={1} maxFontSizeMultiplier={s.BAR_GROWTH} style={styles.badge}>
                      {send_number}张待发放
                    </Text>
                  </View>
                )}
              </View>
            )}
            {!isForSome &&
              (isOn(coupon.status) ? (
                button('禁用', () => actions.turn(coupon))
              ) : (
                <Themed as="usual">{button('开启', () => actions.turn(coupon))}</Themed>
              ))}
            {!(isForSome && isIssued(coupon)) && button('修改', () => actions.open(coupon, 'edit'))}
            {button('查看详情', () => actions.open(coupon, 'detail'))}
            {isOn(coupon.is_control_delete) && button('删除', () => actions.remove(coupon), true)}
          </View>
        )}
      </View>
    </Touch>
  );
};

/**
 * `above` has its lower edge at the top of the button, and the margin of -5 pulls it down to
 * overlap by 5. Without `pointerEvents: 'none'` it would catch presses meant for what lies under
 * it.
 */
const styles = StyleSheet.create({
  card: {...s.card, ...s.flexRow, ...s.aCenter, gap: 12, marginHorizontal: 12, marginTop: 12},
  buttons: {gap: 10, marginTop: 4},
  // Wider than the button, for many of them; it grows away from the button's text.
  above: {
    position: 'absolute',
    bottom: '100%',
    left: -40,
    right: -4,
    marginBottom: -5,
    alignItems: 'flex-end',
    pointerEvents: 'none',
  },
  badge: {
    ...s.c_w,
    fontSize: 10,
    lineHeight: 14,
    paddingHorizontal: 4,
    borderRadius: 7,
    overflow: 'hidden',
    backgroundColor: '#EF2228',
  },
});
