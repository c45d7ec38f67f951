import {createContext} from 'react';

/** What the arrow of a title bar does on this screen; without it the arrow goes back one screen. */
export const WayBack = createContext<(() => void) | undefined>(undefined);
