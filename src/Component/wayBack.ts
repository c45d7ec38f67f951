import {createContext} from 'react';

/** What the arrow of a title bar does on this screen, in place of going back one screen. */
export const WayBack = createContext<(() => void) | undefined>(undefined);
