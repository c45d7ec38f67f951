/** What stands above a web page. Values are compared as text. */
export const WebViewType = {
  /** A strip whose colours the page sets. */
  Type_ShowStatusBar: '1',
  /** The title bar with back and share. */
  Type_ShowNaviBar: '2',
  /** Nothing: the page draws everything itself. */
  Type_HideAll: '3',
} as const;
export type WebViewType = (typeof WebViewType)[keyof typeof WebViewType];

export interface WebPageParams {
  url?: string;
  type?: WebViewType | string | number;
  title?: string;
  /** The title bar stays without a title. */
  isHideTitle?: boolean;
  isHideShare?: boolean;
  /** Runs once when the screen has closed. */
  callback?: (() => void) | null;
  /** A page inside the web project whose index page `url` is. */
  goPath?: string;
  /** What an opener hands to its page. */
  [field: string]: unknown;
}
