/*
 * Builds the feedbacks and complaints that the platform starts with, dated backwards from `start`.
 * Small helpers fill in defaults for replies and feedbacks, so the list spells out only what is
 * special about a case. The feedbacks cover the states 1 to 4, and `waits` keeps `supportClock`
 * from moving them on before the member writes.
 */
import {DAY, HOUR} from '../world';
import type {Feedback, FeedbackReply, SupportRecords} from './records';

export function seedSupport(start: number): SupportRecords {
  // Reply ids start at 8101, between the feedbacks from 8001 and the complaints from 8201; more
  // than a hundred replies would run into the latter.
  let id = 8100;
  // A larger `hoursAgo` is further back, so replies are listed with falling numbers to keep the
  // oldest first.
  const own = (hoursAgo: number, text: string, more: Partial<FeedbackReply> = {}): FeedbackReply => ({
    reply_id: String(++id),
    is_own: true,
    text,
    is_markdown: false,
    images: [],
    videos: [],
    order_id: '',
    cite_id: '',
    time: start - hoursAgo * HOUR,
    read: true,
    ...more,
  });
  // Inherits `read: true`, so an answer that should show up as unread has to say so, as in 8002
  // and 8005.
  const service = (hoursAgo: number, text: string, more: Partial<FeedbackReply> = {}) =>
    own(hoursAgo, text, {is_own: false, ...more});
  // `waits` is true here, unlike in newly opened feedbacks. Without it 8007, whose last answer is
  // 120 hours old, would pass the limit of three days and be closed at the first tick.
  const feedback = (
    suggest_id: string,
    member_id: string,
    is_deal: number,
    [type_id, suggest_type]: [string, string],
    replies: FeedbackReply[],
    more: Partial<Feedback> = {},
  ): Feedback => ({
    suggest_id,
    member_id,
    type_id,
    suggest_type,
    is_deal,
    asks: false,
    score: 0,
    evaluation: '',
    prompt: '',
    waits: true,
    replies,
    ...more,
  });
  // Made ahead of the list because a later reply in 8005 cites its reply_id.
  const order = own(30, '这张订单的配送地址写错了，可以帮忙联系花店吗？');
  return {
    feedbacks: [
      feedback(
        '8001',
        '10001',
        1,
        ['102', '订单问题'],
        [own(5, '同城订单的地图上看不到我的店铺位置，麻烦看一下。', {images: ['shops/1']})],
      ),
      feedback(
        '8002',
        '10001',
        3,
        ['101', '账户问题'],
        [
          own(52, '换了手机号以后收不到验证码。'),
          service(51, '您好，已为您重新绑定手机号，请再试一次。'),
          service(50, '很高兴能帮到您，请您对本次服务进行评价', {read: false}),
        ],
      ),
      feedback(
        '8003',
        '10001',
        3,
        ['103', '资金问题'],
        [
          own(200, '提现多久能到账？'),
          service(199, '提现一般在 **两个工作日** 内到账：\n\n1. 银行卡：次日到账\n2. 支付宝：当天到账', {
            is_markdown: true,
          }),
        ],
        {score: 5, evaluation: '热情周到,'},
      ),
      feedback(
        '8004',
        '10001',
        4,
        ['104', '功能建议'],
        [own(300, '希望订单列表可以按送达时间排序。'), service(290, '感谢建议，请问您希望默认按送达时间排序吗？')],
      ),
      feedback(
        '8005',
        '10002',
        2,
        ['102', '订单问题'],
        [
          order,
          own(30, '', {order_id: '741'}),
          service(29, '您好，已经联系花店更正地址，请放心。', {cite_id: order.reply_id, read: false}),
        ],
        {asks: true},
      ),
      feedback(
        '8006',
        '10002',
        2,
        ['104', '功能建议'],
        [own(80, '发单时希望能保存常用的贺卡留言。'), service(70, '为了更快处理，请您通过反馈页面补充说明。')],
        {prompt: '为了更快处理，请您点击提交反馈!'},
      ),
      feedback(
        '8007',
        '10008',
        2,
        ['101', '账户问题'],
        [
          own(125, '实名认证没有通过，应该怎么办？'),
          service(120, '您好，请核对姓名和身份证号，重新拍摄证件后再提交。'),
        ],
      ),
    ],
    complaints: [
      {
        complaint_id: '8201',
        member_id: '10001',
        kind: 'report',
        form: {
          platform: '1',
          type: '1',
          cate_id: '11',
          content: '动态里的花束图片是别家店的，属于盗图。',
          images: 'flowers/rose-red-11,flowers/lily-white-12',
        },
        time: start - 3 * DAY,
        closed: true,
        waits: true,
      },
      {
        complaint_id: '8202',
        member_id: '10001',
        kind: 'report',
        form: {platform: '2', type: '0', cate_id: '21', content: '花材实际等级与描述不符。', images: 'flowers/pink-11'},
        time: start - 6 * HOUR,
        closed: false,
        waits: true,
      },
    ],
  };
}
