/*
 * Holds members' conversations with customer service and the complaints they file, and plays the
 * service's side of both. Handlers look up the caller's own records in the shared `world`, change
 * them in place and answer with rows built from them. A feedback's `is_deal` goes from 1 (waiting)
 * to 2 (answered), then to 3 when the member calls it solved or 4 after long silence. The member's
 * messages only append replies; `supportClock` has to run later for an answer to appear or a
 * complaint to be decided. The first reply is the feedback itself and the last one tells whose
 * turn it is, so replies must stay in order of time.
 */
import {entryOf} from '../../../src/util';
import {type Call, done, type HandlersOf, need, page} from '../answers';
import {yuan} from '../money/account';
import {notify} from '../notices/notify';
import {pictureNames, pictureUrl} from '../pictures';
import {charge} from '../violations/rules';
import {DAY, dateText, HOUR, newId, now, shopOf, world} from '../world';
import type {Complaint, Feedback, FeedbackReply} from './records';

/**
 * Names after the first two are the kinds within the type. Their ids come from their position, so
 * a name put in the middle renumbers those behind it.
 */
type Type = [type_id: string, type_name: string, ...next: string[]];
/**
 * Keyed by the `pid` of the request; an unknown one gets the types of 1. In `typesOf`, 下单 is the
 * second name under '102' and so becomes type_id '1022' with c_id '10202'. Types found under both
 * keys need equal lists, because `suggest_submit_new` takes the first match.
 */
const categories: Record<string, Type[]> = {
  1: [
    ['101', '账户问题', '登录与密码', '实名认证', '子账号'],
    ['102', '订单问题', '接单', '下单', '配送', '售后'],
    ['103', '资金问题', '充值', '提现', '保证金', '发票'],
    ['104', '功能建议', '界面', '新功能', '其他'],
    ['117', '知识产权'],
  ],
  2: [
    ['121', '课程问题', '无法播放', '课程内容', '购买与会员'],
    ['122', '机构入驻', '认证', '招生', '收益'],
    ['104', '功能建议', '界面', '新功能', '其他'],
    ['117', '知识产权'],
  ],
};
/** What feedbacks can be about; a kind within a category goes by its own `c_id`. */
const typesOf = (pid: string) =>
  (categories[pid] ?? categories[1]).map(([type_id, type_name, ...next]) => ({
    type_id,
    c_id: type_id,
    type_name,
    next_type: next.map((name, at) => ({
      type_id: `${type_id}${at + 1}`,
      c_id: `${type_id}0${at + 1}`,
      type_name: name,
    })),
  }));
/**
 * Besides filling the form, these names become the title of the violation that `decide` charges:
 * type_id '112' gives 私下加价.
 */
const complaintTypes = [
  ['111', '服务态度差'],
  ['112', '私下加价'],
  ['113', '花束与图片不符'],
  ['114', '恶意拒单'],
  ['117', '知识产权侵权'],
  ['115', '其他'],
].map(([type_id, type_name]) => ({type_id, type_name}));
const violationTypes = [
  ['131', '虚假宣传'],
  ['132', '违禁内容'],
  ['133', '诱导线下交易'],
  ['134', '其他违规'],
].map(([type_id, type_name]) => ({type_id, type_name}));
/** Scenes of a report, by platform. */
const scenes: Record<string, [string, string][]> = {
  1: [
    ['11', '盗用图片'],
    ['12', '虚假宣传'],
    ['13', '辱骂骚扰'],
    ['14', '诱导私下交易'],
    ['15', '违法信息'],
  ],
  2: [
    ['21', '以次充好'],
    ['22', '虚假发货'],
    ['23', '价格欺诈'],
    ['24', '其他'],
  ],
  3: [
    ['31', '内容侵权'],
    ['32', '低俗内容'],
    ['33', '虚假承诺'],
    ['34', '其他'],
  ],
};
/**
 * Searches the scenes of all platforms together, so a cate_id must be unique across them: '21' is
 * 以次充好 without knowing the platform. An unknown id counts as 其他.
 */
const sceneName = (id: unknown) =>
  Object.values(scenes)
    .flat()
    .find(([cate_id]) => cate_id === String(id))?.[1] ?? '其他';

/**
 * Only in this state can a feedback be withdrawn, and only these count towards the queue in
 * `suggest_new_show`.
 */
const isWaiting = ({is_deal}: Feedback) => is_deal === 1;
const unreadIn = ({replies}: Feedback) => replies.filter(({is_own, read}) => !is_own && !read).length;
/**
 * Gives a new array of the stored feedbacks: callers may reorder the array freely, but a change to
 * an element changes `world`.
 */
const feedbacksOf = (memberId: string) => world.feedbacks.filter(({member_id}) => member_id === memberId);
/** Answers of customer service that a member has not seen. */
export const unreadAnswers = (memberId: string): number =>
  feedbacksOf(memberId).reduce((sum, feedback) => sum + unreadIn(feedback), 0);
const read = ({replies}: Feedback) => {
  for (const reply of replies) reply.read = true;
};
export const readAnswers = (memberId: string): void => feedbacksOf(memberId).forEach(read);

/**
 * Searches only the caller's own feedbacks, so the id of another member's feedback fails just like
 * one that does not exist.
 */
function feedbackOf(call: Call): Feedback {
  const feedback = feedbacksOf(call.me.member_id).find(({suggest_id}) => suggest_id === call.text('suggest_id'));
  need(feedback, '数据不存在');
  return feedback;
}

/**
 * The defaults describe a message of the member. An answer of the service must set `is_own` to
 * false, and `read` to false as well if it is to count as unread.
 */
const reply = (text: string, own: Partial<FeedbackReply> = {}): FeedbackReply => ({
  reply_id: newId(),
  is_own: true,
  text,
  is_markdown: false,
  images: [],
  videos: [],
  order_id: '',
  cite_id: '',
  time: now(),
  read: true,
  ...own,
});
/** A matter that customer service has to look at. */
function open(own: Pick<Feedback, 'member_id' | 'type_id' | 'suggest_type' | 'replies'> & Partial<Feedback>): Feedback {
  // `own` is spread last and wins over the defaults, which is how `talkAbout` starts at 2 instead
  // of 1. With `waits` false the clock may act on the feedback.
  const feedback: Feedback = {
    suggest_id: newId(),
    is_deal: 1,
    asks: false,
    score: 0,
    evaluation: '',
    prompt: '',
    waits: false,
    ...own,
  };
  // Appending keeps the feedbacks in order of submission, which the queue count and the
  // newest-first list both build on.
  world.feedbacks.push(feedback);
  return feedback;
}
/** Customer service wants to talk about an order: its conversation with the member, which goes on while it is open. */
export function talkAbout(member_id: string, order_id: string, words: string): Feedback {
  // The order is recognised by the first reply, where `open` below puts it. A conversation that
  // still runs is returned as it is, without adding `words`; once it is at 3 or 4, a new one
  // begins.
  const running = feedbacksOf(member_id).find(({is_deal, replies}) => is_deal < 3 && replies[0]!.order_id === order_id);
  // Picks 订单问题 by its position, so reordering the first category changes the type of these
  // conversations.
  const {type_id, type_name: suggest_type} = typesOf('1')[1]!;
  // The service has the last word here, so the clock gives no answer until the member writes, and
  // closes the conversation if that takes three days.
  return (
    running ??
    open({
      member_id,
      type_id,
      suggest_type,
      is_deal: 2,
      replies: [reply('申请平台介入', {order_id}), reply(words, {is_own: false, read: false})],
    })
  );
}
/** What the member adds to a feedback; customer service answers it in its turn. */
function write(feedback: Feedback, call: Call) {
  need(feedback.is_deal < 3, '该反馈已结束');
  const images = pictureNames(call.params.attachment);
  // A picture without text is enough, and so is text without a picture.
  need(call.text('suggest_content') || images.length, '请输入消息内容');
  feedback.replies.push(reply(call.text('suggest_content'), {images, cite_id: call.text('cite_id')}));
  // Clearing `waits` hands the feedback to the clock, even one that was seeded to stand still.
  // `is_deal` stays as it is, so a feedback that nobody has answered keeps its place in the queue
  // and can still be withdrawn.
  Object.assign(feedback, {asks: false, waits: false});
}
/**
 * Leaves the state alone; `supportClock` moves it to 2 after calling this.
 */
function answer(feedback: Feedback, text: string) {
  feedback.replies.push(reply(text, {is_own: false, read: false}));
  notify(feedback.member_id, '客服回复了您的反馈', text, {type: 'message', suggest_id: feedback.suggest_id});
}
function solve(feedback: Feedback) {
  need(feedback.is_deal < 3, '该反馈已结束');
  Object.assign(feedback, {is_deal: 3, asks: false});
  // `read` keeps its default of true, so this closing message does not raise the unread count. The
  // clock skips the feedback from now on because of its state.
  feedback.replies.push(reply('很高兴能帮到您，请您对本次服务进行评价', {is_own: false}));
}

/**
 * Undefined if no order has this id; `chatRow` then sends an empty object. `is_sf` is 1 when the
 * member of the conversation is the one the order went to.
 */
const orderCard = (id: string, memberId: string) => {
  const order = world.orders.find(({order_id}) => order_id === id);
  return (
    order && {
      is_sf: order.to_id === memberId ? 1 : 0,
      order_id: id,
      order_sn: order.order_sn,
      goods_thumb: pictureUrl(order.goods[0]?.images[0] ?? ''),
      goods_material: order.goods.map(({material}) => material).join('；'),
      order_type: order.order_type,
      quantity: order.goods.reduce((sum, {quantity}) => sum + quantity, 0),
      receive_address: `${order.area_info} ${order.receive_address}`,
      delivery_date: order.delivery_date,
      order_amount: yuan(order.order_amount),
    }
  );
};
/**
 * An empty member_id marks the service's side. Only the first video fits in a row; `chat` makes
 * further rows for the others.
 */
const chatRow = (each: FeedbackReply, memberId: string) => ({
  reply_id: each.reply_id,
  member_id: each.is_own ? memberId : '',
  suggest_content: each.text,
  is_markdown: each.is_markdown ? '1' : '0',
  images: each.images.length ? each.images.map(pictureUrl) : undefined,
  video_url: pictureUrl(each.videos[0] ?? ''),
  order_info: orderCard(each.order_id, memberId) ?? {},
  add_time: each.time,
});
/**
 * A reply with three videos becomes three rows with the same reply_id: the first keeps text,
 * pictures and the first video, the others carry one video each.
 */
const chat = ({replies, member_id}: Feedback) =>
  replies
    .flatMap(each => [each, ...each.videos.slice(1).map(video => ({...each, text: '', images: [], videos: [video]}))])
    .map(each => {
      // Looked up among the stored replies rather than the split rows. The cited row is built by
      // `chatRow` alone, so citations do not nest.
      const cited = replies.find(({reply_id}) => reply_id === each.cite_id);
      return {...chatRow(each, member_id), cite: cited ? chatRow(cited, member_id) : {}};
    });

/** Where only plain text is shown. */
const plain = (text: string) => text.replaceAll('**', '');

/**
 * Shows the latest text but the time of the first reply, which is also what the list is sorted by.
 */
const listRow = (feedback: Feedback) => ({
  suggest_id: feedback.suggest_id,
  suggest_type: feedback.suggest_type,
  reply_text: plain(feedback.replies.at(-1)?.text ?? '') || '[图片]',
  suggest_addtime: feedback.replies[0].time,
  customer_reply_unread_count: unreadIn(feedback),
  is_deal: feedback.is_deal,
});
/** The tabs of the member's own list: all, four states, and solved ones that wait for a rating. */
const inTab = (tab: number) => (feedback: Feedback) =>
  tab === 5 ? feedback.is_deal === 3 && !feedback.score : !tab || feedback.is_deal === tab;

/**
 * New complaints go to the front, an order that `report_get_item_report_list` passes on unsorted.
 * `decide` later reads its fields from the copied `form`.
 */
const keep = (call: Call, kind: Complaint['kind']) => {
  world.complaints.unshift({
    complaint_id: newId(),
    member_id: call.me.member_id,
    kind,
    form: {...call.params},
    time: now(),
    closed: false,
    waits: false,
  });
  return done(undefined, '提交成功');
};

const articleRow = ({article_id, title}: {article_id: string; title: string}) => ({article_id, article_title: title});
/**
 * Articles without a help_id belong to no help group and stay out of both lists and search.
 */
const helpArticles = () => world.articles.filter(({help_id}) => help_id);
const found = (word: string) =>
  helpArticles()
    .filter(({title, text}) => [title, ...text].some(line => line.includes(word)))
    .map(articleRow);

export const supportHandlers: HandlersOf = {
  // A keyword searches the help articles of all groups and answers with a flat list; without one
  // the answer is the groups of `ac_id`, with their articles nested and help_id sent under the
  // name ac_id.
  article_index_new_two_version(call) {
    const word = call.text('keyword');
    if (word) return done(found(word));
    const groups = world.help_groups.filter(({ac_id}) => ac_id === call.text('ac_id'));
    return done(
      groups.map(({help_id, name}) => ({
        ac_id: help_id,
        ac_name: name,
        article_list: helpArticles()
          .filter(article => article.help_id === help_id)
          .map(articleRow),
      })),
    );
  },
  article_index(call) {
    const word = call.text('keyword');
    if (word) return done({article_list: found(word)});
    // Several groups can share a faq_id, so their articles are merged into one list.
    const groups = world.help_groups.filter(({faq_id}) => faq_id === call.text('ac_id')).map(({help_id}) => help_id);
    return done({
      article_list: helpArticles()
        .filter(({help_id}) => groups.includes(help_id))
        .map(articleRow),
    });
  },

  suggest_type_new: ({text}) => done({type_res: typesOf(text('pid'))}),
  // Counts without marking anything as read. Tabs overlap: the seeded feedbacks of member 10001
  // have the states 1, 3, 3 and 4, one of the solved ones without a score, which gives [4, 1, 0,
  // 2, 1, 1].
  get_not_read_count({me}) {
    const own = feedbacksOf(me.member_id);
    return done({
      count: unreadAnswers(me.member_id),
      // One that asks for the form must not keep the member from it.
      processing_suggest_id: own.find(({is_deal, prompt}) => is_deal === 2 && !prompt)?.suggest_id ?? '0',
      tab_count: [0, 1, 2, 3, 4, 5].map(tab => own.filter(inTab(tab)).length),
    });
  },
  suggest_list_new(call) {
    const tab = call.text('is_evaluate') === '2' ? 5 : call.number('status');
    const own = feedbacksOf(call.me.member_id).filter(inTab(tab));
    // Reversing first matters for equal times: the sort is stable, so of two feedbacks from the
    // same second the later one stays in front.
    const newestFirst = own.reverse().sort((a, b) => b.replies[0].time - a.replies[0].time);
    return done(page(call, newestFirst, listRow, ['lists', 'total']));
  },
  // Here `c_id` names the type and `type_id` the kind within it by its own c_id, such as '102'
  // with '10202'. The feedback stores the id of the kind but the name of the type.
  suggest_submit_new(call) {
    const category = typesOf('1')
      .concat(typesOf('2'))
      .find(({type_id}) => type_id === call.text('c_id'));
    need(category, '请选择类型');
    need(
      category.next_type.some(({c_id}) => c_id === call.text('type_id')),
      '请选择反馈类型',
    );
    need(call.text('suggest_content').length >= 10, '请至少输入10个字的描述');
    const {suggest_id} = open({
      member_id: call.me.member_id,
      type_id: call.text('type_id'),
      suggest_type: category.type_name,
      replies: [
        reply(call.text('suggest_content'), {
          images: pictureNames(call.params.attachment),
          videos: pictureNames(call.params.video_url),
        }),
      ],
    });
    // Leads to where it can be withdrawn while it waits; nothing that the member would have to be told.
    const text = '客服会尽快为您处理，处理前可以撤回。';
    notify(call.me.member_id, '您的反馈已提交', text, {type: 'message', suggest_id, read: true});
    return done(undefined, '提交成功');
  },
  suggest_new_add_submit(call) {
    write(feedbackOf(call), call);
    return done(undefined, '提交成功');
  },
  // Opening the feedback marks its answers as read. State 1 goes out as status 0, the others
  // unchanged. `paidui_count` is the number of feedbacks still waiting that were submitted before
  // this one, whoever wrote them. Replies with neither text nor pictures are left out, as these
  // rows have no field for a video or an order.
  suggest_new_show(call) {
    const feedback = feedbackOf(call);
    read(feedback);
    const [first, ...others] = feedback.replies;
    return done({
      suggest: {
        suggest_id: feedback.suggest_id,
        suggest_content: first.text,
        images_urls: first.images.map(pictureUrl),
        suggest_addtime_txt: dateText(first.time),
        status: isWaiting(feedback) ? 0 : feedback.is_deal,
        if_confrim: feedback.asks,
        type: feedback.prompt ? 1 : 0,
        desc: feedback.prompt,
      },
      suggest_list: others
        .filter(({text, images}) => text || images.length)
        .map(({is_own, text, images, time}) =>
          is_own
            ? {
                member_id: feedback.member_id,
                suggest_content: text,
                suggest_addtime: time,
                images_url: images.map(pictureUrl),
              }
            : {member_id: '', suggest_reply: plain(text), suggest_reply_time: time, new_imgs: images.map(pictureUrl)},
        ),
      paidui_count: world.feedbacks.slice(0, world.feedbacks.indexOf(feedback)).filter(isWaiting).length,
    });
  },
  suggest_new_confrim(call) {
    solve(feedbackOf(call));
    return done(undefined, '感谢您的反馈');
  },
  suggest_new_del_suggest(call) {
    const feedback = feedbackOf(call);
    need(isWaiting(feedback), '客服已受理，无法撤回');
    // Compares objects, which works because `feedbackOf` returns the stored feedback and not a
    // copy.
    world.feedbacks = world.feedbacks.filter(each => each !== feedback);
    return done(undefined, '撤销成功');
  },
  suggest_new_suggest_reply_list_new(call) {
    const feedback = feedbackOf(call);
    read(feedback);
    const {suggest_id, suggest_type, is_deal, asks, score} = feedback;
    return done({suggest: {suggest_id, suggest_type, is_deal, is_solution: asks ? 1 : 0, score}, list: chat(feedback)});
  },
  suggest_new_suggest_desc_submit_new(call) {
    write(feedbackOf(call), call);
    return done(undefined, '发送成功');
  },
  // The `is_deal` of the request is the member's verdict, not a state: '1' means solved. Otherwise
  // a message in the member's name is added, which makes it the service's turn, and the clock
  // answers again.
  suggest_new_suggest_handle_status(call) {
    const feedback = feedbackOf(call);
    if (call.text('is_deal') === '1') solve(feedback);
    else {
      need(feedback.is_deal < 3, '该反馈已结束');
      feedback.replies.push(reply('问题还没有解决'));
      Object.assign(feedback, {asks: false, waits: false});
    }
    return done();
  },
  suggest_new_suggest_score_new(call) {
    const feedback = feedbackOf(call);
    // Includes conversations that ended in silence at 4, not just solved ones.
    need(feedback.is_deal >= 3, '服务结束后才能评价');
    need(!feedback.score, '您已评价过本次服务');
    const score = call.number('score');
    // A score of 0 stands for not rated, so it must never be accepted as a rating. A missing
    // number that parses to NaN fails both comparisons too.
    need(score >= 1 && score <= 5, '请选择评价等级');
    Object.assign(feedback, {score, evaluation: call.text('evaluation_content')});
    return done(undefined, '评价成功');
  },

  suggest_new_get_type: () => done(complaintTypes),
  suggest_new_complain(call) {
    const shop = call.text('store_member_id');
    need(
      world.members.some(({member_id}) => member_id === shop),
      '被举报的会员不存在',
    );
    need(shop !== call.me.member_id, '不能举报自己');
    return keep(call, 'complaint');
  },
  suggest_new_submit: call => keep(call, 'rights'),
  report_get_violation_type: () => done({list: violationTypes, total: violationTypes.length}),
  report_add_violation: call => keep(call, 'violation'),
  report_get_report_cate: ({text}) =>
    done((entryOf(scenes, text('platform')) ?? scenes[1]!).map(([cate_id, cate_name]) => ({cate_id, cate_name}))),
  report_add_item_report: call => keep(call, 'report'),
  // Without a status both open and closed reports are listed; '1' picks the closed ones and any
  // other value the open ones.
  report_get_item_report_list(call) {
    const state = call.text('status');
    const own = world.complaints.filter(
      ({member_id, kind, closed}) =>
        member_id === call.me.member_id && kind === 'report' && (!state || closed === (state === '1')),
    );
    return done(
      page(call, own, ({complaint_id, form, time, closed}) => ({
        id: complaint_id,
        cate_name: sceneName(form.cate_id),
        add_time: dateText(time, 16),
        status: closed ? '1' : '0',
        content: String(form.content ?? ''),
        images: pictureNames(form.images).map(pictureUrl),
      })),
    );
  },
};

const complaintNames: Record<Complaint['kind'], string> = {
  complaint: '投诉',
  rights: '知识产权举报',
  violation: '违规举报',
  report: '举报',
};
/** The platform looks into it: a complaint that is right costs the shop points. */
function decide(complaint: Complaint): void {
  const {kind, form, member_id} = complaint;
  // Closing it keeps the next tick from deciding the same complaint again.
  complaint.closed = true;
  // The wording decides the outcome: a text containing 驳回 is turned down, anything else is upheld.
  // `content` is read only where the form has no `suggest_content`.
  const isRight = !/驳回/.test(String(form.suggest_content ?? form.content));
  // Only complaints about a shop cost points; a member without a shop is not charged, though the
  // complainant still hears that the complaint was right.
  const shop = kind === 'complaint' && isRight && shopOf(String(form.store_member_id));
  if (shop) {
    const title = complaintTypes.find(({type_id}) => type_id === String(form.type_id))?.type_name ?? '会员投诉';
    charge(shop.member_id, {title, content: '会员投诉，经平台核实属实。', point: 2, order_id: ''});
  }
  const isPost = kind === 'report' && String(form.type) === '1';
  const post = isPost && isRight && world.posts.find(({theme_id}) => theme_id === String(form.item_id));
  // A post already taken down keeps its first reason, and its author is not notified twice.
  if (post && !post.closed) {
    post.closed = `被举报${sceneName(form.cate_id)}，经平台核实属实`;
    const url = `zinquo://NewDynamicUserPage?member_id=${post.member_id}`;
    notify(post.member_id, '您的动态已被下架', `${post.closed}。`, {url});
  }
  const result = isRight ? '经平台核实情况属实，已按规则处理，感谢您的监督。' : '经平台核实未发现违规，感谢您的反馈。';
  const own = kind === 'report' ? {url: 'zinquo://ComplaintRecordPage'} : {};
  notify(member_id, `您的${complaintNames[kind]}已处理`, result, own);
}

const SOON = 30;
/** Customer service answers after half a minute, and complaints are decided after two. */
export function supportClock(): void {
  for (const feedback of world.feedbacks) {
    const last = feedback.replies.at(-1)!;
    // Solved and ended conversations are final for the clock.
    if (feedback.is_deal >= 3) continue;
    if (!last.is_own) {
      // Three days without a word of the member end it.
      if (feedback.is_deal === 2 && !feedback.waits && last.time + 3 * DAY <= now()) {
        Object.assign(feedback, {is_deal: 4, asks: false});
      }
    } else if (!feedback.waits && last.time + SOON <= now()) {
      // Has to be worked out before `answer` pushes its reply, or it would be true for a first
      // answer as well.
      const again = feedback.replies.some(({is_own}) => !is_own);
      answer(
        feedback,
        again ? '抱歉让您久等，已按您补充的情况重新处理，请再试一次。' : '您好，已收到您的反馈并处理完成，请您查看。',
      );
      // `asks` lets the member say whether this solved it; `write` and the verdict in
      // `suggest_new_suggest_handle_status` take it back.
      Object.assign(feedback, {is_deal: 2, asks: true});
    }
  }
  // An hour divided by 30 is the two minutes; a complaint with `waits` set stays undecided.
  for (const complaint of world.complaints)
    if (!complaint.closed && !complaint.waits && complaint.time + HOUR / 30 <= now()) decide(complaint);
}
