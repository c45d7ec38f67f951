import {createContext} from 'react';
import {frontTheme} from '../../navigation/theme';
import type {Theme} from '../../style';
import type {ScreenDialogs} from './ScreenDialogs';

/** What a screen lends to all that stands on it. */
export interface Ground {
  dialogs: {current: ScreenDialogs | null};
  readonly theme: Theme;
}

/** For whatever stands above the screens. */
export const root: Ground = {
  dialogs: {current: null},
  get theme() {
    return frontTheme();
  },
};

export const ScreenContext = createContext(root);
