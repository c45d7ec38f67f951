/** Where a tap leads: a screen by the platform's code, or an address. */
interface Jump {
  ikey: string;
  url: string;
}
export interface HomeMenuItem extends Jump {
  iname: string;
  /** Name on the picture host. */
  icon: string;
  badge: string;
}
export interface HomeAdvertRecord extends Jump {
  adv_id: string;
  title: string;
  picture: string;
  /** Colour of the header above it. */
  color: string;
}
/** What the home of one identity offers. */
interface HomeContent {
  identity: string;
  menu: HomeMenuItem[];
  /** At the top of the page, and in its middle. */
  top: HomeAdvertRecord[];
  middle: HomeAdvertRecord[];
}
export interface HomeRecords {
  homes: HomeContent[];
  /** What others search for. */
  search_words: string[];
}
