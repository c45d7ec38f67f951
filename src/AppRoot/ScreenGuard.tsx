import {type ReactNode, useEffect, useMemo, useRef} from 'react';
import {Above} from '../Component/Above';
import {comes, goes} from '../Component/dialogTurn';
import {Guard} from '../Component/Guard';
import {LoadStateView} from '../Component/LoadStateView';
import {NavBar} from '../Component/NavBar';
import {ScreenContext} from '../Component/screen/ScreenContext';
import {ScreenDialogs} from '../Component/screen/ScreenDialogs';
import {isOver, themeOf} from '../navigation';
import {useStore} from '../store';

const broken = (again: () => void) => <LoadStateView promptText="页面出了点问题" callback={again} />;

/**
 * These screens are drawn before the host has said who is logged in, and follow when it does. All others wait for that.
 */
const atOnce = ['AppLaunchPage', 'TabBarPage', 'WebViewPage'];

interface Props {
  route: {key: string; name: string; params?: object};
  children: ReactNode;
}

/** Stands around every screen: an error in it leaves the app and the other screens alone, and it has dialogs of its own. */
export function ScreenGuard({route: {key, name, params}, children}: Props) {
  const dialogs = useRef<ScreenDialogs>(null);
  // Follows the store, for the colours of the main tabs depend on the member's role.
  const theme = useStore(() => themeOf(name, {...params}));
  const stands = useStore(({user}) => user.isLoginKnown) || atOnce.includes(name);
  // A screen that looks like a dialog counts as one in the order of dialogs.
  const over = useRef<Above>(null);
  const above = isOver({name}) ? over : undefined;
  const ground = useMemo(() => ({dialogs, theme, route: key, above}), [theme, key, above]);
  useEffect(() => {
    if (!above) return;
    comes(above);
    return () => void goes(above);
  }, [above]);
  return (
    <ScreenContext.Provider value={ground}>
      <Guard
        otherwise={again => (
          <>
            <NavBar title="" />
            {broken(again)}
          </>
        )}
      >
        {/* Before the screen, so that the screen can open a dialog as soon as it is mounted. */}
        <ScreenDialogs ref={dialogs} />
        {stands && children}
        {above && <Above ref={above} />}
      </Guard>
    </ScreenContext.Provider>
  );
}

/** Stands around all screens together: after an error in the stack itself the app begins again with the main tabs. */
export const StackGuard = ({children}: {children: ReactNode}) => <Guard otherwise={broken}>{children}</Guard>;
