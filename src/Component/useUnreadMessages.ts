import {useSyncExternalStore} from 'react';
import {unreadMessages} from '../globals';
import {addListener, EventName_MessageCountChanged} from '../host/events';

const follow = (changed: () => void) => {
  const listener = addListener(EventName_MessageCountChanged, changed);
  return () => listener.remove();
};
/** The member's unread messages of all kinds, at any moment. */
export const useUnreadMessages = (): number => useSyncExternalStore(follow, unreadMessages);
