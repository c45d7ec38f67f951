/*
 * Answers the requests for text recognition, picture checks and the language model inside the
 * program. Loading the module registers both servers with `serve`. Each takes the base64 picture
 * out of its request, gets the drawn lines through `linesOn` and, for labels, cuts them into
 * fields with `readLabel`. The servers differ in the shape of their answers, and the first one
 * also wants the token that it hands out.
 */
import {baidu_api_url, dashscope_api_url} from '../../src/services/settings';
import {bytesOf, dateYMD} from '../../src/util';
import {json, type Server, serve} from './network';

const TOKEN = 'recognition-token';
const entities: Record<string, string> = {lt: '<', gt: '>', amp: '&', quot: '"', '#39': "'"};

/** The lines written on a picture. Only drawn ones can be read; a photo of one's own has none. */
function linesOn(base64: string): string[] {
  // The data prefix is cut off if there is one. A drawn picture is markup, so its bytes decode to
  // text in which the written lines can be searched.
  const drawing = new TextDecoder().decode(bytesOf(base64.replace(/^data:[^,]*,/, '')));
  // A drawing marked as blurred counts as unreadable, although its text is there.
  if (drawing.includes('id="blurred"')) return [];
  // Entities are replaced in one pass, so '&amp;lt;' becomes '&lt;' and not '<'. An unknown entity
  // stays as written.
  return [...drawing.matchAll(/<text[^>]*>([^<]*)<\/text>/g)].map(([, text]) =>
    text.replace(/&([^;]+);/g, (sign, name: string) => entities[name] ?? sign).trim(),
  );
}

/** The text between two headings of a label. */
const between = (lines: string[], from: string, to: string) =>
  lines.includes(from) ? lines.slice(lines.indexOf(from) + 1, lines.includes(to) ? lines.indexOf(to) : undefined) : [];

/**
 * Relies on the headings standing in the order 收花人, 地址, 商品, 时间, 贺卡. A missing first heading gives
 * an empty part, while a missing closing one lets the part run to the end of the label.
 */
function readLabel(lines: string[]) {
  const [name = '', phone = ''] = (between(lines, '收花人', '地址')[0] ?? '').split(/\s+/);
  const goods = between(lines, '商品', '时间').join('');
  // For '明日 9:30' the day is 明日 and the clock 9:30, so `due` is tomorrow's date followed by
  // '09:30:00'. Without a match `due` stays empty.
  const [, day, clock] = /(今日|明日) (\d{1,2}:\d\d)/.exec(between(lines, '时间', '贺卡').join('')) ?? [];
  const due = day ? `${dateYMD(Date.now() + (day === '明日' ? 86400000 : 0))} ${clock?.padStart(5, '0')}:00` : '';
  return {
    name,
    phone,
    address: between(lines, '地址', '商品').join(''),
    goods,
    due,
    card: between(lines, '贺卡', '')[0] ?? '',
    code: /\d{16,32}/.exec(lines.join('\n'))?.[0] ?? '',
  };
}
const logId = () => String(Date.now());

const services: Record<string, (image: string) => object> = {
  '/rest/2.0/ocr/v1/waybill'(image) {
    const {name, phone, address} = readLabel(linesOn(image));
    const words = (word: string) => (word ? [{word}] : []);
    const found = {recipient_name: words(name), recipient_phone: words(phone), recipient_addr: words(address)};
    // A name alone is not enough for a result; either a phone or an address must have been read.
    return {log_id: logId(), words_result: phone || address ? [found] : []};
  },
  '/rest/2.0/ocr/v1/general_basic': image => ({log_id: logId(), words_result: linesOn(image).map(words => ({words}))}),
};

/** Reads labels and checks pictures; whoever has a token may ask. */
const reader: Server = ({path, params}) => {
  const name = path.split('?')[0];
  // Comes before the token check, since a caller has no token yet. Any pair of non-empty
  // credentials will do.
  if (name === '/oauth/2.0/token')
    return params.client_id && params.client_secret
      ? json({access_token: TOKEN, expires_in: 2592000})
      : json({error: 'invalid_client', error_description: 'unknown client id'}, 401);
  if (params.access_token !== TOKEN)
    return json({error_code: 110, error_msg: 'Access token invalid or no longer valid'});
  if (name === '/rest/2.0/solution/v1/img_censor/v2/user_defined') return json({conclusion: '合规', conclusionType: 1});
  return services[name] ? json(services[name](String(params.image ?? ''))) : json({error_code: 3}, 404);
};

interface ModelRequest {
  messages?: {content: {type: string; text?: string; image_url?: {url: string}}[]}[];
}
/** Reads a label too, and writes what it was asked for. */
const model: Server = ({params}) => {
  const content = (params as ModelRequest).messages?.[0]?.content ?? [];
  // A request without a text part gives an empty prompt, which leads to the full answer below.
  const prompt = content.find(({type}) => type === 'text')?.text ?? '';
  const {name, phone, address, goods, due, card, code} = readLabel(
    linesOn(content.find(({type}) => type === 'image_url')?.image_url?.url ?? ''),
  );
  // Each group may be missing. '浙江省杭州市余杭区花海路88号' splits into 浙江省, 杭州市 and 余杭区, and 花海路88号 is left
  // as the address. In '上海市浦东新区世纪大道1号' the province takes 上海市 and the city stays empty. The answer
  // then repeats the province as the city, but the cut counts the matched parts alone, 3 + 0 + 4
  // characters, so the street stays whole.
  const [, province = '', city = '', area = ''] = /^(.*?(?:省|自治区|市))?(.*?市)?(.*?[区县])?/.exec(address) ?? [];
  // The prompt decides the shape: one that mentions dyCode gets the three fields for a voucher
  // label.
  const answer = prompt.includes('dyCode')
    ? {recipient_phone: phone, recipient_addr: address, dyCode: code}
    : {
        name,
        phone,
        province,
        city: city || province,
        area,
        address: address.slice((province + city + area).length),
        goods_info: goods,
        goods_num: '1',
        delivery_time: due,
        card,
      };
  // The answer travels as JSON text inside a code fence within the message, not as an object.
  return json({
    id: `chat-${logId()}`,
    choices: [{message: {role: 'assistant', content: `\`\`\`json\n${JSON.stringify(answer)}\n\`\`\``}}],
  });
};

serve(baidu_api_url, reader);
serve(dashscope_api_url, model);
