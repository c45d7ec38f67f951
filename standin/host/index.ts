import {EventName_APP_PUSH, EventName_NKStore_NewIMMessage} from '../../src/host/events';
import {openedLinks} from './links';
import {chats, say} from './messages';
import {isOnline, serve, setOnline} from './network';
import {outcomes} from './outcomes';
import {receivePush} from './pushes';
import {currentLogin, logIn, logOut} from './session';
import {signal} from './signal';
import {forgetAll} from './storage';
import {surfaces} from './surfaces';
import {passDays} from './time';

/** What tests and the developer can do with the stand-in phone. */
export const host = {
  /** Outcomes settled beforehand; see `Outcomes`. */
  outcomes,
  logIn,
  logOut,
  currentLogin,
  setOnline,
  isOnline,
  serve,
  receivePush,
  /** Opens what a tapped push message leads to; {url: 'zinquo://FindShopPage'} opens a screen. */
  opens: (jump: Record<string, unknown>) => signal(EventName_APP_PUSH, jump),
  /** A message from another member; `say(other, text)` sends one. */
  hears: (from: string, text: string) => say(currentLogin()?.member_id ?? '', text, undefined, from),
  /** A customer of the member's micro-store writes. */
  customerWrites: (nick: string, message: string) =>
    signal(EventName_NKStore_NewIMMessage, {nick, message, data: JSON.stringify({from: `nk_${nick}`})}),
  say,
  chats,
  openedLinks,
  passDays,
  /** What the phone shows over the app at the moment. */
  surfaces,
  /** Makes the phone as new: no login, no permissions, no outcomes. */
  reset: forgetAll,
};
