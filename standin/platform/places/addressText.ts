import {idsOfNames, isMunicipality, type Place, placeName, places} from './tree';

const PHONE =
  /(?<!\d)(?:\+?86[\s-]?)?(1[3-9]\d)[\s-]?(\d{4})[\s-]?(\d{4})(?!\d)(?:(?:\s*(?:转|分机号?|ext\.?)\s*|[-_*|｜]|(?=\[\d+\])\[)(\d{1,4})(?![\d\p{Script=Han}])\]?)?/gu;
/** Whoever else a text names with a phone, this one gets the flowers. */
const RECEIVER = /收[花货件]/;
/** Stands where the phone number stood. */
const MARK = '☎';
const LABEL =
  /(?<=^|\s)(?:(?:收[花货件]人?|联系人?|客户|详细|所在)?(?:姓名|名字|电话号?码?|手机号?码?|地址|地区|信息)|收[花货件]人|联系人)\s*:?\s*/g;
/** What is called the receiver's name. */
const NAMED =
  /(?<=^|\s)(?:(?:收[花货件]人?|联系人?|客户)?(?:姓名|名字)|收[花货件]人|联系人)\s*:?\s*((?!信息|电话|手机|地址)[^\s:☎]+)/;
const TITLES = '先生|女士|小姐|老师|阿姨|叔叔|经理|同学';
const TITLE = new RegExp(`(?:${TITLES}|总)$`);
/** "王五 先生" */
const APART = new RegExp(`(?<=^| )(\\p{Script=Han}{1,3}) (?=(?:${TITLES})(?: |$))`, 'gu');
/** "Lily Chen" beside the phone number. */
const LATIN = /(?<=^|☎ )([A-Z][a-z]+) ([A-Z][a-z]+)(?= |$)|(?<=^| )([A-Z][a-z]+) ([A-Z][a-z]+)(?= ☎)/g;
const SURNAMES =
  '王李张刘陈杨黄赵周吴徐孙马朱胡郭何高林罗郑梁谢宋唐许韩冯邓曹彭曾肖田董袁潘于蒋蔡余杜叶程苏魏吕丁任沈姚卢姜崔钟谭陆汪范金石廖贾夏韦付方白邹孟熊秦邱江尹薛闫段雷侯龙史陶黎贺顾毛郝龚邵万钱严覃武戴莫孔向汤';
const STREET = /[路街巷弄号栋幢楼室村镇园厦城店场元座层苑里坊湾庭府区]$/;

/** "杭州市" and "杭州"; a short name in front of "路" is a street's. */
const nameOf = ({area_name}: Place) => {
  const short = area_name.replace(/(?:特别行政区|(?:壮族|回族|维吾尔)?自治区|省|市)$/, '');
  return `(?:${area_name}|${short}(?![东西南北中]?[路街巷道大]))`;
};
/** "西湖区", and "西湖" only when it stands alone: it is a lake too. */
const oneOf = (list: Place[]) =>
  list.length
    ? `(?:${list.map(({area_name}) => area_name.replace(/(?<=..)[区县市]$/, '(?:$&|(?= ))')).join('|')})`
    : '(?!)';
const patterns = places.flatMap(province => {
  const whole = nameOf(province);
  if (isMunicipality(province.area_id))
    return new RegExp(`(${whole})\\s*(?:${whole})?\\s*(${oneOf(province.children)})?`);
  return province.children.map(
    city => new RegExp(`(?:(${whole})\\s*)?(${nameOf(city)})\\s*(${oneOf(city.children)})?`),
  );
});

/** The longest run of area names, and the ids they mean. A district alone is looked for in the asker's own city. */
function findArea(text: string, ownCity: string): {found: string; ids: string[]} {
  const [best] = patterns
    .map(pattern => pattern.exec(text))
    .filter(match => match !== null)
    .sort((a, b) => b[0].trim().length - a[0].trim().length);
  if (best) return {found: best[0], ids: idsOfNames(best.slice(1).map(name => name ?? ''))};
  const own = places.flatMap(({children}) => children).find(({area_id}) => area_id === ownCity);
  const district = own?.children.find(({area_name}) => text.includes(area_name));
  return district
    ? {found: district.area_name, ids: [own!.area_parent_id, own!.area_id, district.area_id]}
    : {found: '', ids: []};
}

/** How much a word looks like the receiver's name. */
function likeName(word: string, at: number, phoneAt: number): number {
  if (!/^[\p{Script=Han}·]{2,12}$|^[A-Za-z\u00a0]{2,24}$/u.test(word)) return 0;
  if (TITLE.test(word)) return 9;
  if (STREET.test(word) || (word.length > 4 && /^[^·A-Z]+$/.test(word))) return 0;
  const known = word.length < 4 && SURNAMES.includes(word[0]!) ? 4 : 0;
  return 1 + known + (Math.abs(at - phoneAt) === 1 ? 2 : 0);
}

/** A name without what shops and customers write behind it: "张**", "张三[1234]", "周晚(收)". */
const bare = (word: string) => word.replace(/\*/g, '某').replace(/(?:\[\d+\]|\(?收\)?)$/, '');

/** What a customer wrote in one piece, by its parts; what is neither name, phone nor area is the address. */
export function readAddressText(sent: string, ownCity = '') {
  let text = sent
    .normalize('NFKC')
    .replace(/(?:\p{Extended_Pictographic}|\p{Emoji_Modifier}|[\u200d\ufe0f])+/gu, ' ')
    .replace(/[,;、。|\s]+/g, ' ')
    .trim();
  const phones = [...text.matchAll(PHONE)];
  const phone = phones.find(({index}) => index > text.search(RECEIVER)) ?? phones[0];
  if (phone) text = `${text.slice(0, phone.index)} ${MARK} ${text.slice(phone.index + phone[0].length)}`;
  const named = NAMED.exec(text)?.[1];
  const {found, ids} = findArea(text, ownCity);
  const words = text
    .replace(found, ' ')
    .replace(/\s+/g, ' ')
    .replace(LABEL, ' ')
    .replace(/:(?= |$)/g, ' ')
    .replace(/\s+/g, ' ')
    .trim()
    .replace(APART, '$1')
    .replace(LATIN, name => name.replace(' ', '\u00a0'))
    .split(' ')
    .filter(Boolean);
  const phoneAt = words.indexOf(MARK);
  const [name = ''] = words
    .map((word, at) => ({word, like: named && word.startsWith(named) ? 10 : likeName(bare(word), at, phoneAt)}))
    .filter(({like}) => like)
    .sort((a, b) => b.like - a.like)
    .map(({word}) => word);
  const rest = words.filter(word => word !== name && word !== MARK);
  const [province = '', city = '', district = ''] = ids;
  // A municipality is named as province and as city.
  const area = isMunicipality(province) ? [province, province, city] : [province, city, district];
  const [provinceArea, cityArea, districtArea] = area.map(id => ({area_id: id, area_name: placeName(id)}));
  return {
    id: '',
    name: name.replace(/\(?收\)?$/, '').replace('\u00a0', ' '),
    phone: phone ? phone.slice(1, 4).join('') + (phone[4] ? `_${phone[4]}` : '') : '',
    // A long number is none of the house.
    detail: rest
      .join(' ')
      .replace('\u00a0', ' ')
      .replace(/(?<=\p{Script=Han}) (?!\d{5})| (?=\p{Script=Han})/gu, ''),
    province: provinceArea,
    city: cityArea,
    area: districtArea,
  };
}
