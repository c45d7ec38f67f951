import {arrangement, backdrop, recipeOf, shadow} from './arrangement';
import {mix} from './colours';
import {wrapped} from './flowers';
import {greens} from './greens';
import {line} from './marks';
import {PictureName} from './name';
import {person} from './people';
import {Canvas, repeat, xml} from './svg';

/** Cover of a lesson: the teacher at work beside today's flowers, the title below. */
export function drawLesson(name: PictureName): string {
  const canvas = new Canvas(480, 300);
  const {random} = name;
  const [light, deep] = random.pick([
    ['#fdeae4', '#f2b3a4'],
    ['#e6f3ea', '#9fcbae'],
    ['#ece7f7', '#b9a8df'],
    ['#fdf3dc', '#eec88a'],
    ['#e4eff7', '#a3c4e2'],
  ]);
  const recipe = recipeOf(name);
  const table = canvas.linear(['#e2bd94', '#c6976a']);
  const vase = canvas.linear(['#8fa9ad', '#eef5f5', '#9db5b9'], 0);
  return canvas.finish(
    xml`<rect width="480" height="300" fill="${canvas.linear([light, deep], 60)}"/><circle cx="330" cy="130" r="150" fill="#fff" fill-opacity=".35"/>${canvas.place(greens.eucalyptus(canvas), 30, 262, 1.5, -8)}
<g transform="translate(48 46) scale(1.04)">${person(canvas, name)}</g>${arrangement(canvas, recipe, random, 9, {x: 344, y: 112, rx: 96, ry: 76})}<path d="M316 172H372C368 196 388 208 388 232 388 250 372 258 344 258S300 250 300 232C300 208 320 196 316 172Z" fill="${vase}"/>
<rect y="246" width="480" height="54" fill="${table}"/>${shadow(canvas, 346, 258, 70, 8)}${name.text && `<rect y="242" width="480" height="58" fill="#2a1d1a" fill-opacity=".56"/>${line(name.text, 20, 281, 27, 440, 'font-weight="700" fill="#fff"')}`}`,
  );
}

/** The photo that proves a delivery: the bouquet before the receiver's door. */
export function drawProof(name: PictureName): string {
  const canvas = new Canvas(480, 640);
  const {random} = name;
  const door = random.pick(['#5e7f74', '#8a4f45', '#47617c', '#7b6650', '#6a5a7d']);
  const panel = (x: number, y: number, height: number) =>
    xml`<rect x="${x}" y="${y}" width="92" height="${height}" rx="4" fill="${mix(door, '#000000', 0.13)}"/><rect x="${x + 4}" y="${y + 4}" width="88" height="${height - 4}" rx="4" fill="${mix(door, '#ffffff', 0.08)}"/>`;
  const mark = name.text
    ? `<rect x="16" y="588" width="448" height="38" rx="6" fill="#000" fill-opacity=".45"/>${line(name.text, 30, 614, 20, 420, 'fill="#fff"')}`
    : '';
  return canvas.finish(
    xml`<rect width="480" height="640" fill="${canvas.linear(['#efe6da', '#e0d2c1'], 20)}"/><rect y="470" width="480" height="170" fill="${canvas.linear(['#b9aa9a', '#d2c6b8'])}"/>
<rect x="104" y="30" width="272" height="446" fill="#f8f3ea"/><rect x="122" y="48" width="236" height="428" fill="${canvas.linear([mix(door, '#ffffff', 0.12), door], 20)}"/>${panel(138, 70, 150)}${panel(250, 70, 150)}${panel(138, 250, 190)}${panel(250, 250, 190)}<rect x="222" y="96" width="36" height="22" rx="4" fill="#f3d58f"/>${line(String(random.pick([101, 302, 508, 601, 1203])), 240, 113, 15, 30, 'text-anchor="middle" font-weight="700" fill="#6b4a1e"')}<circle cx="340" cy="266" r="9" fill="#e6c47c"/><rect x="336" y="262" width="26" height="8" rx="4" fill="#d3ab5c"/>
<path d="M92 492H388L420 540H60Z" fill="#8c7560"/><path d="M100 497H380L402 533H78Z" fill="#a58d75"/><g transform="translate(36 214)">${shadow(canvas, 204, 374, 96, 15)}${wrapped(canvas, name)}</g>${mark}`,
  );
}

/** Fields of the label of an order, as the picture of this name shows them. */
export function waybillFields(name: PictureName) {
  const {random} = new PictureName(`waybill/${name.path}`);
  const digits = (count: number) => repeat(count, () => String(Math.floor(random.next() * 10)));
  const given = name.text.split(/[|｜]/).filter(Boolean);
  const usual = {
    receiver: random.pick(['林晓月', '陈思远', '王若溪', '周子昂', '许清和', '赵明悦']),
    mobile: `1990000${digits(4)}`,
    address: random.pick([
      '上海市徐汇区玉兰花路18号3幢1202室',
      '北京市朝阳区海棠花街15号6号楼801',
      '杭州市西湖区桂花里25号A座605室',
      '成都市锦江区芙蓉花巷16号2单元1104',
      '广州市天河区木棉花街103号707房',
    ]),
    goods: random.pick(['红玫瑰19枝花束', '向日葵8枝花束', '香槟玫瑰33枝花盒', '百合康乃馨混合花篮']),
    time: `${random.pick(['今日', '明日'])} ${9 + Math.floor(random.next() * 9)}:00 前送达`,
  };
  const [
    receiver = usual.receiver,
    mobile = usual.mobile,
    address = usual.address,
    goods = usual.goods,
    time = usual.time,
  ] = given;
  return {number: `ZQ${digits(12)}`, receiver, mobile, address, goods, time};
}

/** Photo of an order's label on the work table. Text: "receiver|mobile|address|goods|time". */
export function drawWaybill(name: PictureName): string {
  const canvas = new Canvas(480, 640);
  const {number, receiver, mobile, address, goods, time} = waybillFields(name);
  const bars = repeat(
    58,
    i => xml`M${72 + i * 5.8} 452v56h${1.2 + ((number.charCodeAt(i % number.length) * (i + 3)) % 4) * 0.9}v-56z`,
  );
  const letters = [...address];
  const rows = [letters.slice(0, 14).join(''), letters.slice(14, 28).join('')];
  const ink = 'fill="#26211f"';
  const field = (label: string, y: number) => line(label, 66, y, 17, 90, 'fill="#8b817b"');
  return canvas.finish(
    xml`${backdrop(canvas, name.random)}${canvas.place(greens.leaves(canvas), 456, 640, 1.7, -22)}<g transform="rotate(-1.5 240 320)"><rect x="46" y="62" width="396" height="528" rx="8" fill="#3a2a20" fill-opacity=".16"/><rect x="40" y="52" width="396" height="528" rx="8" fill="#fffefb"/><rect x="40" y="52" width="396" height="62" rx="8" fill="#e2504a"/><rect x="40" y="100" width="396" height="14" fill="#e2504a"/>${line('鲜花配送单', 62, 96, 31, 220, 'font-weight="700" fill="#fff"')}${line('Zinquo', 416, 94, 21, 100, 'text-anchor="end" fill="#fff"')}
${field('收花人', 156)}${line(`${receiver}  ${mobile}`, 134, 157, 24, 290, `font-weight="700" ${ink}`)}${field('地址', 202)}${rows.map((row, i) => line(row, 134, 203 + i * 32, 21, 290, `font-weight="700" ${ink}`))}${field('商品', 288)}${line(goods, 134, 289, 21, 290, ink)}${field('时间', 332)}${line(time, 134, 333, 21, 290, ink)}${field('贺卡', 376)}${line('愿你被鲜花与温柔包围', 134, 377, 19, 290, ink)}<path d="M62 408H414" stroke="#cfc6c0" stroke-width="2" stroke-dasharray="6 6"/><path d="${bars}" ${ink}/>${line(number, 240, 538, 22, 330, `text-anchor="middle" letter-spacing="3" ${ink}`)}</g>`,
  );
}
