import {backdrop} from './arrangement';
import {outline, tileInto} from './icons';
import {line} from './marks';
import {meaningOf, type SymbolName, tones} from './meanings';
import type {PictureName} from './name';
import {Canvas, repeat, xml} from './svg';

interface Step {
  symbol: SymbolName;
  title: string;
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
  step_2_4: {symbol: 'phone', title: '联系收花人', text: ['出发前先打电话', '确认家中有人']},
  step_2_5: {symbol: 'package-check', title: '确认送达', text: ['请收花人签收', '并上传签收照片']},
  step_2_6: {symbol: 'wallet', title: '货款到账', text: ['订单完成后', '货款自动进入余额']},
};

function stepCard(canvas: Canvas, {symbol, title, text}: Step, top: number): string {
  const tone = Object.values(tones)[title.length % 8];
  return xml`<rect x="95" y="${top}" width="560" height="470" rx="36" fill="#fff"/><rect x="95" y="${top}" width="560" height="200" rx="36" fill="${canvas.linear(
    [`${tone[0]}59`, '#ffffff00'],
  )}"/><g transform="translate(305 ${top + 50}) scale(1.17)">${tileInto(canvas, symbol, tone)}</g>${line(title, 375, top + 262, 44, 500, 'text-anchor="middle" font-weight="700" fill="#333"')}${text.map((row, i) => line(row, 375, top + 330 + i * 46, 31, 500, 'text-anchor="middle" fill="#777"'))}`;
}

/** A step of the tour over the darkened screen; steps without a button of their own ask for a tap. */
export function drawReceiverStep(name: PictureName): string | undefined {
  const step = receiverSteps[name.file.replace(/^.*?(?=step_)/, '')];
  if (!step) return undefined;
  const tall = name.file.includes('full');
  const canvas = new Canvas(750, tall ? 1624 : 1334);
  const top = tall ? 250 : (step.top ?? 125) * 2;
  const breathe = '<animate attributeName="r" values="26;44;26" dur="1.6s" repeatCount="indefinite"/>';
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
  const [title = '欢迎使用', first = '', second = ''] = name.text ? name.text.split(/[|｜]/) : [];
  const {symbol} = meaningOf(name.fileWords) ?? {symbol: 'flower-2' as const};
  const cross = name.has('org') ? 34 : 658;
  return canvas.finish(
    xml`${stepCard(canvas, {symbol, title, text: [first, second]}, 480)}<rect x="256" y="1040" width="238" height="88" rx="44" fill="${canvas.linear(['#ff7a5c', '#f0383b'], 0)}"/>${line('下一步', 375, 1096, 34, 200, 'text-anchor="middle" font-weight="700" fill="#fff"')}${outline('x', '#fff', cross, 90, 58)}`,
  );
}

/** A page that explains one step: a screen in small with the place to press. */
export function drawHowTo(name: PictureName): string {
  const canvas = new Canvas(690, 460);
  const {random} = name;
  const {symbol, tone} = meaningOf(name.fileWords.filter(word => word !== 'example')) ?? {
    symbol: 'mouse-pointer-click' as const,
    tone: tones.red,
  };
  const chosen = Math.floor(random.between(0, 4));
  const rows = repeat(
    4,
    i =>
      xml`<rect x="300" y="${128 + i * 62}" width="260" height="46" rx="10" fill="${i === chosen ? tone[0] : '#f4f1ef'}" fill-opacity="${i === chosen ? 0.45 : 1}"/><rect x="318" y="${144 + i * 62}" width="${random.between(90, 180)}" height="13" rx="6.5" fill="${i === chosen ? tone[1] : '#d9d2ce'}"/>`,
  );
  return canvas.finish(
    xml`${backdrop(canvas, random)}<rect x="92" y="56" width="506" height="350" rx="22" fill="#5a3a2c" fill-opacity=".12"/><rect x="86" y="46" width="506" height="350" rx="22" fill="#fff"/><path d="M86 98V68a22 22 0 0 1 22-22H570a22 22 0 0 1 22 22V98Z" fill="${tone[1]}" fill-opacity=".9"/><g fill="#fff" fill-opacity=".8"><circle cx="114" cy="72" r="7"/><circle cx="138" cy="72" r="7"/><circle cx="162" cy="72" r="7"/></g><g transform="translate(128 166) scale(1.1)">${tileInto(canvas, symbol, tone)}</g>${rows}${outline('mouse-pointer-click', '#3b2f2c', 530, 138 + chosen * 62, 56, 1.8, '#fff')}`,
  );
}
