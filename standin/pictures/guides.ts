/*
 * Draws pictures that teach: tour cards over app screens, long pages of numbered steps, tables and
 * small mock screens. The tours share stepCard, which returns a fragment that the caller places on
 * its own canvas. drawExplained tries exact file names, then the pages after unlocking, then the
 * steps of the company register. It and drawReceiverStep return undefined for a name they don't
 * know, while drawRoleGuide and drawHowTo always draw something. Screen positions are given at 375
 * wide and doubled for canvases 750 wide.
 */
import {backdrop} from './arrangement';
import {outline, tileInto} from './icons';
import {line} from './lettering';
import {meaningOf, type SymbolName, tones} from './meanings';
import type {PictureName} from './name';
import {Canvas, repeat, xml} from './svg';

interface Step {
  symbol: SymbolName;
  title: string;
  /**
   * Exactly two lines, because the card has a fixed height and doesn't wrap text into further
   * rows.
   */
  text: [string, string];
  /** Top of the card on a short screen, where the screen's own button stands higher. */
  top?: number;
}

/** The tour for shops that take their first order: stage 1 takes it, stage 2 delivers it. */
const receiverSteps: Record<string, Step> = {
  step_1: {symbol: 'clipboard-list', title: '打开接单大厅', text: ['附近花店发布的订单', '都会出现在这里']},
  step_1_1: {symbol: 'map-pin', title: '看清配送地址', text: ['先看距离和送达时间', '再决定要不要接']},
  step_1_2: {symbol: 'flower-2', title: '核对花材', text: ['点开订单，看图片和花材', '确认店里备货充足']},
  step_1_3: {
    symbol: 'japanese-yen',
    title: '价格合适就抢单',
    text: ['价格偏低时可以报价', '发单花店会收到通知'],
    top: 300,
  },
  step_1_4: {symbol: 'zap', title: '立即抢单', text: ['先到先得', '抢到后订单归您制作'], top: 350},
  step_1_5: {symbol: 'circle-check', title: '接单成功', text: ['订单已进入“待配送”', '按时制作即可']},
  step_2: {symbol: 'clipboard-check', title: '找到已接的订单', text: ['在“管理”里打开', '待配送的订单']},
  step_2_1: {symbol: 'flower', title: '按图制作花束', text: ['花材、数量和包装', '与订单保持一致']},
  step_2_2: {symbol: 'camera', title: '拍摄实物图', text: ['光线明亮，角度完整', '至少上传三张']},
  step_2_3: {symbol: 'bike', title: '开始配送', text: ['自己送或呼叫骑手', '都可以在这里选择']},
  step_2_4: {symbol: 'phone', title: '有疑问找经销商', text: ['地址、时间请向他核对', '不要私自联系收花人']},
  step_2_5: {symbol: 'package-check', title: '确认送达', text: ['请收花人签收', '并上传签收照片']},
  step_2_6: {symbol: 'wallet', title: '货款到账', text: ['订单完成后', '货款自动进入余额']},
};

/**
 * Here top is in canvas pixels, already doubled, unlike the top of a Step. The card is 470 high
 * and centred on x = 375.
 */
function stepCard(canvas: Canvas, {symbol, title, text}: Step, top: number): string {
  // The colour depends only on the length of the title, so a step keeps it wherever it appears:
  // six characters give the tone at index 6. The tones must number at least eight.
  const tone = Object.values(tones)[title.length % 8];
  // The appended 59 is an alpha of about 35%, which works only if the tone is written as six hex
  // digits.
  return xml`<rect x="95" y="${top}" width="560" height="470" rx="36" fill="#fff"/><rect x="95" y="${top}" width="560" height="200" rx="36" fill="${canvas.linear(
    [`${tone[0]}59`, '#ffffff00'],
  )}"/><g transform="translate(305 ${top + 50}) scale(1.17)">${tileInto(canvas, symbol, tone)}</g>${line(title, 375, top + 262, 44, 500, 'text-anchor="middle" font-weight="700" fill="#333"')}${text.map((row, i) => line(row, 375, top + 330 + i * 46, 31, 500, 'text-anchor="middle" fill="#777"'))}`;
}

/** A step of the tour over the darkened screen; steps without a button of their own ask for a tap. */
export function drawReceiverStep(name: PictureName): string | undefined {
  // Cuts off everything before the first "step_": "full_step_1_3" becomes "step_1_3". The rest
  // must equal a key, so an ending after the number finds nothing.
  const step = receiverSteps[name.file.replace(/^.*?(?=step_)/, '')];
  if (!step) return undefined;
  const tall = name.file.includes('full');
  // Twice 812 or twice 667, the heights of a tall and a short screen.
  const canvas = new Canvas(750, tall ? 1624 : 1334);
  // Only short screens use a step's own top: step_1_3 has 300, so its card starts at 600 and ends
  // at 1070. Without one, 125 * 2 gives the same 250 as on tall screens.
  const top = tall ? 250 : (step.top ?? 125) * 2;
  // Begins and ends at the same radius, so the loop has no jump.
  const breathe = '<animate attributeName="r" values="26;44;26" dur="1.6s" repeatCount="indefinite"/>';
  // The circle lies 120 below the card's lower edge (590 - 470), and only names marked as animated
  // get it.
  const tap = name.animated
    ? xml`<circle cx="375" cy="${top + 590}" r="26" fill="#fff" fill-opacity=".3">${breathe}</circle><circle cx="375" cy="${top + 590}" r="18" fill="#fff"/>${line('点击屏幕继续', 375, top + 690, 32, 400, 'text-anchor="middle" fill="#fff"')}`
    : '';
  return canvas.finish(stepCard(canvas, step, top) + tap);
}

/**
 * A page of a role's tour, its text as "title|line|line". At 375 × 812 the next button lies at left 128, top 520, and the
 * closing cross in the upper right corner ("org": upper left).
 */
export function drawRoleGuide(name: PictureName): string {
  const canvas = new Canvas(750, 1624, true);
  // Both the plain and the full-width bar separate the parts. Missing parts get their defaults,
  // but an empty title, as in "|line", stays empty, since defaults replace only undefined.
  const [title = '欢迎使用', first = '', second = ''] = name.text ? name.text.split(/[|｜]/) : [];
  const {symbol} = meaningOf(name.fileWords) ?? {symbol: 'flower-2' as const};
  // Both places leave 34 to the edge: 658 + 58 for the cross itself is 716 of 750.
  const cross = name.has('org') ? 34 : 658;
  // The button is the stated place doubled, left 256 and top 1040. The card ends at 480 + 470 =
  // 950, so 90 stay free between them.
  return canvas.finish(
    xml`${stepCard(canvas, {symbol, title, text: [first, second]}, 480)}<rect x="256" y="1040" width="238" height="88" rx="44" fill="${canvas.linear(['#ff7a5c', '#f0383b'], 0)}"/>${line('下一步', 375, 1096, 34, 200, 'text-anchor="middle" font-weight="700" fill="#fff"')}${outline('x', '#fff', cross, 90, 58)}`,
  );
}

/**
 * After a shop has unlocked everything: five pages over its darkened screen. The button lies where the screen expects
 * the tap, at 375 × 812 at left 242, 100 × 45.
 */
const unlocked: [top: number, Step][] = [
  [585, {symbol: 'clipboard-list', title: '接单大厅已解锁', text: ['附近花店的订单', '都可以直接抢']}],
  [260, {symbol: 'truck', title: '订单在这里配送', text: ['接到的订单按时间排好', '送达后货款自动到账']}],
  [260, {symbol: 'wallet', title: '收入一目了然', text: ['余额、提现和账单', '都在“我的”里']}],
  [260, {symbol: 'shopping-cart', title: '花材也能在这里买', text: ['产地直发，当天下单', '明早到店']}],
  [157, {symbol: 'headset', title: '有问题随时找我们', text: ['官方客服每天在线', '祝您生意兴隆']}],
];

function drawUnlocked(at: number): string {
  const canvas = new Canvas(750, 1624, true);
  // A page number outside the list falls back to the first page instead of failing.
  const [top, step] = unlocked[at] ?? unlocked[0];
  const last = at === unlocked.length - 1;
  // The card gives way to the button. At top 585 the button starts at 1170 and the card lies above
  // it, from 670 to 1140; at 260 the button ends at 610 and the card follows below at 650. The
  // limit of 400 separates the two cases.
  return canvas.finish(
    xml`<rect width="750" height="1624" fill="#000" fill-opacity=".62"/>${stepCard(canvas, step, top > 400 ? top * 2 - 500 : top * 2 + 130)}<rect x="484" y="${top * 2}" width="200" height="90" rx="45" fill="${canvas.linear(['#ff7a5c', '#f0383b'], 0)}"/>${line(last ? '完成' : '下一步', 584, top * 2 + 57, 34, 180, 'text-anchor="middle" font-weight="700" fill="#fff"')}`,
  );
}

/** Numbered steps below each other, for pages that are one long picture. */
function steps(height: number, title: string, rows: [SymbolName, string, string][]): string {
  const canvas = new Canvas(750, height);
  // Each row's share once the title and margins are taken off: 526 with two rows gives (526 - 130)
  // / 2 = 198. Cards start at 118 and are 18 shorter than their share, so the last one ends 30
  // above the bottom at any height.
  const room = (height - 130) / rows.length;
  // Steps of three through eight tones give 0, 3, 6, 1 and so on, so neighbouring rows differ and
  // no tone returns before the ninth row.
  return canvas.finish(
    xml`<rect width="750" height="${height}" fill="${canvas.linear(['#ffe3dc', '#fff7f5 40%', '#fff7f5'])}"/>${line(title, 375, 84, 44, 640, 'text-anchor="middle" font-weight="800" fill="#d92c39"')}${rows.map(
      ([symbol, name, text], i) => {
        const y = 118 + i * room;
        const tone = Object.values(tones)[(i * 3) % 8];
        return xml`<rect x="30" y="${y}" width="690" height="${room - 18}" rx="24" fill="#fff"/><g transform="translate(62 ${y + (room - 18) / 2 - 48}) scale(.8)">${tileInto(canvas, symbol, tone)}</g>${line(`${i + 1}. ${name}`, 190, y + (room - 18) / 2 - 6, 34, 500, 'font-weight="700" fill="#333"')}${line(text, 190, y + (room - 18) / 2 + 38, 27, 500, 'fill="#8a817c"')}`;
      },
    )}`,
  );
}

/** Rows of a name and what it means, as a picture. */
function table(height: number, rows: [string, string][]): string {
  const canvas = new Canvas(586, height);
  // Rows share the height evenly: 238 for four rows makes 59.5 each. Text has to fit on one line,
  // as no row can grow.
  const step = height / rows.length;
  // The first row is the heading, tinted and bold. Names are centred on 98, half of the column
  // that ends at 196, and meanings on 390, the middle of the rest.
  return canvas.finish(
    xml`<rect x="1" y="1" width="584" height="${height - 2}" rx="14" fill="#fff" stroke="#d5eadf" stroke-width="2"/><path d="M1 ${step}V15A14 14 0 0 1 15 1H571a14 14 0 0 1 14 14V${step}Z" fill="#e3f5ec"/><path d="M196 1V${height - 1}${rows.slice(1).map((_, i) => xml`M1 ${(i + 1) * step}H585`)}" stroke="#d5eadf" stroke-width="2"/>${rows.map(
      ([name, text], i) => {
        const y = (i + 0.5) * step + 9;
        return (
          line(name, 98, y, 26, 180, `text-anchor="middle" ${i ? '' : 'font-weight="700" '}fill="#2c6b50"`) +
          line(text, 390, y, 26, 370, `text-anchor="middle" ${i ? '' : 'font-weight="700" '}fill="#444"`)
        );
      },
    )}`,
  );
}

/**
 * Keys are whole file names. The values are functions, so a picture is drawn only when it is asked
 * for.
 */
const explained: Record<string, () => string> = {
  aiplaceorderdescpage_ai_desc_new_1: () =>
    steps(390, '快速拍照下单', [['camera', '拍一张面单或聊天截图', '地址、电话、花材自动填好']]),
  aiplaceorderdescpage_ai_desc_new_2: () =>
    steps(526, '三十秒下好一单', [
      ['scan-text', '识别文字', '支持图片和粘贴文字'],
      ['clipboard-check', '核对信息', '收花人、时间、贺卡一次看清'],
    ]),
  aiplaceorderdescpage_ai_desc_new_3: () =>
    steps(710, '拍清楚，认得准', [
      ['sun', '光线明亮', '避免反光和阴影'],
      ['crosshair', '文字端正', '四边都在画面里'],
      ['store', '选好花店', '附近花店马上接单'],
    ]),
  // Four rows in 1186 get 264 each, so a card is 246 high.
  newcardlist_zfbts: () =>
    steps(1186, '如何查看支付宝账号', [
      ['user-round', '打开“我的”', '在支付应用右下角'],
      ['settings', '进入设置', '点击右上角的齿轮'],
      ['id-card', '查看账号', '账号是手机号或邮箱'],
      ['copy', '复制并填写', '姓名要与实名认证一致'],
    ]),
  hy_uploadlesson_price_desc: () =>
    table(238, [
      ['课程类型', '谁可以看'],
      ['免费', '所有花友'],
      ['付费', '购买课程的花友'],
      ['VIP', '学院会员免费看'],
    ]),
  hy_chart_reference_price: () =>
    table(508, [
      ['课程时长', '参考价格'],
      ['5 分钟内', '免费或 1 至 9 元'],
      ['5 至 15 分钟', '9 至 29 元'],
      ['15 至 30 分钟', '29 至 59 元'],
      ['30 至 60 分钟', '59 至 129 元'],
      ['系列课程', '199 元起'],
    ]),
};

/** The address bar of a browser: the first step of looking up a company. */
function addressBar(text: string): string {
  const canvas = new Canvas(690, 106);
  // The icon is 32 high from y = 37, which centres it on 53, the middle of the white field (22 +
  // 31).
  return canvas.finish(
    xml`<rect width="690" height="106" rx="18" fill="#eef2f7"/><rect x="22" y="22" width="646" height="62" rx="31" fill="#fff"/>${outline('search', '#8a97a8', 44, 37, 32)}${line(text, 92, 64, 29, 540, 'fill="#3f4a58"')}`,
  );
}

/** The public register of companies, as the following steps find it. */
const register: Record<string, (canvas: Canvas) => string> = {
  // These entries hold only what lies on the blue ground that registerPage paints, so text outside
  // the white boxes must be light. The button's path rounds just its right corners, to fit the end
  // of the search field.
  step_two: canvas =>
    xml`${line('国家企业信息公示系统', 345, 92, 36, 600, 'text-anchor="middle" font-weight="700" fill="#fff"')}<rect x="60" y="140" width="570" height="76" rx="12" fill="#fff"/>${outline('search', '#8a97a8', 82, 162, 32)}${line('云雀花艺有限公司', 128, 188, 28, 320, 'fill="#3f4a58"')}<path d="M500 140H618a12 12 0 0 1 12 12V204a12 12 0 0 1-12 12H500Z" fill="${canvas.linear(['#ffb45c', '#f58634'])}"/>${line('查询', 565, 188, 28, 100, 'text-anchor="middle" font-weight="700" fill="#fff"')}${line('可输入企业名称、统一社会信用代码', 345, 262, 24, 600, 'text-anchor="middle" fill="#dbe6ff"')}`,
  step_three: () =>
    xml`${line('查询到 1 条信息', 60, 66, 26, 500, 'fill="#dbe6ff"')}<rect x="40" y="92" width="610" height="196" rx="16" fill="#fff"/>${line('云雀花艺有限公司', 70, 146, 32, 420, 'font-weight="700" fill="#2b5fc4"')}<rect x="520" y="116" width="100" height="42" rx="8" fill="#e3f5ec"/>${line('存续', 570, 146, 24, 90, 'text-anchor="middle" fill="#048f40"')}${line('统一社会信用代码：9133 **** 0001', 70, 198, 25, 520, 'fill="#66707e"')}${line('法定代表人：江**', 70, 244, 25, 400, 'fill="#66707e"')}${outline('mouse-pointer-click', '#3b2f2c', 330, 130, 56, 1.8, '#fff')}`,
  // Rows are 46 apart, from 132 to 270, inside a card that ends at 308; a fifth would fall at 316,
  // below its edge.
  step_four: () =>
    xml`<rect x="40" y="30" width="610" height="278" rx="16" fill="#fff"/>${line('营业执照信息', 70, 80, 28, 400, 'font-weight="700" fill="#2b5fc4"')}${[
      ['企业名称', '云雀花艺有限公司'],
      ['法定代表人', '江**'],
      ['经营状态', '存续'],
      ['成立日期', '2021年04月12日'],
    ].map(
      ([name, text], i) =>
        line(name!, 70, 132 + i * 46, 25, 180, 'fill="#8a97a8"') +
        line(text!, 260, 132 + i * 46, 25, 360, 'fill="#3f4a58"'),
    )}`,
};
function registerPage(step: string): string | undefined {
  // Also turns away the empty step that drawExplained passes when the path doesn't fit.
  if (!Object.hasOwn(register, step)) return undefined;
  const canvas = new Canvas(690, 337);
  const ground = canvas.linear(['#2b5fc4', '#5b8fe0']);
  return canvas.finish(xml`<rect width="690" height="337" rx="18" fill="${ground}"/>${register[step]!(canvas)}`);
}

/** Pictures that explain something step by step; undefined for every other name. */
export function drawExplained({file, path}: PictureName): string | undefined {
  // Looks at own keys only: a file called "constructor" would otherwise find what every object
  // inherits.
  if (Object.hasOwn(explained, file)) return explained[file]();
  const page = /^auth_complete_step_(\d)$/.exec(file)?.[1];
  // Names count from 1 and the list from 0: "auth_complete_step_3" shows the page at index 2.
  if (page) return drawUnlocked(Number(page) - 1);
  const step = /authentication\/(step_\w+)$/.exec(path)?.[1] ?? '';
  // The first step has a strip of its own size; the others need an entry in register, so
  // "step_five" gives undefined.
  return step === 'step_one' ? addressBar('国家企业信息公示系统') : registerPage(step);
}

/** A page that explains one step: a screen in small with the place to press. */
export function drawHowTo(name: PictureName): string {
  const canvas = new Canvas(690, 460);
  const {random} = name;
  // "example" is left out so that it can't decide the symbol; only the remaining words count. If
  // they mean nothing known, a red pointer stands in.
  const {symbol, tone} = meaningOf(name.fileWords.filter(word => word !== 'example')) ?? {
    symbol: 'mouse-pointer-click' as const,
    tone: tones.red,
  };
  // The chosen row decides both the highlight and the height of the pointer, so the two must use
  // the same number.
  const chosen = Math.floor(random.between(0, 4));
  // Rows start at 128, 190, 252 and 314. The bars begin at 318 and are at most 180 long, so they
  // end by 498 and stay clear of the pointer at 530.
  const rows = repeat(
    4,
    i =>
      xml`<rect x="300" y="${128 + i * 62}" width="260" height="46" rx="10" fill="${i === chosen ? tone[0] : '#f4f1ef'}" fill-opacity="${i === chosen ? 0.45 : 1}"/><rect x="318" y="${144 + i * 62}" width="${random.between(90, 180)}" height="13" rx="6.5" fill="${i === chosen ? tone[1] : '#d9d2ce'}"/>`,
  );
  // The pointer is painted last, over the right end of the chosen row.
  return canvas.finish(
    xml`${backdrop(canvas, random)}<rect x="92" y="56" width="506" height="350" rx="22" fill="#5a3a2c" fill-opacity=".12"/><rect x="86" y="46" width="506" height="350" rx="22" fill="#fff"/><path d="M86 98V68a22 22 0 0 1 22-22H570a22 22 0 0 1 22 22V98Z" fill="${tone[1]}" fill-opacity=".9"/><g fill="#fff" fill-opacity=".8"><circle cx="114" cy="72" r="7"/><circle cx="138" cy="72" r="7"/><circle cx="162" cy="72" r="7"/></g><g transform="translate(128 166) scale(1.1)">${tileInto(canvas, symbol, tone)}</g>${rows}${outline('mouse-pointer-click', '#3b2f2c', 530, 138 + chosen * 62, 56, 1.8, '#fff')}`,
  );
}
