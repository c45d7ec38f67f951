import {platform} from '../platform';
import {inTurn} from './inTurn';
import {kept} from './storage';

const DAY = 86_400_000;
/** Milliseconds by which phone and platform are ahead of the real time. */
const ahead = kept('ahead', 0);
const WallDate = Date;

/** Sets this window's clock to the time that all windows share. */
export function setClock() {
  const by = ahead.get();
  const now = () => WallDate.now() + by;
  globalThis.Date = !by
    ? WallDate
    : new Proxy(WallDate, {
        construct: (date, given, kind) => Reflect.construct(date, given.length ? given : [now()], kind),
        get: (date, name) => (name === 'now' ? now : Reflect.get(date, name)),
      });
}
/** Lets days pass at once, to see what takes days: ends of classes, due payments. */
export function passDays(days: number) {
  ahead.set(ahead.get() + days * DAY);
  setClock();
  void inTurn(platform.tick);
}
