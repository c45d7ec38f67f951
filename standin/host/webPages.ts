import {platform, type Row} from '../platform';
import {chatOperations} from './chat';
import {inTurn} from './inTurn';
import {later} from './later';
import {me, memberOf, messagesWith, say} from './messages';
import {isOnline} from './network';

/** Requests of web pages that the phone answers, not the platform: the phone keeps the chats. */
const ofPhone: Record<string, (params: Row) => unknown> = {
  'host/chats': () => chatOperations.getTimList(),
  'host/messages': ({partner}) =>
    messagesWith(memberOf(String(partner))).map(({text, order, from}) => ({
      text: order ? `[订单] ${order.number}` : text,
      mine: from === me(),
    })),
  'host/say': ({partner, text}) => say(memberOf(String(partner)), String(text)),
};

async function answer(path: string, params: Row, token: string) {
  await new Promise<void>(done => later(done));
  if (ofPhone[path]) return {status: 1, data: await ofPhone[path](params)};
  if (!isOnline()) return {status: 0, msg: '网络连接失败，请检查网络', isLost: true};
  const {text} = await inTurn(() => platform.answer({kind: '0', path, params, token}));
  return text ? JSON.parse(text) : {status: 0, msg: '网络异常，请重试', isLost: true};
}

/** Web pages ask the platform over the network; in a browser it stands behind the window that holds them. */
export function serveWebPages() {
  globalThis.addEventListener('message', async ({source, origin, data}: MessageEvent) => {
    if (origin !== globalThis.location.origin || typeof data?.ask !== 'number') return;
    const told = await answer(String(data.path), data.params ?? {}, String(data.token ?? ''));
    (source as Window | null)?.postMessage({answerTo: data.ask, answer: told}, origin);
  });
}
