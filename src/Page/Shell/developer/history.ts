import {LocalStorage, recall} from '../../../host/LocalStorage';
import {recordsIn} from '../../../util';

const DEVELOP_HISTORY_LIST = 'DEVELOP_HISTORY_LIST';
const MOST = 50;

/** A jump that a developer has tried, as adverts and messages name their targets. */
export interface TriedJump {
  act: string;
  url: string;
  /** In ms. */
  timestamp: number;
}

/** The tried jumps, the newest first. */
export const jumpHistory = {
  load: async () => recordsIn(await recall<TriedJump[]>(DEVELOP_HISTORY_LIST)),
  /** Puts a jump in front; it stands in the list once. */
  async add(list: TriedJump[], act: string, url: string): Promise<TriedJump[]> {
    const others = list.filter(jump => jump.act !== act || jump.url !== url);
    const next = [{act, url, timestamp: Date.now()}, ...others].slice(0, MOST);
    await LocalStorage.keep(DEVELOP_HISTORY_LIST, next);
    return next;
  },
  clear: () => LocalStorage.delete(DEVELOP_HISTORY_LIST),
};
