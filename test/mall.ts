import {host} from '../standin/host';
import {platform} from '../standin/platform';
import type {App} from './openApp';

/** What a member asks the mall for in a window of their own. */
export function asksMall<Came>(member: string, path: string, params: object): {msg: string; data?: Came} {
  const {hc_token: token} = platform.loginRecord(member);
  return JSON.parse(platform.answer({kind: '5', path, params: {...params}, token: String(token)}).text);
}
/** Buys goods on the mall's web page; says why when it is refused. */
export function buys(member: string, params: {goods_id: string; count: number; way?: string}): string {
  const {data, msg} = asksMall<{order_id: string}>(member, 'standin/mall_buy', {...params, password: '123456'});
  return data?.order_id ? '' : msg;
}

/** The phone's album for the next pictures. */
export const album = (...flowers: string[]): void => {
  host.outcomes.album = flowers.map(flower => `${platform.pictureBase}flowers/${flower}.png`);
};
/** Fills in several fields. */
export async function fill(app: App, values: Record<string, string>): Promise<void> {
  for (const [field, text] of Object.entries(values)) await app.type(field, text);
}
