import {type Theme, type ThemeName, themes} from '../style/themes';
import {type RouteParams, screenOf, topRoute} from './stack';

/** The theme of a screen, also by what it is opened with. */
export type ScreenTheme = ThemeName | ((params: RouteParams) => ThemeName);

export const themeOf = (name = '', params: RouteParams = {}): Theme => {
  const theme = screenOf(name)?.theme ?? 'usual';
  return themes[typeof theme === 'function' ? theme(params) : theme];
};
/** The theme of the screen in front, for what stands above the screens. */
export const frontTheme = (): Theme => themeOf(topRoute()?.name, topRoute()?.params);
