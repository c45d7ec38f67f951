import {createContext} from 'react';
import type {ScreenDialogs} from './ScreenDialogs';

/** The root's own dialogs, for whatever stands above the screens. */
export const rootDialogs: {current: ScreenDialogs | null} = {current: null};

/** The dialogs of the screen that a component stands on. */
export const ScreenContext = createContext(rootDialogs);
