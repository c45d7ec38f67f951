/*
 * Answers the calls with which members look at requirements and quote on them. The reading
 * handlers find the records through quoteFlow and let detail and goodsOf shape the reply. The
 * writing ones go through keep, which checks the member, the requirement and the terms before it
 * touches world.quotes. The state and time stored there are what quoteClock later goes by when it
 * picks a winner.
 */
import type {quotesApi} from '../../../src/Page/Supplier/quotes/api';
import type {HcPurchaseNeedDetail, WantedGoods} from '../../../src/Page/Supplier/quotes/records';
import {type Besides, type Call, done, type HandlersOf, listIn, need, opensTo} from '../answers';
import type {Member} from '../members/records';
import {cents, yuan} from '../money/account';
import {pictureUrl} from '../pictures';
import {kilometres} from '../places/spots';
import {DAY, dateText, newId, now, shopOf, startOfDay, world} from '../world';
import {endOf, findRequirement, isOpen, nextQuote, quoteOf, quoteState} from './quoteFlow';
import type {Quote, Requirement} from './quoteRecords';
import {sellerName} from './stalls';

/**
 * Half a day is added before rounding down, so two day starts that lie 23 or 25 hours apart still
 * count as one day. A gap of one DAY gives floor(1.5) = 1, tomorrow; past days and those after the
 * day after tomorrow find no word and give an empty text.
 */
const dayWord = (time: number) =>
  ['今天', '明天', '后天'][Math.floor((startOfDay(0, time) - startOfDay() + DAY / 2) / DAY)] ?? '';

/**
 * The id is the position counted from 1, and keep looks up the sent prices by the same number, so
 * the two have to change together. Without a quote the price key is absent, not 0.
 */
const goodsOf = ({goods}: Requirement, quote?: Quote): WantedGoods[] =>
  goods.map((wanted, at) => ({
    id: String(at + 1),
    goods_image_url: pictureUrl(wanted.picture),
    goods_image_url_origin: pictureUrl(wanted.picture),
    goods_name: wanted.name,
    flower_head: wanted.flower_head,
    maturity: wanted.maturity,
    specifications: wanted.grade,
    goods_description: wanted.description,
    goods_unit_number: wanted.unit,
    goods_number: wanted.count,
    ...(quote && {price: yuan(quote.prices[at] ?? 0)}),
  }));

function detail(requirement: Requirement, quote: Quote | undefined, {text}: Call): HcPurchaseNeedDetail {
  const {goods, area, address, x_axis, y_axis, wanted_at} = requirement;
  const [province_name, city_name, area_name] = area;
  const way = text('lat') && kilometres(x_axis, y_axis, text('lng'), text('lat'));
  // Status 0 stands for no quote, beside the 1 and 2 of quoteState. The flower price leaves out
  // the freight, which quoteTotal includes. The set drops repeated names, so a city called like
  // its province appears once in the address.
  return {
    bidding_info: quote
      ? {
          bidding_status: quoteState(quote).status,
          bidding_state_txt: quoteState(quote).text,
          effect_expire_time: quote.state === 'open' ? endOf(quote) : 0,
          effect_hours: quote.hours,
          bidding_estimated_freight: yuan(quote.freight),
          flower_price: yuan(goods.reduce((sum, {count}, at) => sum + count * (quote.prices[at] ?? 0), 0)),
          message: quote.message,
        }
      : {bidding_status: 0},
    delivery_time: dateText(wanted_at, 10),
    delivery_time_day_str: dayWord(wanted_at),
    order_address: [...new Set(area), address].filter(Boolean).join(''),
    distance: way ? `${way}km` : '',
    goods_total_nums: goods.reduce((sum, {count}) => sum + count, 0),
    order_message: requirement.message,
    ...{province_name, city_name, area_name, address_info: address},
    ...{x_lat: x_axis, y_lat: y_axis},
    zinquo_member_id: requirement.member_id,
  };
}
const quoteDetail = (requirement: Requirement, quote: Quote, call: Call): HcPurchaseNeedDetail => ({
  ...detail(requirement, quote, call),
  bidding_goods_info: goodsOf(requirement, quote),
});

/**
 * A supplier id is enough by itself; a member without one needs a shop and must have passed with
 * both real name and licence.
 */
const mayQuote = (member: Member) => {
  const shop = shopOf(member.member_id);
  const isCertified = !!shop && member.real_name.state === 'passed' && member.licence.state === 'passed';
  return !!member.supplier_id || isCertified;
};
function requirementFor(call: Call): Requirement {
  const requirement = findRequirement(call.text('order_id'));
  need(requirement, '该求购不存在或已删除');
  return requirement;
}

/** Takes a quote; another one on the same requirement takes the place of the first. */
function keep(call: Call): Quote {
  const {me, params, text, number} = call;
  const requirement = requirementFor(call);
  need(requirement.member_id !== me.member_id, '不能对自己发布的求购报价');
  need(mayQuote(me), '请先完成资质认证');
  need(isOpen(requirement), '该求购已结束');
  const sent = listIn<WantedGoods>(params.goods_price);
  // Puts the prices in the order of the requirement's goods, whatever order they came in: id 2 at
  // 3 yuan and id 1 at 5 yuan are stored as the cents of 5, then of 3. Ids that match no goods are
  // ignored.
  const prices = requirement.goods.map((_, at) => cents(sent.find(({id}) => String(id) === String(at + 1))?.price));
  need(
    prices.every(price => price > 0),
    '请完善全部花材报价',
  );
  // Hours are cut to a whole number before the check, so 1.9 becomes 1, while 0.5 becomes 0 and is
  // refused.
  const [hours, freight] = [Math.floor(number('effect_hours')), cents(text('bidding_estimated_freight'))];
  need(hours >= 1 && hours <= 99, '请输入报价有效期');
  need(freight >= 0, '请输入运费');
  // The new time restarts both the validity of the quote and the wait in quoteClock.
  const terms = {prices, freight, hours, message: text('message').slice(0, 100), time: now()};
  const old = quoteOf(requirement, me.member_id);
  // Changing the record in place keeps its bidding_id and the rule of one quote for a member and
  // requirement, on which quoteOf relies.
  if (old) return Object.assign(old, terms);
  const fresh = {bidding_id: newId(), order_id: requirement.order_id, member_id: me.member_id};
  const quote: Quote = {...fresh, ...terms, state: 'open', reason: '', lost_at: 0};
  world.quotes.push(quote);
  return quote;
}

/** What members look for, and what others ask for it. */
export const quoteHandlers: HandlersOf<typeof quotesApi> & Besides<'standin_mall_requirements'> = {
  hc_SameCity_biddingOrderDetail(call) {
    const requirement = requirementFor(call);
    // A visitor has no member id, which matches no quote; the goods then come without prices.
    const quote = quoteOf(requirement, call.member?.member_id);
    return done({...detail(requirement, quote, call), goods_list: goodsOf(requirement, quote)});
  },
  hc_SameCity_showBiddingDetail(call) {
    const requirement = requirementFor(call);
    const quote = quoteOf(requirement, call.me.member_id);
    need(quote?.bidding_id === call.text('bidding_id'), '该报价不存在');
    return done(quoteDetail(requirement, quote, call));
  },
  hc_SameCity_biddingGoods(call) {
    keep(call);
    return done(undefined, '报价成功');
  },
  hc_SameCity_editBidding(call) {
    const quote = world.quotes.find(({bidding_id}) => bidding_id === call.text('bidding_id'));
    // An expired quote is still 'open' and passes here, so it can be renewed; a won or lost one
    // cannot.
    need(quote?.member_id === call.me.member_id && quote.state === 'open', '该报价不存在或已结束');
    keep(call);
    return done(undefined, '修改成功');
  },
  hcs_receive_orders_showBiddingDetail(call) {
    const quote = world.quotes.find(({bidding_id}) => bidding_id === call.text('bidding_id'));
    need(quote?.member_id === call.me.member_id, '该报价不存在');
    // Relies on the requirement staying in world as long as a quote points to it.
    return done(quoteDetail(findRequirement(quote.order_id)!, quote, call));
  },

  /** The mall's page of all that is looked for. */
  standin_mall_requirements: opensTo('everybody', ({member}) => {
    const open = world.requirements.filter(isOpen).sort((a, b) => b.posted_at - a.posted_at);
    return done(
      open.map(requirement => {
        // nextQuote's number picks the state text below: 2 says that a quote runs, 3 that it has
        // expired, and 0 gives an empty text.
        const quote = quoteOf(requirement, member?.member_id);
        return {
          order_id: requirement.order_id,
          buyer: sellerName(requirement.member_id),
          place: [...new Set(requirement.area)].slice(0, 2).join(' '),
          wanted: `${dateText(requirement.wanted_at, 10)} ${dayWord(requirement.wanted_at)}`,
          goods: requirement.goods.map(({name, count}) => `${name} ${count}扎`).join('、'),
          image: pictureUrl(requirement.goods[0]?.picture ?? ''),
          bidding_id: quote?.bidding_id ?? '',
          state: ['', '', '已报价', '报价已过期'][nextQuote(requirement, quote)] ?? '',
          isOwn: requirement.member_id === member?.member_id,
        };
      }),
    );
  }),
};
