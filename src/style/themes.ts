import type {TextStyle} from 'react-native';
import {colorHcTheme, colorLink, colorTheme, hyColor, hyStyleColor, themeColors} from './colors';

/** The colours of one part of the app. */
export interface Theme {
  /** Colour of chosen entries, links and what stands out; six digits, as all colours. */
  color: string;
  /** From left to right, the fill of the main buttons. */
  colors: readonly [string, string];
  /** The colour as a text's style. */
  c_t: TextStyle;
}
const theme = (color: string, colors: Theme['colors']): Theme => ({color, colors, c_t: {color}});

export const themes = {
  usual: theme(colorTheme, themeColors),
  mall: theme(colorHcTheme, ['#0BB852', colorHcTheme]),
  academy: theme(hyStyleColor, [hyColor, hyStyleColor]),
  /** Explanations and figures. */
  blue: theme(colorLink, [colorLink, colorLink]),
};
export type ThemeName = keyof typeof themes;
