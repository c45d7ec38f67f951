import {createContext} from 'react';

/** Whether it is a list's turn to scroll: false while a header above it still scrolls away. */
export const ListMayScroll = createContext(true);
