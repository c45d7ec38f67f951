import {useSyncExternalStore} from 'react';
import {unreadMessages, unreadNotices} from '../globals';
import {addListener, EventName_MessageCountChanged} from '../host/events';

const follow = (changed: () => void) => {
  const listener = addListener(EventName_MessageCountChanged, changed);
  return () => listener.remove();
};
/** The member's unread messages of all kinds, at any moment. */
export const useUnreadMessages = (): number => useSyncExternalStore(follow, unreadMessages);
/** Those of the platform among them. */
export const useUnreadNotices = (): number => useSyncExternalStore(follow, unreadNotices);
