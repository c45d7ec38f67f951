/** What a credit score allows a shop: the first band whose bound lies above the score counts. */
export interface CreditRights {
  /** The band, written out. */
  band: string;
  /** The score must lie below; the last band has no bound. */
  below: number;
  mayGrab: boolean;
  mayTakeAssigned: boolean;
  /** Offers a day; -1 without limit. */
  offers: number;
  pushes: string;
  /** Areas whose new orders it is told of; -1 without limit. */
  noticeAreas: number;
  /** How soon a withdrawal is dealt with. */
  withdrawal: string;
  /** The least deposit, in yuan. */
  deposit: number;
  listed: string;
  isOpen: boolean;
}

const band = (
  [name, below]: [string, number],
  [mayGrab, mayTakeAssigned, isOpen]: [boolean, boolean, boolean],
  [offers, noticeAreas, deposit]: [number, number, number],
  [pushes, withdrawal, listed]: [string, string, string],
): CreditRights => ({
  band: name,
  below,
  mayGrab,
  mayTakeAssigned,
  isOpen,
  offers,
  noticeAreas,
  deposit,
  pushes,
  withdrawal,
  listed,
});
export const creditBands: CreditRights[] = [
  band(['X<20', 20], [false, false, false], [0, 1, 4000], ['不推送', '3天内', '不展示']),
  band(['20≤X<40', 40], [false, true, true], [10, 2, 3000], ['最后推送', '2天内', '不展示']),
  band(['40≤X<60', 60], [true, true, true], [50, 4, 2000], ['正常推送', '1天内', '靠后展示']),
  band(['60≤X<80', 80], [true, true, true], [100, -1, 1000], ['优先推送', '12小时内', '优先展示']),
  band(['80≤X≤100', Infinity], [true, true, true], [-1, -1, 1000], ['最先推送', '2小时内', '最先展示']),
];
export const creditRights = (points: number): CreditRights => creditBands.find(({below}) => points < below)!;
