// One frame for all pages of the platform's web site: `page` says which one it is, the part behind "#" which page of a
// web project. It talks to the app by messages, and asks the platform through the phone that holds it.
const {page} = window;
const $ = selector => document.querySelector(selector);
const main = $('main');
/**
 * Inside the phone app the web view takes the message; in a browser the surrounding window does.
 * The app tells messages apart by their type.
 */
const app = (type, fields) => {
  const text = JSON.stringify({type, ...fields});
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else parent.postMessage(text, '*');
};

/** Elements instead of HTML text: nothing that a record holds can become a tag. */
function el(name, fields = {}, ...children) {
  // Splits a name such as "div.card.shop" into the tag div and the classes "card shop".
  const [tag, ...classes] = name.split('.');
  // Fields are set as properties of the element, not as attributes, so they need the names of the
  // DOM: onclick, inputMode, ariaLabel. A className among them would replace the classes taken
  // from the name.
  const node = Object.assign(document.createElement(tag), {className: classes.join(' ')}, fields);
  // Drops undefined, null and false, so callers can write condition && el(...) as a child. 0 and
  // empty texts are kept. Lists of children are opened one level deep only.
  node.append(...children.flat().filter(child => child !== undefined && child !== null && child !== false));
  return node;
}
/**
 * Replaces everything on the page. Unlike el it drops every falsy value, so a bare 0 or empty text
 * does not appear.
 */
const show = (...nodes) => main.replaceChildren(...nodes.flat().filter(Boolean));
const back = () => app('goBack');
const then = label => el('p.small.note', {}, label);

/**
 * Empty until the app hands over the login through userpuller. ask sends it with each request, and
 * send goes to the login while it is empty.
 */
let token = '';
let asked = 0;
/**
 * Requests without an answer yet, by their number. The number returns as answerTo, so answers may
 * come back in any order.
 */
const waiting = new Map();
addEventListener('message', ({data}) => {
  // Other messages arrive here too; without a known answerTo they find no entry and nothing
  // happens. As the entry is deleted, a repeated answer has no effect.
  const settle = waiting.get(data?.answerTo);
  waiting.delete(data?.answerTo);
  settle?.(data.answer);
});
/** Resolves with {status, msg, data}. */
const ask = (path, params = {}) =>
  new Promise(resolve => {
    waiting.set(++asked, resolve);
    parent.postMessage({ask: asked, path, params, token}, '*');
  });
/** Asks for what a page draws. When no answer comes, it asks again until there is one or the page is left. */
async function read(path, params) {
  // Remembers which drawing of the page this request belongs to; route raises the counter each
  // time it draws.
  const own = routed;
  const answer = await ask(path, params);
  // Once the page has been left, the promise stays unresolved for good. The code that waits for it
  // thus never goes on to draw over the new page.
  if (own !== routed) return new Promise(() => {});
  if (!answer.isLost) return answer;
  // Only a lost answer is retried, after three seconds. A refusal by the platform is returned as
  // an answer, so callers still have to look at status.
  show(then(answer.msg));
  await new Promise(resolve => setTimeout(resolve, 3000));
  return own === routed ? read(path, params) : new Promise(() => {});
}
/** Draws what is asked for, and again whenever it has changed: screens above the page change it. Without a line it stays. */
async function follow(read, draw) {
  // Ends the polling when the page changes, as read does: each round compares this number with the
  // current one.
  const own = routed;
  let known = '';
  const look = async () => {
    const answer = await read();
    if (own !== routed) return;
    // Answers are compared as JSON text, so an unchanged one leaves the page, and anything being
    // typed in it, as it is.
    const text = JSON.stringify(answer);
    // The reader may return one answer or several in an array, as cityMarket does. If one of them
    // is lost, the whole round counts as lost.
    const lost = [answer].flat().find(({isLost}) => isLost);
    if (!lost && text !== known) draw(answer);
    // A lost round keeps the last known text. The message shows only while nothing has been drawn
    // yet; after that the old page stays.
    if (!lost) known = text;
    else if (!known) show(then(lost.msg));
    // The next round is planned only after this one is done, so a slow answer never makes two
    // rounds overlap.
    setTimeout(() => own === routed && look(), 3000);
  };
  await look();
}
/** A button that does one thing, tells the app of it, and then leaves the page; or it hears why not. Visitors log in first. */
function send(label, path, params, tells, refused) {
  // Made with the button and not with the click, so a second press after a failed one carries the
  // same key and can be recognised as the same request.
  const once = `${Date.now()}-${Math.random()}`;
  const button = el('button.main', {
    async onclick() {
      if (!token) return app('login');
      // Stays disabled after a success, since the page is then left; only a refusal enables it
      // again.
      button.disabled = true;
      // Params given as a function are read at the moment of the click, so they hold what is in
      // the inputs by then. A plain object is fixed when the button is made.
      const {status, msg} = await ask(path, {...(typeof params === 'function' ? params() : params), once});
      app('toast', {text: msg});
      if (status !== 1) {
        button.disabled = false;
        return refused?.();
      }
      // The app has to hear of the result before goBack, which leaves the page.
      if (tells) app(tells);
      back();
    },
  });
  button.append(label);
  return button;
}

const field = (name, label, value = '', hint = `请输入${label}`) =>
  el('label', {}, el('span', {}, label), el('input', {name, value, placeholder: hint, autocomplete: 'off'}));
/**
 * Collects every named input on the whole page, including the pay password where payPassword has
 * been drawn. Inputs without a name, such as the checkboxes of an invitation, are left out.
 */
const fields = () =>
  Object.fromEntries([...document.querySelectorAll('input[name]')].map(({name, value}) => [name, value]));

/** What leaves the balance needs the pay password. */
const payPassword = () =>
  el(
    'div.card',
    {},
    el(
      'label',
      {},
      el('span', {}, '支付密码'),
      el('input', {
        name: 'password',
        type: 'password',
        inputMode: 'numeric',
        placeholder: '请输入支付密码',
        autocomplete: 'off',
      }),
    ),
  );

const article = () => {
  // A line that starts with "# " becomes a heading without these two characters; any other line is
  // a paragraph.
  const text = page.text.map(line => (line.startsWith('# ') ? el('h3', {}, line.slice(2)) : el('p', {}, line)));
  return el('article.card', {}, el('h2', {}, page.title), el('p.small', {}, page.date ?? 'Zinquo 平台'), text);
};

const assistantStates = [
  '尚未开通',
  '已订购，等待授权',
  '已授权，等待认证',
  '已开通，可以自动开票',
  '已到期',
  '认证失效',
  '税局登录已失效',
  '服务已停止',
];
/**
 * Shares its index with assistantStates: the step at a position leads on from the state at that
 * position. The last state has no step, so assistant draws no button for it.
 */
const assistantSteps = ['立即开通', '立即授权', '立即认证', '续购服务', '立即续购', '重新认证', '重新登录'];
async function assistant() {
  // Without next the request only reads the state; the button sends next to the same path to move
  // on.
  const {data} = await read('standin/assistant');
  const status = Number(data?.status ?? 0);
  show(
    el(
      'div.card',
      {},
      el('h2', {}, '发票开具助手'),
      el('p', {}, `当前状态：${assistantStates[status]}`),
      el('p.small', {}, '开通后，平台会按买家的抬头自动向税局申请开票。'),
    ),
    assistantSteps[status] && send(assistantSteps[status], 'standin/assistant', {next: '1'}),
  );
}

/**
 * Decides which counters are shown, in which order and under which label. A counter that the
 * platform sends but that is not named here stays hidden.
 */
const countNames = {
  year_count: '系统本年度开票',
  invoice_wait_count: '待开票',
  invoice_succ_count: '已开票',
  complain_doing_count: '重新索要',
  complain_reject_count: '索要被驳回',
  complain_agree_count: '已重开',
  complain_platform_count: '平台介入中',
  complain_succ_count: '申诉完成',
};
async function counts(path, own = {}) {
  // What the platform sends replaces own values of the same name.
  const data = {...own, ...(await read(path)).data};
  // Only counters present in the data are drawn, so buyers and sellers can share this function
  // although they have different ones.
  const known = Object.entries(countNames).filter(([name]) => name in data);
  show(figures(Object.fromEntries(known.map(([name, label]) => [label, data[name]]))));
}

async function shopCounts() {
  const {data} = await read('seller_invoice/get_pbs_status');
  await counts('seller_invoice/get_invoice_count', {year_count: data?.year_invoice?.count ?? 0});
}

async function offlineInvoice(query) {
  const id = query.get('invoice_id') ?? '';
  // With an id the stored invoice fills the form; without one, or when none is found, the form
  // starts empty. On submit the same id goes along, so that record is changed and no second one
  // made.
  const {data = {}} = id ? await read('standin/offline_invoice', {invoice_id: id, read: '1'}) : {};
  show(
    el(
      'div.card',
      {},
      field('title', '发票抬头', data.title),
      field('code', '税号', data.code),
      field('amount', '开票金额', data.amount),
    ),
    send('提交开票', 'standin/offline_invoice', () => ({...fields(), invoice_id: id}), 'sentOfflineInvoice'),
  );
}

/** The price in a group; it leads to the group that takes members now. */
const groupPrice = ({goods_id, group_price, open_group}) => {
  if (!group_price) return null;
  const text = `团购价¥${group_price}`;
  // Without a group that takes members now there is nothing to link to, so the price is shown as
  // plain text.
  if (!open_group) return el('span.small', {}, `${text}，暂未开团`);
  const query = new URLSearchParams({goods_id, group_purchase_id: open_group});
  return el('a.small.group', {href: `#/pagesCentral/goods/index?${query}`}, `${text}，去拼团 ›`);
};
/**
 * Whatever the row does not draw itself stays in wanted. It becomes the query of the purchase
 * link, so the goods page can ask for exactly this offer, with its group or helper.
 */
const goodsRow = ({goods_name, specifications, price, stock, image, supplier_id, supplier_name, ...wanted}) =>
  el(
    'div.row',
    {},
    el('img', {src: image, alt: ''}),
    el(
      'div',
      {},
      el('b', {}, goods_name),
      el('span.small', {}, `${specifications} · 库存${stock}`),
      el(
        'div',
        {},
        el('span.price', {}, `¥${price}`),
        ' ',
        // Only wholesalers have a page of their own here, not who sells a surplus or for others.
        supplier_id && !wanted.helper_id
          ? el('a.small', {href: `#/pagesCentral/store/index?supplier_id=${supplier_id}`}, supplier_name)
          : el('span.small', {style: 'display:inline'}, supplier_name),
      ),
      groupPrice(wanted),
    ),
    el('a.buy', {href: `#/pagesCentral/goods/index?${new URLSearchParams(wanted)}`}, '购买'),
  );

const costLine = ([name, amount]) => el('div.line', {}, el('span', {}, name), el('b', {}, amount));

/** One thing to buy: how many, how it gets to the buyer, and what that costs before it is paid. */
function purchase({goods_name, specifications, price, stock, image, supplier_name, notes, notice, ...ids}) {
  const {goods_id, group_purchase_id, helper_id} = ids;
  // The state of the order form. reckon merges each change into it and sends it whole, and the
  // order is sent from it as well. An empty way leaves the first choice to the platform.
  const wanted = {goods_id, group_purchase_id, helper_id, count: 1, way: ''};
  const count = el('input', {name: 'count', value: 1, inputMode: 'numeric', ariaLabel: '购买数量'});
  const piece = el('span.price', {}, `¥${price}`);
  const ways = el('div.chips');
  const place = el('p.small', {style: 'margin: 8px 0 0'});
  const costs = el('div.card');
  // wanted comes after fields(), so the checked count replaces the text of the input, while the
  // password still comes from the inputs. When the order is refused, reckon gets a fresh price, as
  // stock or price may have changed.
  const buy = send(
    '提交订单',
    'standin/mall_buy',
    () => ({...fields(), ...wanted}),
    '',
    () => reckon(),
  );
  // Numbers the price requests. Typing quickly starts several at once, and only the answer to the
  // latest may be drawn.
  let turn = 0;
  async function reckon(change) {
    Object.assign(wanted, change);
    // A count of 0 is shown as an empty input, so the buyer can clear the number and type another.
    count.value = wanted.count || '';
    // Nothing can be ordered until the price for the present choice has arrived; after a refusal
    // the button stays disabled.
    buy.disabled = true;
    const own = ++turn;
    const {status, msg, data = {}} = await ask('standin/mall_price', wanted);
    if (own !== turn) return;
    if (status !== 1) {
      costs.replaceChildren(el('p', {}, msg));
      // The line comes back, or what was missing has been filled in above the page.
      return setTimeout(() => own === turn && costs.isConnected && reckon(), 3000);
    }
    // Takes over the way that the platform settled on and the total that is about to be shown, so
    // the order carries the sum that the buyer saw.
    Object.assign(wanted, {way: data.way, pay: data.pay});
    piece.textContent = `¥${data.price}`;
    place.textContent = data.place ?? '';
    ways.replaceChildren(
      ...data.ways.map(({way, name}) =>
        el(way === data.way ? 'button.on' : 'button', {onclick: () => reckon({way})}, name),
      ),
    );
    // Spreading a missing value adds nothing, so the lines for a group, a sale, a coupon or a
    // share appear only when there is one. The order here is the order on the page.
    const lines = {
      ...(data.team && {拼团: data.team}),
      ...(data.sale && {活动价: data.sale}),
      花材: `¥${data.goods}`,
      ...(data.coupon && {优惠券: data.coupon}),
      运费: data.freight,
      打包费: `¥${data.packing}`,
      ...(data.share && {平台抵扣: `-¥${data.share}`}),
      合计: `¥${data.pay}`,
    };
    costs.replaceChildren(...Object.entries(lines).map(costLine));
    buy.disabled = false;
  }
  // The buttons never go below 1, even from an emptied input: 0 - 1 gives 1.
  const step = (label, by) =>
    el(
      'button',
      {ariaLabel: label, onclick: () => reckon({count: Math.max(1, wanted.count + by)})},
      by > 0 ? '+' : '−',
    );
  // Takes out everything but digits: "1a2" counts as 12, and an empty input as 0.
  count.oninput = () => reckon({count: Number(count.value.replace(/\D/g, ''))});
  show(
    el(
      'div.card',
      {},
      el('img.big', {src: image, alt: ''}),
      el('h2', {}, goods_name),
      el('p.small', {}, `${specifications} · 库存${stock} · ${supplier_name}`),
      el('div', {}, piece, ' ', groupPrice(ids)),
      el('div.steps', {}, el('span', {}, '购买数量'), step('减少', -1), count, step('增加', 1)),
      ways,
      place,
    ),
    costs,
    payPassword(),
    buy,
    Object.entries({购买须知: notes, 店铺公告: notice}).map(
      ([title, text]) =>
        text &&
        el(
          'div.card',
          {style: 'margin-top:12px'},
          el('h3', {}, title),
          el('p.small', {style: 'white-space:pre-line'}, text),
        ),
    ),
  );
  // Must follow show: after a refusal the retry goes on only if the costs card is part of the
  // page.
  reckon({});
}
/** How an after-sale case stands, for its buyer. Once the supplier has answered, it is the buyer's turn. */
function afterSale(refund_id) {
  let last;
  // What is being typed stays while the line is gone.
  const read = async () => {
    const answer = await ask('standin/mall_refund', {refund_id});
    // A failed answer is replaced by the last good one. follow then sees the same text as before
    // and does not redraw. Only while there is no good answer yet is the failure itself passed on.
    if (answer.status === 1 || !last) last = answer;
    return last;
  };
  return follow(read, answer => drawAfterSale(refund_id, answer));
}
function drawAfterSale(refund_id, {status, msg, data}) {
  if (status !== 1) return show(then(msg));
  const {state, text, until, amount, claim, reason, answer, log} = data;
  // Whoever does not answer in time has agreed.
  const ends = {1: `商家在${until}前未处理，将自动同意退款`, 2: `请在${until}前处理，超时视为同意`}[state];
  // What the supplier answered is added line by line, each only when it exists. An agreed refund
  // says what becomes of the claim too, while a refused one leaves that line out.
  const lines = {
    申请原因: reason,
    申请退款: `¥${amount}`,
    ...(claim && {索赔: claim}),
    ...(answer && {商家处理: answer.agrees ? `同意退款¥${answer.amount}` : '拒绝退款'}),
    ...(answer?.agrees && claim && {商家赔付: answer.claim > 0 ? `¥${answer.claim}` : '不同意赔付'}),
    ...(answer?.reason && {商家说明: answer.reason}),
  };
  // Both answers go to the same path, with agrees '1' to accept the supplier's decision and '0' to
  // ask for arbitration. Only the latter sends the typed reason.
  const accept = send(answer?.agrees ? '同意' : '接受拒绝', 'standin/mall_refund_answer', {refund_id, agrees: '1'});
  if (!answer?.agrees) accept.classList.add('pale');
  show(
    el('div.card', {}, el('h2', {}, text), ends && el('p.small', {}, ends)),
    el('div.card', {}, Object.entries(lines).map(costLine)),
    state === '2' &&
      el(
        'div.card',
        {},
        field('reason', '仲裁原因', '', '不同意时请说明原因'),
        accept,
        send('申请仲裁', 'standin/mall_refund_answer', () => ({refund_id, agrees: '0', ...fields()})),
      ),
    el(
      'div.card',
      {},
      log.map(entry => el('p', {}, entry.title, el('br'), el('span.small', {}, `${entry.time} ${entry.text}`))),
    ),
  );
}

/** What members of the city look for and offer; quotes are made on a screen above it. */
function cityMarket() {
  setTitle('同城花市');
  // Opens a screen of the app above this page. The page stays underneath and goes on polling, so
  // it shows a new quote by itself.
  const open = ({order_id, bidding_id}) =>
    app('toPage', {url: `zinquo://HcPurchaseNeedOfferPage?${new URLSearchParams({order_id, bidding_id})}`});
  const row = wanted =>
    el(
      'div.row',
      {},
      el('img', {src: wanted.image, alt: ''}),
      el(
        'div',
        {},
        el('b', {}, wanted.goods),
        el('span.small', {}, `${wanted.buyer} · ${wanted.place}`),
        el('div', {}, el('span.small', {}, `${wanted.wanted}发货`)),
      ),
      el('button.buy', {onclick: () => open(wanted)}, wanted.isOwn ? '查看' : wanted.state || '去报价'),
    );
  // City goods name their price and picture differently, so these are renamed for goodsRow. The
  // remaining fields are dropped on purpose here, because goodsRow would put them into the
  // purchase link.
  const offer = ({goods_id, goods_name, specifications, stock, supplier_id, supplier_name, ...own}) =>
    goodsRow({
      ...{goods_id, goods_name, specifications, stock, supplier_id, supplier_name},
      ...{price: own.goods_amount, image: own.goods_image},
    });
  const part = (title, rows, none) => el('div.card', {}, el('h3', {}, title), rows.length ? rows : then(none));
  // Asks for both lists together and draws them as one. The defaults keep an answer without data
  // from breaking the page; that part then shows its empty text.
  return follow(
    () => Promise.all([ask('standin/mall_requirements'), ask('hc_goods/getAllCityGoods')]),
    ([{data: wanted = []}, {data: {city_data = []} = {}}]) =>
      show(
        part('求购', wanted.map(row), '暂时没有求购'),
        part('同城花材', city_data.map(offer), '附近暂时没有在售的花材'),
      ),
  );
}
/** Coupons of all shops or one, in parts: to claim, to help others to, and the member's own. */
async function coupons(query) {
  // Draws nothing itself: it returns rows by heading, and mall chooses which parts to show on
  // which page.
  const {data = {}} = await read('standin/mall_coupons', Object.fromEntries(query));
  const row = (coupon, note, label, path, params) => {
    const act = async () => {
      const {msg} = await ask(path, params);
      app('toast', {text: msg});
      // Claiming or helping changes the lists, so the whole page is read and drawn again, whether
      // or not the request succeeded.
      route();
    };
    return el(
      'div.row',
      {},
      el('b.price', {}, coupon.value),
      el(
        'div',
        {},
        el('b', {}, coupon.name),
        el('span.small', {}, `${coupon.supplier_name} · ${coupon.terms}`),
        note && el('div', {}, note),
      ),
      label && el('button.buy', {onclick: act}, label),
    );
  };
  const small = text => el('span.small', {}, text);
  // A member's own coupon has no button. It shows either how many friends are still missing or,
  // once none is, when it can be used.
  const own = data.own?.map(coupon =>
    row(coupon, small(coupon.missing ? `还差${coupon.missing}位好友助力` : `${coupon.until}可用`)),
  );
  const offered = data.offered?.map(({coupon_id, ...coupon}) =>
    row(coupon, '', '领取', 'hc_SupplierCoupon/pickSupplierCoupon', {coupon_id}),
  );
  const helped = data.helped?.map(({claim_id, ...coupon}) =>
    row(coupon, small(`${coupon.member_name}还差${coupon.missing}位`), '助力', 'standin/mall_coupon_help', {claim_id}),
  );
  // The keys are the headings on the page, and mall picks parts by them, so a changed heading must
  // be changed there too. Lists that the platform leaves out become empty ones.
  return {可领取: offered ?? [], 帮好友助力: helped ?? [], 我的优惠券: own ?? []};
}
/** An invitation to sell somebody's group-buy: which of its goods, and where prices are free, for how much. */
async function invitation(id) {
  if (!id) return [];
  const {status, msg, data} = await read('standin/mall_help_offer', {id});
  if (status !== 1) return [then(msg)];
  const row = ({goods_id, name, price, earning, supply, least}) => {
    // The price may be set only where a supply price is given, and only before joining; afterwards
    // it is shown as a plain text.
    const isFree = supply && !data.is_joined;
    const gain = el('b', {}, `每件赚¥${earning}`);
    // The goods_id is the name of the input, so fields() sends each price under the id of its
    // goods.
    const own = isFree && field(goods_id, '我的售价', price);
    if (own)
      own.oninput = ({target}) => {
        // With a supply price of 10, typing 12.5 shows 2.50 and typing 8 shows 0.00. A text that
        // is no number gives NaN, which || 0 turns into 0.
        gain.textContent = `每件赚¥${Math.max(0, target.value - supply || 0).toFixed(2)}`;
      };
    const terms = [supply && `供货价¥${supply}`, isFree ? `售价不低于¥${least}` : `售价¥${price}`].filter(Boolean);
    const title = el('span', {}, name, el('span.small', {}, terms.join('，')));
    // Has no name, so fields() passes over it; chosen reads the ticked ones by their class. Where
    // goods are not optional there is no checkbox, and goods_ids is sent empty.
    const choice = data.is_optional && el('input.pick', {type: 'checkbox', checked: true, value: goods_id});
    return el('div.offer', {}, el('label.line', {}, choice, title, gain), own);
  };
  const chosen = () => [...document.querySelectorAll('.pick:checked')].map(({value}) => value).join();
  return [
    el('h3', {}, data.title),
    ...data.goods.flatMap(row),
    data.is_joined
      ? then('您正在帮卖该团购')
      : send('我要帮卖', 'standin/mall_help_join', () => ({...fields(), id, goods_ids: chosen()})),
  ];
}
/** What somebody has sold, which opens the order, or offers. */
function ownGoods(path, query, empty) {
  // Only rows with a url react to a click and show the arrow.
  const row = ({name, about, amount, url}) =>
    el(
      url ? 'div.row.link' : 'div.row',
      {onclick: () => url && app('toPage', {url: `zinquo://${url}`})},
      el('div', {}, el('b', {}, name), el('span.small', {}, about)),
      el('b.price', {}, `¥${amount}${url ? ' ›' : ''}`),
    );
  return follow(
    () => ask(path, Object.fromEntries(query)),
    ({status, msg, data = []}) =>
      show(data.length ? el('div.card', {}, data.map(row)) : then(status === 1 ? empty : msg)),
  );
}
/**
 * Pages with a layout of their own return early, and whatever path is left is drawn as a list of
 * goods.
 */
async function mall(path, query) {
  document.body.className = 'green';
  if (path === 'pagesSameCity/releaseList/index') return ownGoods('standin/mall_released', query, '还没有发布闲置花材');
  if (path.startsWith('pagesSameCity/order')) return ownGoods('standin/mall_sold', query, '暂时没有相关订单');
  if (path === 'pagesOrder/afterSalesDetails/index') return afterSale(query.get('refund_id'));
  // The same path serves two pages, and tabIndex 2 is the one for the city market.
  const isCity = path === 'pages/flowerFarmer/index' && query.get('tabIndex') === '2';
  if (isCity || path === 'pagesPublish/demand/index') return cityMarket();
  if (path === 'pagesPublish/flowerMaterials/index')
    return show(
      el('div.card', {}, field('name', '花材名称'), field('price', '单价'), field('stock', '数量')),
      send('发布余货', 'standin/mall_surplus', fields),
      then('买家到您的店铺自提，或由您送货上门，运费到付。'),
    );
  if (path.startsWith('pagesCoupon/')) {
    // Empty parts are left out. The page of the member's own coupons shows only that part, while
    // other coupon pages show all three.
    const parts = Object.entries(await coupons(query)).filter(
      ([title, rows]) => rows.length && (title === '我的优惠券' || path !== 'pagesCoupon/zqCoupon/index'),
    );
    const cards = parts.map(([title, rows]) => el('div.card', {}, el('h3', {}, title), rows));
    return show(cards.length ? cards : then('暂时没有优惠券'));
  }
  const isHelpSale = path === 'pagesHelpSold/hall/index';
  const {
    status,
    msg,
    data = [],
  } = await read(isHelpSale ? 'standin/mall_help_sale' : 'standin/mall_goods', Object.fromEntries(query));
  // The goods page uses the same request as the lists. Exactly one item opens the purchase form;
  // none or several fall through to the list below.
  if (path === 'pagesCentral/goods/index' && data.length === 1) return purchase(data[0]);
  // Only a wholesaler's page shows coupons above its goods. Elsewhere the defaults leave both
  // parts empty and nothing more is asked for.
  const {可领取: open = [], 帮好友助力: helped = []} = path === 'pagesCentral/store/index' ? await coupons(query) : {};
  const above = isHelpSale ? await invitation(query.get('id')) : [...open, ...helped];
  show(
    path === 'pages/home/index' && el('a', {href: '#/pagesCoupon/center/index'}, el('div.card', {}, '领券中心 ›')),
    above.length > 0 && el('div.card', {}, above),
    data.length ? el('div.card', {}, data.map(goodsRow)) : then(status === 1 ? '暂时没有在售的花材' : msg),
  );
}

const figures = counted =>
  el(
    'div.counts',
    {},
    Object.entries(counted).map(([label, count]) =>
      el('div', {}, el('b', {}, String(count)), el('span.small', {}, label)),
    ),
  );
/** Where buyers of a wholesaler send goods back to. */
async function returnAddress() {
  document.body.className = 'green';
  // The same path reads and saves: without fields it returns the address, and the button below
  // sends the inputs to it.
  const {status, msg, data = {}} = await read('standin/mall_return_address');
  if (status !== 1) return show(then(msg));
  show(
    el(
      'div.card',
      {},
      field('name', '收件人', data.name),
      field('mobile', '联系电话', data.mobile),
      field('address', '退货地址', data.address),
    ),
    send('保存', 'standin/mall_return_address', fields),
  );
}
const storeEmpty = {
  'pagesOrder/manage/index': 'Nookery暂时没有订单',
  'pagesCustomer/manage/index': 'Nookery还没有客户',
  'pagesIm/list/index': '还没有客户消息',
};
const serviceText = ({vip_status, vip_end_time}) => {
  if (vip_status === '0') return '尚未开通';
  // vip_end_time is in seconds and Date takes milliseconds.
  const day = new Date(vip_end_time * 1000).toLocaleDateString('zh-CN');
  return vip_status === '2' ? `已于${day}到期` : `使用中，${day}到期`;
};
/** The member's own micro-store, as its florist manages it. */
async function store(path) {
  const {data = {}} = await read('user/get_nk_info');
  // Everything below needs a micro-store, so a member without one gets the offer to open it,
  // whichever page was asked for.
  if (!data.nk_shop_id)
    return show(
      el(
        'div.card.shop',
        {},
        el('h2', {}, '还没有开通Nookery'),
        el('p.small', {}, '开通后，顾客可以直接在您的Nookery下单。'),
      ),
      send('立即开通', 'standin/nk_open', {}),
    );
  if (path === 'pagesGoods/manage/index') return shopHome(data.nk_shop_id, '商品管理');
  if (storeEmpty[path]) return show(then(storeEmpty[path]));
  const today = [
    el('div.card.shop', {}, data.shop_logo && el('img', {src: data.shop_logo, alt: ''}), el('h2', {}, data.shop_name)),
    figures({今日订单: data.today_order_count, 在售商品: data.sale_goods_count, 客户: data.custom_count}),
  ];
  if (path === 'pagesShop/data/index') return show(...today);
  // The links come from the titles of this project, so a page added to projectTitles.nkstore
  // appears here without further change.
  const tools = Object.entries(projectTitles.nkstore).map(([page, title]) =>
    el('a', {href: `#/${page}`}, el('div.row', {}, el('div', {}, el('b', {}, title)))),
  );
  show(
    ...today,
    el('div.card', {}, tools),
    el('div.card', {}, el('h3', {}, '营销服务'), el('p', {}, serviceText(data))),
    payPassword(),
    send(`${data.vip_status === '0' ? '开通' : '续费'}一年，从余额支付¥${data.vip_fee}`, 'standin/nk_service', fields),
  );
}
/** One florist's shop, as customers see it. */
async function shopHome(shop_k, title) {
  const {status, msg, data = {}} = await read('standin/nk_shop', {shop_k});
  if (status !== 1) return show(then(msg));
  // A title from the caller wins, as on the florist's own goods page; customers see the name of
  // the store.
  setTitle(title ?? data.store_name);
  const goods = data.goods.map(({name, price, image}) =>
    el(
      'div.row',
      {},
      el('img', {src: image, alt: ''}),
      el('div', {}, el('b', {}, name), el('span.price', {}, `¥${price}`)),
    ),
  );
  show(
    el(
      'div.card.shop',
      {},
      el('img', {src: data.store_label, alt: ''}),
      el('h2', {}, data.store_name),
      el('p.small', {}, data.store_address),
      data.hours && el('p.small', {}, data.hours),
      data.store_description && el('p.small', {}, data.store_description),
    ),
    goods.length > 0 ? el('div.card', {}, goods) : then('还没有上架的商品'),
  );
}
/**
 * The position is the statusIndex of the address. 0 stands for no particular state, and an unknown
 * index falls back to an empty text.
 */
const boughtStates = ['', '待付款的', '待发货的', '待收货的', '退款中的'];
const customerEmpty = {
  'pagesOrder/list/index': query => `暂时没有${boughtStates[query.get('statusIndex')] ?? ''}鲜花订单`,
  'pagesGoods/myReviews/index': () => '暂时没有待评价的鲜花',
};
async function customerHome(name, none) {
  app('showRoleHover');
  const {data = []} = await read('standin/nk_shops');
  const shops = data.map(({shop_k, store_name, store_address, store_label}) =>
    el(
      'a',
      {href: `#/pagesShopping/home/index?shop_k=${shop_k}`},
      el(
        'div.row',
        {},
        el('img', {src: store_label, alt: ''}),
        el('div', {}, el('b', {}, store_name), el('span.small', {}, store_address)),
      ),
    ),
  );
  // When a page has nothing of its own to list, its message comes first and the shops nearby
  // follow as a way on.
  show(
    none && then(none),
    el('div.card', {}, el('h2', {}, none ? '附近的花店' : name), el('p.small', {}, '当天鲜花送到家')),
    shops.length > 0 && el('div.card', {}, shops),
  );
}

async function chat(query) {
  // paramObj holds JSON. With a conversationName the page is that conversation, and without one it
  // is the list of all.
  const {conversationName: partner, chatName} = JSON.parse(query.get('paramObj') || '{}');
  if (partner) {
    const {data = []} = await read('host/messages', {partner});
    const input = el('input', {placeholder: '输入消息'});
    const form = el(
      'form.say',
      {
        async onsubmit(event) {
          event.preventDefault();
          if (!input.value.trim()) return;
          // Waits for the message to be stored, then draws the conversation anew, which also
          // empties the input. It does not go through route, so routed stays the same.
          await ask('host/say', {partner, text: input.value.trim()});
          chat(query);
        },
      },
      input,
      el('button', {}, '发送'),
    );
    setTitle(chatName || '聊天');
    show(
      el(
        'div.chat',
        {},
        data.map(({text, mine}) => el(mine ? 'p.mine' : 'p', {}, text)),
      ),
      form,
    );
    // Brings the latest message and the input into view once everything is drawn.
    return scrollTo(0, document.body.scrollHeight);
  }
  // No title here, for the bar of the app above has one.
  setTitle('');
  const {data = []} = await read('host/chats');
  const rows = data.map(({showName, faceUrl, displayString, sender}) => {
    // Must be encoded as a whole, since names may contain characters such as & that would end the
    // parameter.
    const paramObj = encodeURIComponent(JSON.stringify({conversationName: sender, chatName: showName}));
    return el(
      'a',
      {href: `?paramObj=${paramObj}&isNew=1`},
      el(
        'div.row.round',
        {},
        el('img', {src: faceUrl || '/pictures/world/avatars/0.png', alt: ''}),
        el('div', {}, el('b', {}, showName), el('span.small', {}, displayString)),
      ),
    );
  });
  show(rows.length ? el('div.card', {}, rows) : then('还没有会话'));
}

const projectTitles = {
  hcsc: {
    'pagesPublish/flowerMaterials/index': '发布余货',
    'pagesPublish/demand/index': '发布求购',
    'pagesCentral/store/index': '批发商店铺',
    'pagesCentral/goods/index': '花材详情',
    'pagesFlowerFarmer/index': '花农直供',
    'pages/flowerFarmer/index': '花农直供',
    'pagesOrder/afterSalesDetails/index': '售后详情',
    'pagesCoupon/center/index': '领券中心',
    'pagesCoupon/zqCoupon/index': '我的优惠',
    'pagesSameCity/orderList/index': '同城订单',
    'pagesSameCity/releaseList/index': '闲置花材',
    'pagesHelpSold/hall/index': '帮卖大厅',
    'pagesFlashSale/index': '限时抢购',
  },
  nkstore: {
    'pagesGoods/manage/index': '商品管理',
    'pagesCustomer/manage/index': '客户管理',
    'pagesShop/data/index': '店铺数据',
    'pagesOrder/manage/index': '订单管理',
    'pagesIm/list/index': '客户消息',
  },
  nkstore_customer: {
    'pagesOrder/list/index': '我的鲜花订单',
    'pagesGoods/myReviews/index': '我的评价',
    'pagesShopping/home/index': '花店主页',
    'pagesCommon/sharePoster': '分享海报',
  },
  hc_supplier: {
    'merchantSend/mersendtype/index': '选择商品',
    'sellingGoods/editProduct/index': '编辑商品',
    'pagesNotice/index': '店铺公告',
    'pagesAddress/index': '退货地址',
  },
};
const projectNames = {
  hcsc: '花材商城',
  nkstore: '我的Nookery',
  nkstore_customer: '同城买花',
  hc_supplier: '批发商中心',
  new_zinquo: 'Zinquo',
};
/**
 * Each entry pairs a title with the function that draws the page. They apply only to the project
 * new_zinquo; project checks this before it looks here.
 */
const mainPages = {
  'pagesAutomaticInvoicing/service/index': ['发票开具助手', assistant],
  'pagesAutomaticInvoicing/permission/index': ['助手授权', assistant],
  'pagesAutomaticInvoicing/auth/index': ['助手认证', assistant],
  'pagesAutomaticInvoicing/data/index': ['开票统计', shopCounts],
  'pagesInvoice/releaseCount/index': ['发票统计', () => counts('buyer_invoice/get_invoice_count')],
  'pagesAutomaticInvoicing/InvoiceNow/index': ['线下订单开票', offlineInvoice],
};

function project() {
  // "#/pagesCentral/goods/index?goods_id=5" gives the path "pagesCentral/goods/index" and the
  // search "goods_id=5". Without a hash both are empty.
  const [path = '', search = ''] = location.hash.replace(/^#\/?/, '').split('?');
  const query = new URLSearchParams(search);
  // The title comes from mainPages, else from the project's own titles, else from the project's
  // name. A path without a title thus still gets a heading.
  const [title = projectTitles[page.project]?.[path] ?? projectNames[page.project], draw] =
    page.project === 'new_zinquo' ? (mainPages[path] ?? []) : [];
  setTitle(title);
  if (draw) return draw(query);
  if (page.project === 'hcsc') return mall(path, query);
  if (path === 'pagesAddress/index') return returnAddress();
  if (page.project !== 'nkstore_customer') return store(path);
  // A page made for one shop names it in page.shop; otherwise the address may name one. With
  // neither, the customer sees the list of shops.
  const shop = page.shop ?? query.get('shop_k');
  return shop ? shopHome(shop) : customerHome(title, customerEmpty[path]?.(query));
}

/** What a member of the academy has shared: its head, and the way to the app's own screen. */
function sharedPage() {
  document.body.className = 'green';
  const query = Object.fromEntries(new URLSearchParams(location.search));
  const draw = ({status, msg, data}) => {
    if (status !== 1) return show(then(msg));
    // lacks says what the member must still do first. Its text and button then take the place of
    // the invitation's button, which appears only on the place org/invite.
    const {title, text, image, url, lacks} = data;
    show(
      el(
        'div.card',
        {},
        el('img.big', {src: image, alt: ''}),
        el('h2', {}, title),
        el('p.small', {}, text),
        lacks && el('p', {}, lacks.text),
      ),
      lacks
        ? el('button.main', {onclick: () => app('toPage', {url: lacks.url})}, lacks.way)
        : page.place === 'org/invite' && send('接受邀请', 'standin/academy_join', query),
      el('button.main', {onclick: () => app('toPage', {url})}, '在Zinquo中打开'),
    );
  };
  return follow(() => ask('standin/academy_page', {...query, place: page.place}), draw);
}

/** Where a class of the academy is held: to be reserved, seen live or seen again. */
async function liveRoom() {
  document.body.className = 'green';
  const id = new URLSearchParams(location.search).get('id');
  const {status, msg, data} = await read('standin/live_room', {id});
  if (status !== 1) return show(then(msg));
  const {title, text, image, teacher, film, note, isReserved} = data;
  // With a film there is something to play, and the reserve button is left out. Without one the
  // picture stands in its place.
  const picture = film
    ? el('video.big', {src: film, poster: image, controls: true, autoplay: true, playsInline: true})
    : el('img.big', {src: image, alt: ''});
  show(
    el('div.card', {}, picture, el('h2', {}, title), el('p', {}, text), el('p.small', {}, `${teacher} · ${note}`)),
    !film && (isReserved ? then('已预约，开播时会提醒您') : send('预约直播', 'standin/live_reserve', {id})),
  );
}

/** How many days the member has studied, and what that has brought; one studies on a screen above. */
const checkIn = () => follow(() => ask('standin/check_in'), drawCheckIn);
/**
 * The defaults draw 0 days and no rewards when an answer brings no data.
 */
function drawCheckIn({data: {days = 0, isToday, pool = []} = {}}) {
  show(
    figures({已打卡天数: days, 今日打卡: isToday ? '已完成' : '未完成'}),
    pool.length > 0 &&
      el(
        'div.card',
        {},
        el('h3', {}, '我的奖励池'),
        pool.map(reward => el('p', {}, reward)),
      ),
    article(),
    el('button.main', {onclick: () => app('toPage', {url: 'zinquo://ZurIvLessonListPage'})}, '去学习'),
  );
}

/**
 * page.kind chooses the entry and route calls it without arguments. Each is a function, so nothing
 * is built or asked for before its page is drawn.
 */
const kinds = {
  article: () => show(article()),
  contract: () => show(article(), send('同意并签署', 'standin/sign', {kind: page.contract})),
  systemFee: () => show(article(), payPassword(), send('立即支付', 'standin/system_fee', fields)),
  importOrder: () => show(article(), send('导入订单', 'standin/import_order')),
  academy: sharedPage,
  live: liveRoom,
  checkIn,
  /** To screens of the app, by their routes. */
  ways: () =>
    show(
      article(),
      Object.entries(page.ways).map(([name, route]) =>
        el('button.main', {onclick: () => app('toPage', {url: `zinquo://${route}`})}, name),
      ),
    ),
  chat: () => chat(new URLSearchParams(location.search)),
  project,
};
/**
 * Grows by one with each drawing. read and follow keep the value they started with and stop when
 * it no longer matches.
 */
let routed = 0;
const route = () => {
  // Has to come before the drawing: requests of the previous page are out of date from here on,
  // and the new ones must remember the new number.
  routed++;
  return kinds[page.kind]();
};

/**
 * Keeps the title of the document and the visible heading alike. setBar reads document.title later
 * to decide whether an own bar is worth showing.
 */
function setTitle(title) {
  document.title = title;
  $('h1').textContent = title;
}
/** The app says what stands above the page: only without a title bar the page draws its own. */
let isFirstPage = () => false;
window.setBar = (type, canClose) => {
  // The app has answered, so the fallback below must not overrule it. untold is declared further
  // down, so setBar can run only after the script has reached that line.
  clearTimeout(untold);
  // The address at the time of this call counts as the first page. Going to another one makes
  // isFirstPage false, and coming back makes it true again.
  const first = location.hash;
  // A conversation was opened from the list, so it can go back to it.
  const isInner = document.referrer.includes('paramObj=');
  isFirstPage = () => !canClose && !isInner && location.hash === first;
  // visibility hides the button but keeps its space, so the title does not move.
  $('.back').style.visibility = isFirstPage() ? 'hidden' : '';
  $('header').hidden = type === '2' || (isFirstPage() && !document.title);
};
// Called by the app
window.userpuller = (_mall, _academy, ofPlatform) => {
  // Draws again only when the login has changed. A repeated call with the same token leaves the
  // page and its inputs alone.
  const before = token;
  token = ofPlatform ?? '';
  if (token !== before) route();
};
// These three do nothing, but whoever calls them on the window finds a function and not an error.
window.nkImLogin = () => {};
window.getUserInfo = () => {};
window.clearMsgRead = () => {};

$('.back').onclick = back;
setTitle(page.title ?? '');
// Links that start with "#" do not load the document again, so the new page has to be drawn from
// here, starting at the top.
addEventListener('hashchange', () => {
  $('.back').style.visibility = isFirstPage() ? 'hidden' : '';
  scrollTo(0, 0);
  route();
});
app('getBar');
// Opened outside the app nobody calls `setBar`, so the page shows its own bar.
const untold = setTimeout(() => window.setBar('1', true), 500);
// Draws at once, with an empty token if the app has not given one yet; userpuller draws again when
// it does.
route();
