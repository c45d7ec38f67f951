/*
 * Answers the requests with which a member reads and changes how messages reach them, and besides
 * those the chat login and the coupon detail. The settings handlers share the one record that
 * `settingsOf` keeps per member and change it in place, so the next reading, the quiet hours and
 * the automatic reply follow at once. Switches arrive as text, where '1' alone means on.
 */
import {done, type HandlersOf, need} from '../answers';
import {findCoupon} from '../mall/coupons';
import {yuan} from '../money/account';
import {notify} from '../notices/notify';
import {dateText, flag} from '../world';
import {pushGroups, settingsOf} from './settings';

/**
 * `isBetween` compares times as text, so the hour needs its leading zero: '9:30' would sort after
 * '10:00'.
 */
const TIME = /^([01]\d|2[0-3]):[0-5]\d$/;
const flags = ['is_disturb', 'is_weixin', 'is_auto_send_nk'] as const;
const times = ['start_time', 'end_time'] as const;

/** When and how a member is told things, and what chats answer by themselves. */
export const messagesHandlers: HandlersOf = {
  push_setting_info_im({me}) {
    const settings = settingsOf(me.member_id);
    return done({
      is_disturb: flag(settings.is_disturb),
      start_time: settings.start_time,
      end_time: settings.end_time,
      is_follow_weixin: flag(me.follows_account),
      is_weixin: flag(settings.is_weixin),
      is_auth_reply: flag(settings.auto_reply.is_enabled),
      is_auto_send_nk: flag(settings.is_auto_send_nk),
    });
  },
  push_setting_save_wurao({me, params, text}) {
    const settings = settingsOf(me.member_id);
    for (const name of times)
      if (name in params) {
        need(TIME.test(text(name)), '时间格式不正确');
        settings[name] = text(name);
      }
    // A flag that is not sent keeps its value; one sent with anything but '1' goes off.
    for (const name of flags) if (name in params) settings[name] = text(name) === '1';
    return done(undefined, '设置成功');
  },
  push_setting_info({me}) {
    const {push_off = []} = settingsOf(me.member_id);
    return done({
      config: pushGroups.map(({group_title, list}) => ({
        group_title,
        list: list.map(item => ({...item, value: flag(!push_off.includes(item.field))})),
      })),
    });
  },
  push_setting_save({me, text}) {
    const settings = settingsOf(me.member_id);
    const field = text('field');
    need(
      pushGroups.some(({list}) => list.some(item => item.field === field)),
      '参数错误',
    );
    // Taking the field out before adding it again keeps it from standing there twice when it is
    // switched off twice.
    const others = (settings.push_off ?? []).filter(name => name !== field);
    settings.push_off = text('value') === '1' ? others : [...others, field];
    return done(undefined, '设置成功');
  },
  push_setting_test({me}) {
    notify(me.member_id, '测试消息', '收到这条消息，说明您的手机可以正常接收推送。');
    return done(undefined, '提交成功');
  },
  auto_reply_index({me}) {
    const {auto_reply} = settingsOf(me.member_id);
    return done({auto_reply: {...auto_reply, is_enabled: flag(auto_reply.is_enabled)}});
  },
  auto_reply_set_auto_reply({me, text}) {
    const {auto_reply} = settingsOf(me.member_id);
    const is_enabled = text('is_enabled') === '1';
    // Switching off skips the checks and leaves the stored times and text as they are. Equal times
    // pass and mean all day.
    if (is_enabled) {
      const next = {start_time: text('start_date'), end_time: text('end_date'), reply_message: text('reply_message')};
      need(TIME.test(next.start_time), '请选择开始时间');
      need(TIME.test(next.end_time), '请选择结束时间');
      need(next.reply_message, '请输入自动回复内容');
      // Stored after all three checks, so a refused form leaves the former answer whole.
      Object.assign(auto_reply, next);
    }
    auto_reply.is_enabled = is_enabled;
    return done(undefined, '设置成功');
  },

  /** The login of the micro-store's chat. */
  index_new_get_nk_im_sig: ({me}) => done({im_user_id: `nk_${me.member_id}`, im_sign: `sig-${me.member_id}`}),
  /** The coupon that a notice brings. */
  hc_Coupon_getImCouponDetail({text}) {
    const coupon = findCoupon(text('coupon_id'));
    need(coupon?.is_on, '优惠券已失效');
    const {coupon_id, face_value, threshold, days, from, until} = coupon;
    // Either a number of days or fixed dates go out. `until` itself no longer counts: an end at
    // midnight on 8 May shows 7 May.
    return done({
      coupon_id,
      type: '1',
      face_value: yuan(face_value),
      threshold: yuan(threshold),
      ...(days
        ? {effective_time_type: 2, effective_days: days}
        : {
            effective_time_type: 1,
            effective_time_start: dateText(from, 10),
            effective_time_end: dateText(until - 1, 10),
          }),
    });
  },
};
