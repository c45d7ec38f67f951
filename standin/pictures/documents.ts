/*
 * Draws sample papers such as licences, cards, invoices and order labels, either flat or as a
 * photo on a work table. A paper is a size plus a function that paints in its own units from 0 0,
 * and the caller creates the canvas and finishes it. The text that comes with a name is split at
 * bars into fields, and gaps at the end are filled with sample values. The entry function looks
 * the paper up by pattern, gives an order label precedence, and then lets the path decide between
 * scan and photo. Inside the documents folder a name without a paper goes on to the proof scenes.
 */
import {sign} from './brand';
import {greens} from './greens';
import {line} from './lettering';
import {PictureName} from './name';
import {drawProof} from './scenes';
import {Canvas, repeat, xml} from './svg';

const ink = 'fill="#3a2f2a"';
/**
 * Already contains the ink's fill. A second fill beside it would repeat an attribute, which XML
 * does not allow.
 */
const bold = `font-weight="700" ${ink}`;
const fieldLabel = 'fill="#a08a74"';

/** Every paper says that it is a sample: nobody shall take it for a real one. */
const sampleMark = (x: number, y: number, size: number) =>
  `<g transform="rotate(-20 ${x} ${y})">${line('样例 SAMPLE', x, y, size, size * 8, 'font-weight="800" text-anchor="middle" letter-spacing="6" fill="#c8453c" fill-opacity=".15"')}</g>`;

/** A round red seal with a word of its own in the middle. */
const seal = (x: number, y: number, r: number, text: string) =>
  xml`<g transform="translate(${x} ${y}) rotate(-9)" fill="none" stroke="#d8433b" stroke-opacity=".72"><circle r="${r}" stroke-width="${r * 0.07}"/><path transform="translate(0 ${r * -0.34}) scale(${r / 130})" d="M0-42 10-12H42L16 7 26 38 0 19-26 38-16 7-42-12H-10Z" fill="#d8433b" fill-opacity=".72" stroke="none"/>${line(text, 0, r * 0.5, r * 0.3, r * 1.6, 'text-anchor="middle" font-weight="700" fill="#d8433b" fill-opacity=".8" stroke="none"')}</g>`;

/**
 * Both ways of showing a paper rely on these measures: the scan makes the canvas exactly this big,
 * the photo derives its scale from them. The function must stay within them and leave finish to
 * the caller.
 */
interface Paper {
  width: number;
  height: number;
  draw: (canvas: Canvas, given: string[]) => string;
}

/** The fields that stand below each other on a paper; long values take up to two lines. */
const fields = (rows: [string, string][], x: number, y: number, room: number, size: number, step: number) =>
  rows
    .map(
      ([label, value], i) =>
        line(label, x, y + i * step, size * 0.82, size * 5, fieldLabel) +
        line(value, x + size * 5, y + i * step, size, room - size * 5, bold),
    )
    .join('');

/** Cream paper with a double border and the platform's flower on top, as certificates have it. */
function certificatePaper(canvas: Canvas, width: number, height: number, title: string, gold: string): string {
  // Drawn once for the upper left, with its outer point at 0 0, so that turning it around that
  // point serves the other corners.
  const corner = `<path d="M0 44V0H44M10 34V10H34" fill="none" stroke="${gold}" stroke-width="4"/>`;
  // Position and turn in steps of 90 degrees, clockwise from the upper left. Each point lies 22
  // inside the edges, so a new paper size needs no change here.
  const corners = [
    [22, 22, 0],
    [width - 22, 22, 90],
    [width - 22, height - 22, 180],
    [22, height - 22, 270],
  ];
  return xml`<rect width="${width}" height="${height}" fill="${canvas.linear(['#fffdf6', '#fbf1de'], 60)}"/><rect x="14" y="14" width="${width - 28}" height="${height - 28}" fill="none" stroke="${gold}" stroke-width="3"/>${corners.map(([x, y, turn]) => canvas.place(corner, x, y, 1, turn))}<g transform="translate(${width / 2} 76) scale(.52)">${sign('fill="#d8433b"')}<circle r="12" fill="#fff3d6"/></g>${line(title, width / 2, 158, 50, width * 0.7, `text-anchor="middle" letter-spacing="10" ${bold}`)}`;
}

const licence: Paper = {
  width: 702,
  height: 517,
  // Fields are taken by position, and a missing one keeps its sample value: "A|B" sets name and
  // person and leaves the code. On the paper the code stands first, though it is the third part of
  // the text. Labels start at x 64 and values at 64 + 5 × 23 = 179; the six rows run from y 216 to
  // 436.
  draw: (canvas, [name = '苔与云雀花店', person = '林知夏', code = '91330106MA2SAMPLE0']) =>
    `${certificatePaper(canvas, 702, 517, '营业执照', '#c9a25e')}${fields(
      [
        ['信用代码', code],
        ['名称', name],
        ['经营者', person],
        ['经营范围', '鲜花、绿植、花艺服务'],
        ['经营场所', '花市样例路 1 号'],
        ['成立日期', '2020 年 3 月 12 日'],
      ],
      64,
      216,
      480,
      23,
      44,
    )}${seal(570, 400, 70, '样章')}${sampleMark(351, 330, 66)}`,
};

const permit: Paper = {
  width: 517,
  height: 702,
  // The same three parts as for the licence, on upright paper. Values start at 58 + 5 × 22 = 168,
  // and rows lie 56 apart, which gives a value that wraps some room. Seal and sample mark come
  // last and so lie over the writing.
  draw: (canvas, [name = 'Zinquo 花艺交易网络', person = '林知夏', code = 'SAMPLE-2027-0001']) =>
    `${certificatePaper(canvas, 517, 702, '经营许可证', '#6fa58b')}${fields(
      [
        ['编号', code],
        ['单位名称', name],
        ['负责人', person],
        ['许可项目', '在线花艺交易服务'],
        ['覆盖范围', '全国'],
        ['有效期至', '2032 年 1 月 1 日'],
      ],
      58,
      236,
      400,
      22,
      56,
    )}${seal(380, 596, 66, '样章')}${sampleMark(258, 410, 58)}`,
};

/** What the academy gives to those who have finished a course. */
const diploma: Paper = {
  width: 702,
  height: 524,
  draw: (canvas, [name = '林知夏', course = '花艺课程']) => {
    // 351 is half the paper's width of 702. The look defaults to plain ink, so bold has to be
    // passed for name and course.
    const middle = (text: string, y: number, size: number, look = ink) =>
      line(text, 351, y, size, 560, `text-anchor="middle" ${look}`);
    // The text supplies name and course in this order; the course is set in title brackets here,
    // so the text should come without them.
    return xml`${certificatePaper(canvas, 702, 524, '花艺证书', '#6fa58b')}${middle(name, 250, 44, bold)}${middle('已完成课程并通过考核', 310, 24)}${middle(`《${course}》`, 360, 30, bold)}${middle('Zinquo 花艺学院', 440, 22)}${seal(570, 420, 60, '结业')}`;
  },
};

const idCard: Paper = {
  width: 640,
  height: 404,
  // The number is set apart at the foot, but its x of 159 equals 34 + 5 × 25, the column where the
  // values above begin. In the wavy lines T mirrors the curve before it, so each wave rises in one
  // half and falls in the other.
  draw: (canvas, [name = '林知夏', number = '330106 19900307 SAMPLE']) =>
    xml`<rect width="640" height="404" rx="24" fill="${canvas.linear(['#eef6fb', '#dcebf4 60%', '#f6ece3'], 30)}"/><g fill="none" stroke="#8fb6cc" stroke-opacity=".3" stroke-width="2">${repeat(7, i => xml`<path d="M0 ${90 + i * 40}Q160 ${40 + i * 40} 320 ${90 + i * 40}T640 ${90 + i * 40}"/>`)}</g>${line('身份证', 34, 56, 27, 200, bold)}${fields(
      [
        ['姓名', name],
        ['性别', '女'],
        ['出生', '1990 年 3 月 7 日'],
        ['住址', '花市样例路 1 号'],
      ],
      34,
      118,
      390,
      25,
      50,
    )}${line('号码', 34, 358, 21, 90, fieldLabel)}${line(number, 159, 359, 30, 440, `letter-spacing="2" ${bold}`)}<rect x="446" y="64" width="160" height="204" rx="10" fill="#fff" fill-opacity=".75"/><path d="M466 268C466 214 492 200 526 200S586 214 586 268Z" fill="#8ba9ba"/><circle cx="526" cy="146" r="42" fill="#8ba9ba"/>${sampleMark(300, 240, 62)}`,
};

const bankCard: Paper = {
  width: 640,
  height: 404,
  // The first part of the text is the bank and the second the number, both printed as they come;
  // the spaces between groups of digits must already be in the text.
  draw: (canvas, [bank = '样例银行', number = '6222 0000 0000 0000']) =>
    xml`<rect width="640" height="404" rx="28" fill="${canvas.linear(['#f0776a', '#c9333f'], 35)}"/><circle cx="560" cy="60" r="210" fill="#fff" fill-opacity=".09"/>${line(bank, 44, 78, 36, 400, 'font-weight="700" fill="#fff"')}<rect x="46" y="132" width="84" height="64" rx="10" fill="#f6d58a"/><path d="M46 154H74V174H46M130 154H102V174H130M74 132V196M102 132V196" fill="none" stroke="#b98b35" stroke-width="3"/>${line(number, 44, 278, 46, 552, 'letter-spacing="2" fill="#fff"')}${line('样例卡 · 不能使用', 44, 346, 26, 400, 'fill="#fff" fill-opacity=".85"')}`,
};

/**
 * Called once for each kind while the pattern table is built; the kind appears in the title, and
 * everything else is the same for both.
 */
const invoice = (kind: string): Paper => ({
  width: 700,
  height: 470,
  draw: (canvas, [buyer = '纸鸢三月花礼', seller = '苔与云雀花店', amount = '168.00']) => {
    const rule = 'stroke="#c59a62" stroke-width="2" fill="none"';
    // What is passed as more is set behind the ink, which has a fill already, so it may add an
    // anchor but no colour.
    const cell = (text: string, x: number, y: number, more = '') => line(text, x, y, 21, 220, `${ink} ${more}`);
    // With this anchor x means the right end of a text, so amounts of any length line up at 654,
    // 16 inside the frame.
    const end = 'text-anchor="end"';
    // The amount is printed twice as given, in its row and behind a ¥ in the total. Nothing is
    // calculated, so "168.00" becomes "¥168.00", and decimals must come with the text.
    return xml`<rect width="700" height="470" fill="${canvas.linear(['#fffefb', '#fdf6ea'])}"/>${line(`电子发票（${kind}）`, 350, 62, 34, 420, 'text-anchor="middle" font-weight="700" fill="#a8692a"')}<path d="M190 78H510M190 84H510" ${rule}/>${line('发票号码：SAMPLE00000001', 670, 112, 17, 300, `${end} ${fieldLabel}`)}${line('开票日期：2027-01-01', 30, 112, 17, 260, fieldLabel)}<path d="M30 126H670V440H30ZM30 206H670M30 250H670M30 346H670M30 396H670M350 126V206" ${rule}/>${cell('购买方', 46, 158)}${line(buyer, 46, 190, 22, 290, bold)}${cell('销售方', 366, 158)}${line(seller, 366, 190, 22, 290, bold)}${cell('项目名称', 46, 236)}${cell('数量', 390, 236)}${cell('金额', 654, 236, end)}${line('*花卉* 鲜花花束', 46, 288, 22, 320, bold)}${cell('1', 400, 288)}${line(amount, 654, 288, 22, 200, `${end} ${bold}`)}${cell('价税合计', 46, 379)}${line(`¥${amount}`, 654, 380, 27, 260, `${end} font-weight="700" fill="#c8453c"`)}${cell('备注：样例发票，不能报销', 46, 426)}${seal(490, 330, 56, '发票样章')}${sampleMark(330, 330, 58)}`;
  },
});

/** The shop's name and its points are written into the light middle. */
const credit: Paper = {
  width: 430,
  height: 600,
  // Takes no fields, so a text that comes with the name changes nothing here. The space between
  // the line at y 204 and the seal, which begins near 452, stays empty.
  draw: canvas =>
    xml`<rect width="430" height="600" rx="20" fill="${canvas.linear(['#fb6a55', '#d92c39'])}"/><rect x="24" y="24" width="382" height="552" rx="12" fill="${canvas.linear(['#fffdf5', '#ffeecf'])}"/><rect x="34" y="34" width="362" height="532" rx="8" fill="none" stroke="#e3b565" stroke-width="3"/><g transform="translate(215 88) scale(.6)">${sign('fill="#e0453f"')}<circle r="12" fill="#fff3d6"/></g>${line('信用证书', 215, 178, 52, 300, 'text-anchor="middle" font-weight="800" letter-spacing="4" fill="#c9333f"')}<path d="M90 204H340" stroke="#e3b565" stroke-width="3"/>${seal(328, 498, 46, '诚信')}`,
};

/** The florist's work table, some cut greens on it. */
const table = (canvas: Canvas) =>
  xml`<rect width="640" height="640" fill="${canvas.linear(['#e3c29a', '#cfa678'], 50)}"/><path d="${repeat(6, i => `M0 ${i * 110 + 46}H640`)}" stroke="#a67a4e" stroke-opacity=".25" stroke-width="3"/>${canvas.place(greens.eucalyptus(canvas), 60, 660, 1.9, 30)}${canvas.place(greens.leaves(canvas), 610, 60, 1.6, 200)}`;

/** A paper as the phone's camera sees it. */
function photo(name: PictureName, paper: Paper): string {
  const canvas = new Canvas(640, 640);
  const {width, height} = paper;
  // The longer side is brought to 584, which leaves 28 of the table on both sides. A licence of
  // 702 by 517 gets .832 and becomes about 584 by 430.
  const size = 584 / Math.max(width, height);
  // Centres the scaled paper: half its size is taken from 320, the middle of the photo. For the
  // licence that gives x 28 and y 105.
  const [x, y] = [320 - (width * size) / 2, 320 - (height * size) / 2];
  return canvas.finish(
    xml`${table(canvas)}<rect x="${x + 5}" y="${y + 9}" width="${width * size}" height="${height * size}" rx="16" fill="#4a2f1a" fill-opacity=".22"/><g transform="translate(${x} ${y}) scale(${String(Math.round(size * 1000) / 1000)})">${paper.draw(canvas, given(name))}</g>`,
  );
}

/** Has all that is read from the label of an outside shop's order. */
const EXAMPLE =
  '陈思远|17012345678转1024|上海市徐汇区玉兰花路18号3幢1202室|百合康乃馨混合花篮|订单编号：6927950000000012345';

/** Fields of the label of an order, as the picture of this name shows them. */
function waybillFields(name: PictureName) {
  // A name of its own, with a prefix, feeds the sample values, so the same path leads to the same
  // seed and drawing them does not use up numbers from the random source of the picture's name.
  const {random} = new PictureName(`waybill/${name.path}`);
  const digits = (count: number) => repeat(count, () => String(Math.floor(random.next() * 10)));
  // Inside this function the word hides the helper of the same name further down. Both the plain
  // and the full-width bar separate fields. Empty parts are dropped and later ones move up, so
  // "A||C" fills receiver and mobile.
  const given = (name.has('example') ? EXAMPLE : name.text).split(/[|｜]/).filter(Boolean);
  // These values are drawn even where the text replaces them. The order number is drawn
  // afterwards, so it does not depend on how many fields the text gives. Hours run from 9 to 17.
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
  // Twelve digits behind two letters make 14 characters; the bars of the label take their widths
  // from them.
  return {number: `ZQ${digits(12)}`, receiver, mobile, address, goods, time};
}

/** The label of an order. Text: "receiver|mobile|address|goods|time". */
function waybill(name: PictureName): string {
  const canvas = new Canvas(640, 640);
  const {number, receiver, mobile, address, goods, time} = waybillFields(name);
  // Widths come from the characters of the order number: the first, Z, has code 90, and 90 × 3 % 4
  // = 2 gives 1.2 + 1.8 = 3. The widest bar is 3.9 at a step of 5.8, so bars do not touch. It is a
  // look and no readable code, since every fourth bar is 1.2 wide whatever its character.
  const bars = repeat(
    58,
    i => xml`M${32 + i * 5.8} 400v56h${1.2 + ((number.charCodeAt(i % number.length) * (i + 3)) % 4) * 0.9}v-56z`,
  );
  // Spreading splits by code points, so a rare character that takes two units in a string is not
  // torn apart.
  const letters = [...address];
  // Two rows of 14 letters; what goes beyond 28 is left out. An address of 20 gives rows of 14 and
  // 6, one of up to 14 leaves the second row empty.
  const rows = [letters.slice(0, 14).join(''), letters.slice(14, 28).join('')];
  const field = (label: string, y: number) => line(label, 26, y, 17, 90, fieldLabel);
  // Moved while the photo was taken: nobody reads that.
  const blurred = name.has('blurred');
  // The filter's definition and the attribute that refers to it hang on the same flag and must
  // appear together. The table lies outside the group and stays sharp.
  const blur = blurred && '<filter id="blurred"><feGaussianBlur stdDeviation="7"/></filter>';
  return canvas.finish(
    xml`${blur}${table(canvas)}<g ${blurred && 'filter="url(#blurred)"'} transform="translate(100 24) rotate(-1.5) scale(1.12)"><rect x="6" y="10" width="396" height="528" rx="8" fill="#4a2f1a" fill-opacity=".24"/><rect width="396" height="528" rx="8" fill="#fffefb"/><path d="M0 62V8A8 8 0 0 1 8 0H388a8 8 0 0 1 8 8V62Z" fill="#e2504a"/>${line('鲜花配送单', 22, 44, 31, 220, 'font-weight="700" fill="#fff"')}${line('Zinquo', 376, 42, 21, 100, 'text-anchor="end" fill="#fff"')}
${field('收花人', 104)}${line(`${receiver}  ${mobile}`, 94, 105, 24, 290, bold)}${field('地址', 150)}${rows.map((row, i) => line(row, 94, 151 + i * 32, 21, 290, bold))}${field('商品', 236)}${line(goods, 94, 237, 21, 290, ink)}${field('时间', 280)}${line(time, 94, 281, 21, 290, ink)}${field('贺卡', 324)}${line('愿你被鲜花与温柔包围', 94, 325, 19, 290, ink)}<path d="M22 356H374" stroke="#cfc6c0" stroke-width="2" stroke-dasharray="6 6"/><path d="${bars}" ${ink}/>${line(number, 200, 486, 22, 330, `text-anchor="middle" letter-spacing="3" ${ink}`)}</g>`,
  );
}

/** The platform's own papers name the platform. */
const given = (name: PictureName) =>
  (name.text || (name.file.startsWith('zinquo_') ? 'Zinquo 花艺交易网络' : '')).split(/[|｜]/).filter(Boolean);

function scan(name: PictureName, paper: Paper): string {
  // The canvas has the paper's own measures, so the paper is painted at scale 1 and fills the
  // picture to its edges.
  const canvas = new Canvas(paper.width, paper.height);
  return canvas.finish(paper.draw(canvas, given(name)));
}

/**
 * The first match counts, so the special invoice must stand before the general pattern, which
 * would fit its name as well.
 */
const papers: [RegExp, Paper][] = [
  [/licen[cs]e|yyzz/, licence],
  [/permit|jyxk/, permit],
  [/id_?card/, idCard],
  [/bank_?card/, bankCard],
  [/invoice_special/, invoice('增值税专用发票')],
  [/invoice/, invoice('普通发票')],
  [/diploma/, diploma],
  [/certificate/, credit],
];

/**
 * Papers that shops photograph and the platform shows: all made up. In `documents/` they are photos, everywhere else
 * the paper fills the picture. A text gives their first fields: "shop|person|code", "name|number".
 */
export function drawDocument(name: PictureName): string | undefined {
  const paper = papers.find(([pattern]) => pattern.test(name.file))?.[1];
  // Comes before the path is looked at, so a label is drawn as a photo on the table in every
  // folder, even if the file name also fits a paper.
  if (name.has('waybill')) return waybill(name);
  // Outside the folder an unknown name yields undefined, which tells the caller that this is no
  // document.
  if (!name.path.startsWith('documents/')) return paper && scan(name, paper);
  return paper ? photo(name, paper) : drawProof(name);
}
