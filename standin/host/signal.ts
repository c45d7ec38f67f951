import {type AnyEvent, type AppEvent, type CarriedBy, emit} from '../../src/host/events';
import type {HostEventsApi} from '../../src/host/HostApi';
import {isIOS} from '../../src/style/sizes';
import {crossed} from './offer';

const wanted = new Set<string>();
export const events: HostEventsApi = {
  addListener: name => void wanted.add(name),
  removeListeners() {},
};

/** An event of the phone. iOS sends only what the app has asked for. */
export const signal = <E extends AnyEvent>(event: E, ...carried: CarriedBy<E>): void => {
  if (isIOS() && !wanted.has(event)) return;
  // It carries one value, so that several go as a list.
  const [value] = carried.length > 1 ? [carried] : carried;
  emit(event as string as AppEvent<[unknown?]>, ...(carried.length ? [crossed(value)] : []));
};
