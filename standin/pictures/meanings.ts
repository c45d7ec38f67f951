/*
 * Turns the words of a picture's name into a symbol and a pair of colours. The table is written
 * for people, one row per symbol with its words in a single string; at load it is spread into a
 * map from word to meaning, and meaningOf reads that map from the last word of a name back to the
 * first. Nothing is changed after loading. The words must come in small letters and already split,
 * as PictureName supplies them, because the map is asked for exact keys. The symbols file is
 * imported for its type alone, so its drawings are not loaded from here.
 */
import type symbols from './symbols.json';

/**
 * The names come from the keys of the JSON file, so a row in the table with a symbol that the file
 * lacks does not compile. A new symbol has to be added there first.
 */
export type SymbolName = keyof typeof symbols;

/** Light and deep colour of a round tile. */
export const tones = {
  red: ['#ff9a87', '#f4504a'],
  orange: ['#ffc07a', '#f58634'],
  amber: ['#ffd977', '#f3a91f'],
  green: ['#8fdba4', '#33ac63'],
  teal: ['#84dccf', '#22a79a'],
  blue: ['#93c4fb', '#4183e6'],
  violet: ['#c3b0f7', '#8463dc'],
  pink: ['#ffb0c4', '#ec6189'],
} as const;

/**
 * Ties the second column of the table to the keys of tones: a misspelt colour fails to compile
 * instead of giving undefined when the map is built.
 */
type Tone = keyof typeof tones;

/** Words that a picture's name may hold, and the symbol and colour that tell their meaning. */
const table: [SymbolName, Tone, words: string][] = [
  ['chevron-left', 'red', 'back return'],
  ['house', 'teal', 'home'],
  ['store', 'orange', 'store shop mentou saas findstore shops nk nkstore micro'],
  ['shopping-cart', 'green', 'cart buy hcbuy hcsc mall'],
  ['shopping-bag', 'pink', 'goods bag buyer'],
  ['flower', 'pink', 'flower flowers florist'],
  ['flower-2', 'red', 'bouquet'],
  ['clipboard-pen', 'red', 'place placeorder release'],
  ['sprout', 'green', 'newcomer beginner newbie novice growth xinsou'],
  ['clipboard-list', 'red', 'order orders'],
  ['clipboard-check', 'orange', 'receive accept take getorder'],
  [
    'file-text',
    'blue',
    'rule rules agree protocol article descript jyxk yyzz license dealrule text file pdf info information',
  ],
  ['receipt-text', 'orange', 'invoice bill jymx detail'],
  ['package', 'amber', 'material pifa packaging box publish'],
  ['package-check', 'teal', 'group'],
  ['truck', 'blue', 'delivery logistics wait send supplier wholesale'],
  ['bike', 'teal', 'courier ps third'],
  ['map-pin', 'red', 'address location local city daohang area sheng'],
  ['map', 'teal', 'map'],
  ['navigation', 'red', 'navi daohang'],
  ['locate-fixed', 'blue', 'reset locate'],
  ['search', 'blue', 'search find nkd'],
  ['message-circle-more', 'green', 'message im wechat weixin wx sms pop'],
  ['messages-square', 'blue', 'comment evaluate evaluation toevaluate'],
  ['bell', 'orange', 'notice notification bell remind'],
  ['user-round', 'blue', 'mine user person customer profile member qq'],
  ['users-round', 'violet', 'customers team account subaccount partner'],
  ['school', 'violet', 'org organization training'],
  ['mail', 'pink', 'invite friends'],
  ['user-round-check', 'teal', 'identity auth authentication certificate'],
  ['user-round-plus', 'violet', 'enrollment enroll apply sign'],
  ['graduation-cap', 'violet', 'zuriv iv academy hy'],
  ['presentation', 'orange', 'teacher famous'],
  ['book-open', 'violet', 'lesson course lessons study learn help wenti question'],
  ['play', 'red', 'play'],
  ['pause', 'red', 'pause'],
  ['video', 'red', 'video live'],
  ['camera', 'blue', 'camera photo photos'],
  ['image-plus', 'blue', 'addpicture tianjiapic upload'],
  ['image', 'blue', 'img picture image pic album'],
  ['plus', 'red', 'add bankbtn'],
  ['copy', 'blue', 'copy'],
  ['chevron-right', 'red', 'more next'],
  ['layout-grid', 'blue', 'all other others manage menu'],
  ['trophy', 'amber', 'rank trophy rise paihang'],
  ['medal', 'amber', 'medal base'],
  ['crown', 'amber', 'crown vip kthy'],
  ['star', 'amber', 'star collect favorites guanzhu follow gold integral point points youzhi'],
  ['heart', 'red', 'heart like zan love'],
  ['thumbs-up', 'orange', 'honest zhi'],
  ['thumbs-down', 'blue', 'cai'],
  ['hand-heart', 'pink', 'service hchelp helpsale feedback fankui suggest'],
  ['hand-coins', 'amber', 'sale sell xzsale surplus surplusflower releasexz rebate'],
  ['handshake', 'teal', 'cooperation union corvane cv'],
  ['ticket-percent', 'orange', 'coupon coupons quan discount allowance'],
  ['gift', 'red', 'gift get free welfare reward redpacket packet active activity'],
  ['badge-percent', 'red', 'promotion tuiguang recommend activity price baojia'],
  ['wallet', 'orange', 'wallet financial finance withdraw money income balance'],
  ['credit-card', 'blue', 'card pay yhk zfb paypal'],
  ['shield-check', 'green', 'deposit margin bzj safe check security ktzz honestplan guarantee'],
  ['japanese-yen', 'amber', 'amount recharge'],
  ['chart-column', 'blue', 'data statistic datas graph statistics'],
  ['chart-line', 'violet', 'trend weekly analysis'],
  ['settings', 'blue', 'set setting settings'],
  ['headset', 'teal', 'official kefu contact'],
  ['phone', 'green', 'tel phone call'],
  ['printer', 'blue', 'printer print saomiao'],
  ['qr-code', 'teal', 'qr ewm erweima qrcode 2code code wxcode'],
  ['scan-text', 'teal', 'scan ocr ai verification verify cameraplaceorder'],
  ['link', 'red', 'link'],
  ['share-2', 'orange', 'share'],
  ['upload', 'blue', 'top istop'],
  ['pencil', 'orange', 'edit modify'],
  ['trash-2', 'red', 'delete delte trash del clear'],
  ['eye', 'blue', 'eye preview open'],
  ['lock', 'blue', 'lock nolock password'],
  ['triangle-alert', 'orange', 'warn warning warm error err jingshi tishi violationpenalty complaint tousu ts report'],
  ['info', 'orange', 'zhushi tip prompt ring guanyu about'],
  ['circle-question-mark', 'blue', 'question explain wenhao'],
  ['clock', 'amber', 'time clock chaoshi await hourly dengdai duration'],
  ['alarm-clock', 'orange', 'alarm limit kill'],
  ['calendar-days', 'blue', 'calendar date day'],
  ['calendar-check', 'red', 'signin baoyue'],
  ['refresh-cw', 'blue', 'refresh reload replay'],
  ['repeat', 'blue', 'change changeidentity transfer zhuandan role'],
  ['history', 'blue', 'history record'],
  ['wifi-off', 'blue', 'network offline'],
  ['rocket', 'orange', 'rocket jisutui fastpush fast quick'],
  ['zap', 'amber', 'shandian lightning areapush'],
  ['flame', 'red', 'hot fire'],
  ['megaphone', 'red', 'broadcast advert blast'],
  ['newspaper', 'blue', 'news dynamics dynamic feed topic circle moments newspaper'],
  ['smile', 'orange', 'smile happy good'],
  ['frown', 'blue', 'sad nosmile bad'],
  ['meh', 'amber', 'medium middle'],
  ['tag', 'pink', 'tag brand'],
  ['scale', 'amber', 'weight violation'],
  ['warehouse', 'amber', 'stock warehouse'],
  ['building-2', 'blue', 'company enterprise'],
  ['landmark', 'blue', 'bank'],
  ['globe', 'blue', 'web weibo'],
  ['maximize', 'blue', 'full'],
  ['minimize', 'blue', 'shrink'],
  ['funnel', 'blue', 'screen filter'],
  ['scissors', 'pink', 'tools design'],
  ['log-out', 'red', 'exit logout'],
  ['mouse-pointer-click', 'blue', 'pointer click'],
  ['undo-2', 'orange', 'refund aftersale'],
  ['ban', 'blue', 'black hmdgl blacklist noget'],
  ['circle-check', 'green', 'success succeed finish finished complete completed completeauth done wanchen submit'],
  ['circle-x', 'red', 'fail cancel unfinished'],
];

/**
 * A word that stands in several rows keeps the meaning of the lowest one, since a later entry
 * replaces an earlier one in a Map. "daohang" is listed under map-pin and navigation and ends as
 * navigation; "question" ends as circle-question-mark, not book-open; "activity" as badge-percent,
 * not gift. Moving rows can therefore change pictures.
 */
const byWord = new Map(
  table.flatMap(([symbol, tone, words]) => words.split(' ').map(word => [word, {symbol, tone: tones[tone]}] as const)),
);

/** What one does with an order or with flowers says more than they do: "place-order", "buy-flowers". */
const doing = ['place', 'receive', 'release', 'take', 'buy', 'sell'];
/**
 * These words give way to a word of doing right before them. Each word of doing must also stand in
 * the table: meaningOf returns its entry without a further check, so one that is missing there
 * would give undefined instead of the meaning of the order or the flowers.
 */
const done = ['order', 'orders', 'flower', 'flowers'];

/** The meaning of a name is in its last known word: "person_saas_tool_order" is about orders. */
export function meaningOf(words: string[]) {
  // Unknown words are passed over on the way back: in "order_tool" the last word is not in the
  // table, which knows just "tools", so "order" decides. An empty list skips the loop and gives
  // undefined.
  for (let i = words.length - 1; i >= 0; i--) {
    // The two words must be neighbours. "buy-flowers" gives the shopping cart of "buy", but in
    // "buy-red-flowers" the word before is "red", so the flower is found instead. At the first
    // word the one before is undefined, which is not in the list, so no check of the index is
    // needed.
    if (done.includes(words[i]) && doing.includes(words[i - 1])) return byWord.get(words[i - 1]);
    // The whole word goes first and the one without its last "s" second, because some pairs differ
    // in meaning: "goods" is a shopping bag and "good" a smile, "customers" are a group and
    // "customer" one person. The second try lets "printers" find "printer" without a listing of
    // its own.
    const found = byWord.get(words[i]) ?? byWord.get(words[i].replace(/s$/, ''));
    // The object returned is the one the map holds, so a caller that changed it would change later
    // answers for the same word.
    if (found) return found;
  }
  return undefined;
}
