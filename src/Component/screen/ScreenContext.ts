import type {RefObject} from 'react';
import {createContext} from 'react';
import {frontTheme, topRoute} from '../../navigation';
import type {Theme} from '../../style';
import type {Above} from '../Above';
import type {ModalCard} from '../ModalCard';
import type {ScreenDialogs} from './ScreenDialogs';

/** What all components on a screen get from it. */
export interface Ground {
  dialogs: {current: ScreenDialogs | null};
  readonly theme: Theme;
  /** The key of its route; none above the screens. */
  route?: string;
  /** On a dialog, or on a screen that looks like one: the layer that draws the dialogs above it. */
  above?: RefObject<Above | null>;
  /** Within a dialog that opens by itself: shows its frame, and gives what runs when that has ended. */
  opens?: (frame: ModalCard) => (() => void) | undefined;
}

/** For questions and the pay password: no further dialog opens from them. */
export const NOWHERE = {current: null};

/** The context of what stands above all screens. */
export const root: Ground = {
  dialogs: {current: null},
  get theme() {
    return frontTheme();
  },
};

export const ScreenContext = createContext(root);

/** The contexts of the open screens, by the key of their route. */
export const grounds = new Map<string, Ground>();
export const frontGround = (): Ground => grounds.get(topRoute()?.key ?? '') ?? root;
