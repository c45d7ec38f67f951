import {type ReactNode, useContext, useMemo} from 'react';
import {type Theme, type ThemeName, themes} from '../style';
import {ScreenContext} from './screen/ScreenContext';

/** The colours of the screen that a component stands on. Classes have `this.theme`. */
export const useTheme = (): Theme => useContext(ScreenContext).theme;

/** Around what belongs to another part of the app than the screen it stands on. */
export function Themed({as, children}: {as: ThemeName; children?: ReactNode}) {
  const screen = useContext(ScreenContext);
  const ground = useMemo(() => ({...screen, theme: themes[as]}), [screen, as]);
  return <ScreenContext.Provider value={ground}>{children}</ScreenContext.Provider>;
}
