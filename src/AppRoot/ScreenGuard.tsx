import {type ReactNode, useRef} from 'react';
import {Guard} from '../Component/Guard';
import {LoadStateView} from '../Component/LoadStateView';
import {NavBar} from '../Component/NavBar';
import {ScreenContext} from '../Component/screen/ScreenContext';
import {ScreenDialogs} from '../Component/screen/ScreenDialogs';

const broken = (again: () => void) => <LoadStateView promptText="页面出了点问题" callback={again} />;

/** Around every screen: one that breaks takes neither the app nor the other screens with it, and each has its dialogs. */
export function ScreenGuard({children}: {children: ReactNode}) {
  const dialogs = useRef<ScreenDialogs>(null);
  return (
    <Guard
      otherwise={again => (
        <>
          <NavBar title="" />
          {broken(again)}
        </>
      )}
    >
      <ScreenContext.Provider value={dialogs}>
        {/* First, so that a screen may ask as soon as it stands. */}
        <ScreenDialogs ref={dialogs} />
        {children}
      </ScreenContext.Provider>
    </Guard>
  );
}

/** Around all of them together: begins anew with the main tabs. */
export const StackGuard = ({children}: {children: ReactNode}) => <Guard otherwise={broken}>{children}</Guard>;
