/*
 * Builds the notices that the platform's records start with, for four member ids, dated back from
 * the given start time. One helper completes a single notice, a second supplies the fields of an
 * order notice, and a third turns a table of rows into a run of notices through the first. Ids are
 * set by hand, so a new entry needs a number outside those already used.
 */
import {HOUR} from '../world';
import {notice} from './notify';
import type {Notice, NoticeRecords} from './records';

export function seedNotices(start: number): NoticeRecords {
  // Ages are given in hours and may be fractions: 0.5 puts a notice half an hour before the start.
  // The own fields are spread last, so they win over the id, member and time set here.
  const told = (id: number, member_id: string, hoursAgo: number, own: Partial<Notice>) =>
    notice({message_id: String(id), member_id, time: start - Math.round(hoursAgo * HOUR), ...own});
  // The order number is built from the id, so '701' gives 'ZQ2600701'. A notice for another member
  // about the same order therefore carries the same number.
  const order = (order_id: string, new_type: string): Partial<Notice> => ({
    order_id,
    order_sn: `ZQ2600${order_id}`,
    new_type,
  });
  /** One of each kind, for members of both notice centres; the older one knows no links and coupons. */
  const kinds = (first: number, member_id: string, suggest_id: string) =>
    (
      [
        ['transfer', '到账通知', '订单收入已转入您的余额。'],
        ['message', '客服回复了您的反馈', '您好，已为您处理完成。', {suggest_id}],
        ['message', '常见问题更新', '新增了关于提现的说明。'],
        ['draw', '抽奖活动', '本周订单可参与一次抽奖。'],
        ['jst', '优先抢单', '开通后新订单更早看到。'],
        ['store_set', '完善店铺资料', '上传更多店铺照片，更容易获得客户信任。'],
        ['three_wait', '渠道订单待完善', '有一个渠道订单等待补充信息。'],
        ['wechat_go', '邀请好友', '邀请花店入驻，双方都有奖励。'],
        ['only_show', '系统维护', '今晚两点至三点进行系统维护。'],
        ['', '花材节开始了', '精选花材限时优惠。', {url: 'zinquo://NewsPage'}],
        ['', '送您一张花材券', '满200元可减20元。', {hc_coupon_id: '7003', url: 'zinquo://HcTabBarPage?isHcsc=2'}],
        ['', '微店有新顾客', '有顾客收藏了您的店铺。', {from_store: true, url: 'zinquo://?act=3005'}],
      ] satisfies [string, string, string, Partial<Notice>?][]
    ).map(([type, message_title, content, own], at) =>
      told(first + at, member_id, 100 + at * 20, {type, message_title, content, read: at > 3, ...own}),
    );
  // The first run takes ids 9100 to 9111. The second starts at 9120 and loses its three rows with
  // an empty type, which leaves 9120 to 9128. Ages go from 100 hours upwards in steps of 20, and
  // the first four rows of a run are unread. A table of more than twenty rows would make the two
  // runs collide.
  return {
    notices: [
      ...kinds(9100, '10001', '8002'),
      ...kinds(9120, '10008', '8007').filter(({type}) => type),
      told(9001, '10001', 0.5, {
        ...order('701', '1'),
        message_title: '您有一个待处理的订单',
        content: '西湖区有新的鲜花订单，快来抢单吧。',
      }),
      told(9002, '10001', 3, {
        ...order('721', '3'),
        message_title: '请按时配送',
        content: '您接收的订单将于今日配送。',
      }),
      told(9003, '10002', 2, {
        ...order('741', '2'),
        message_title: '订单已送达',
        content: '花店已送达，请确认收货。',
      }),
      told(9010, '10001', 5, {
        type: '',
        message_title: '今天的花艺课还没学',
        content: '学完一节，记得来打卡。',
        url: 'zinquo://ZurIvLessonDetailPage?id=5101&is_remind=1',
      }),
      told(9004, '10001', 26, {type: 'transfer', message_title: '到账通知', content: '订单收入已转入您的余额。'}),
      told(9005, '10001', 50, {
        type: 'store_set',
        message_title: '完善店铺资料',
        content: '上传更多店铺照片，更容易获得客户信任。',
      }),
      told(9006, '10001', 70, {
        centre: 'activity',
        message_title: '春日花礼节开始啦',
        content: '<p>活动期间完成订单，可获得花材优惠券。</p>',
      }),
      told(9011, '10008', 6, {
        ...order('701', '1'),
        message_title: '您有一个待处理的订单',
        content: '西湖区有新的鲜花订单，快来抢单吧。',
        read: true,
      }),
      told(9012, '10008', 70, {
        centre: 'activity',
        message_title: '春日花礼节开始啦',
        content: '<p>活动期间完成订单，可获得花材优惠券。</p>',
        read: true,
      }),
      told(9013, '10008', 90, {
        centre: 'activity',
        message_title: '每周抽奖',
        content: '每周完成一单即可参与一次抽奖。',
        jump_url: 'https://m.zinquo.example/h5/wap/draw/',
        read: true,
      }),
      told(9007, '10002', 30, {
        message_title: '节日提醒',
        content: '节日前一天订单较多，请提前发布。',
      }),
      told(9008, '10009', 40, {
        type: 'store_set',
        message_title: '欢迎加入',
        content: '完成认证并缴纳保证金后即可接单。',
      }),
    ],
  };
}
