/*
 * Answers what a member asks about its own record: the personal page, papers, balance and income,
 * identities and wholesaler status. The handlers mostly read; they take facts from `standing` and
 * `papers` and figures from the other subjects, worked out at each call, and shape them into the
 * fields of the answer. Only `member_set_identity_list` writes, and it does so on the member
 * record itself. The helper functions before the handlers feed `user_center`, the largest answer.
 */
import {balanceLimit} from '../../../src/model/limits';
import type {UserType} from '../../../src/model/userType';
import {done, type HandlersOf, need} from '../answers';
import {creditPoints} from '../credit/rules';
import {placeInCity} from '../growth/ranking';
import {advertsAt} from '../home/adverts';
import {yuan} from '../money/account';
import {dueDeposit} from '../money/deposit';
import {reviewCount} from '../orders/reviews';
import {pictureUrl} from '../pictures';
import {priorityDays} from '../promotion/priority';
import {isPartner} from '../promotion/programmes';
import {replySeconds} from '../shops/page';
import {onTimeRate} from '../shops/requests';
import {moneyFigures} from '../statistics/figures';
import {DAY, flag, now, startOfDay, world} from '../world';
import {vipLevel} from './growth';
import type {Certification, Member} from './records';
import {balanceOf, cardState, papers, standing} from './standing';

/** '1' for a week after the last of these was passed. */
const isNew = (papers: Certification[]) => {
  // The latest time decides: with papers dated 10 and 3 days ago the week still has 4 days to run.
  // One paper that is not passed is enough to end it.
  const last = Math.max(...papers.map(({time}) => time));
  return flag(papers.every(({state}) => state === 'passed') && last > now() - 7 * DAY);
};

/** What the member should see to first. */
function notice(me: Member) {
  const tell = (msg: string, iname: string, route: string) => ({
    is_show: '1',
    msg,
    button: {is_display: '1', iname, url: `zinquo://${route}`},
  });
  // Only one notice goes out, so the order is the priority: a closed shop comes before a failed
  // name check. State '2' of the card covers pictures that are missing as well as a refusal.
  if (standing(me).closed) return tell('您的接单功能已关闭，恢复信用分后即可继续接单。', '去查看', 'CreditPointsPage');
  if (cardState(me) === '2')
    return tell(`实名认证未通过：${me.real_name.remark || '资料不清晰'}，请重新提交。`, '去处理', 'NewAuthCard');
  return {is_show: '0', msg: '', button: ''};
}
/** Priority in the pool: days left in its last week, and days since it ended for a month. */
const priorityNews = ({member_id}: Member) => {
  // -30 stands in for a member without priority days, as it fails both tests below and leaves both
  // texts empty. 5 days left gives an expiring '5'; 0 gives an expired '1', since the day it ends
  // counts as the first; -29 gives '30'.
  const days = priorityDays(member_id) ?? -30;
  return {
    jst_expiring_day: days > 0 && days <= 7 ? String(days) : '',
    jst_expired_day: days <= 0 && days > -30 ? String(1 - days) : '',
  };
};

/** Numbers of which the platform wants to know whether they still get messages. */
function unverifiedPhones({mobile, phone_proven_at, spare_phones}: Member) {
  const spare = spare_phones
    .filter(({awaits_check}) => awaits_check)
    .map(phone => ({mobile: phone.mobile, is_master: '0'}));
  // The login number is asked about only along with a spare one, and only while no code to it was
  // ever confirmed. Seeded member 10010 therefore gets two rows, its own number first; a member
  // whose spare numbers await nothing gets an empty list.
  return spare.length && phone_proven_at === undefined ? [{mobile, is_master: '1'}, ...spare] : spare;
}

/** The roles that a new member chooses from. */
const roles: [UserType, string][] = [
  ['RECEIVE', '接单花店'],
  ['RELEASE', '下单花店'],
  ['SUPPLIER', '花材批发商'],
  ['HYTEACHER', '花艺师'],
  ['HYORG', '花艺机构'],
];

/** The member's own record and standing. */
export const memberHandlers: HandlersOf = {
  user_center({me, account, may, text}) {
    const has = standing(me);
    const shop = has.shop;
    const picture = pictureUrl(shop?.store_label ?? '');
    // What an employee may not see is blanked, not refused: without the balance right the deposit
    // is an empty text and `finace` an empty object. A wholesaler's deposit below the required sum
    // also reports a confirmed time of 0. The rank counts orders given for RELEASE and orders
    // taken otherwise, and the identity sent with the request goes before the stored one.
    return done({
      member_id: me.member_id,
      member_name: me.member_name,
      member_truename: me.truename,
      member_mobile: me.mobile,
      member_avatar: pictureUrl(me.avatar),
      store_id: shop?.store_id ?? '',
      store_name: shop?.store_name ?? '',
      store_label: picture,
      store_label_img: picture,
      ...papers(me),
      business_certdata: {status: me.licence.state === 'refused' ? '2' : flag(has.licence), remark: me.licence.remark},
      security_deposit: may(balanceLimit) ? yuan(me.deposit) : '',
      one_security_time: me.deposit_since,
      min_bond: String(dueDeposit(me) / 100),
      need_pay_deposit: flag(has.supplierDue),
      security_confirmed_time: has.supplierDue ? 0 : me.deposit_since,
      is_location: flag(has.located),
      is_follow: flag(me.follows_account),
      follow_weixin_txt: '关注公众号，新订单及时提醒',
      member_vip_info: {level: vipLevel(me)},
      finace: may(balanceLimit) ? {available_predeposit: balanceOf(me)} : {},
      is_cash: '1',
      store_credit_points: String(shop ? creditPoints(me.member_id) : 100),
      show_caiwu_bill: flag(has.shop),
      auto_invoice_status: String(me.invoice_assistant),
      show_new_invoice: '1',
      notice_info: notice(me),
      member_cancel_count: String(me.cancel_count),
      member_order_rank: String(
        placeInCity(me, (text('identity') || me.user_type) === 'RELEASE' ? 'member_id' : 'to_id'),
      ),
      receive_order_count: world.orders.filter(({to_id, taken_at}) => taken_at && to_id === me.member_id).length,
      be_black_count: world.relations.filter(({kind, other_id}) => kind === 'blocks' && other_id === me.member_id)
        .length,
      violation_count: world.violations.filter(
        ({member_id, state}) => member_id === me.member_id && state === 'accepted',
      ).length,
      on_time_rate: shop ? onTimeRate(shop) : '',
      im_reply_avg_time: shop ? replySeconds(shop) : 0,
      // Name and numbers are the owner's business.
      verify_mobiles: account ? [] : unverifiedPhones(me),
      is_receive_auth_seven: isNew([me.real_name, me.licence]),
      is_release_auth_seven: isNew([me.real_name]),
      buyer_count_data: {bad_comment: String(reviewCount(me.member_id, '3'))},
      is_edit_passwd: flag(me.login_password),
      is_transaction: flag(me.name_changed),
      is_edit_member_name: flag(me.name_changed),
      is_mark_upe_name: flag(!account && /^\d+$/.test(me.member_name)),
      wx_work_kf: {status: flag(shop), app_org_id: 'gh_operator', link: `pages/chat/index?member_id=${me.member_id}`},
      is_join_cv: flag(isPartner(me)),
      ...priorityNews(me),
      is_jst_open: flag(has.priority),
      is_use_new_deposit_page: '0',
    });
  },
  user_user_auth: ({me}) => done({...papers(me), store_id: standing(me).shop?.store_id ?? ''}),
  newfinance_get_info({me, may}) {
    // Without the finance right the result is undefined, so the field drops out of the JSON, while
    // the balance is still sent. The upper bound of now() + 1 for the whole revenue keeps an entry
    // of the present second below it.
    const earned = (from: number, to: number) =>
      may('finance') ? yuan(moneyFigures(me.member_id, true, {from, to}).sums.total_amount) : undefined;
    const today = startOfDay();
    return done({
      available_predeposit: balanceOf(me),
      yesterday_income: earned(startOfDay(-1), today),
      revenue: earned(0, now() + 1),
      adv_data: advertsAt('recharge'),
      is_Ai: me.is_Ai,
      is_follow: flag(me.follows_account),
      follow_weixin_txt: '关注公众号，新订单及时提醒',
    });
  },
  member_get_identity_list: ({me}) =>
    done(
      roles.map(([identity, title], at) => ({
        id: String(at + 1),
        title,
        identity,
        is_check: flag(me.identities.includes(identity)),
      })),
    ),
  member_set_identity_list(call) {
    const types: string[] = roles.map(([type]) => type);
    // Accepts the numbers that the identity list hands out as well as the names. '2' is types[1],
    // RELEASE; 'RELEASE' turns into NaN, finds nothing and stays as it is; '9' also stays and is
    // then filtered out. The numbers rest on the order of `roles`, so both handlers must use the
    // same array.
    const chosen = call
      .ids('ids')
      .map(id => types[Number(id) - 1] ?? id)
      .filter(type => types.includes(type));
    need(chosen.length, '请选择身份');
    // Replaces the list as a whole, so an identity outside `roles`, such as BUYER, is lost here.
    // The identity of the first login, `user_type`, stays as it was.
    call.me.identities = chosen;
    return done();
  },

  /** Wholesaler of the material mall. */
  hc_supplier_user_checkOpenSupplier: ({me}) =>
    done({status: me.supplier_id ? 1 : 0, supplier_id: me.supplier_id, supplier_type: me.supplier_type}),
};
