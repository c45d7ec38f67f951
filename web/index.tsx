// The phone's host takes its place before anything of the app is read.
import '../standin/host/install';
import './coveredScreens';
import {type ReactNode, StrictMode} from 'react';
import {createRoot} from 'react-dom/client';
import {AppRoot, type StartProps} from '../src/AppRoot';
import {Overtaken} from '../src/api/Overtaken';
import {rehearsals} from '../src/Component/Living';
import {pressBackKey} from '../src/host/backKey.web';
import {GoBack, isRestOfTouch} from '../src/navigation';
import {HostLayer} from '../standin/host/HostLayer';
import {backKeyOnSheet} from '../standin/host/surfaces';
import {watchBackButton} from './backButton';
import {keepMoving} from './keepMoving';
import {dragRows} from './mouseRows';
import {keepIdentity} from './windowIdentity';

// Whoever waited for an answer that counts no longer ends without a word.
globalThis.addEventListener('unhandledrejection', event => {
  if (event.reason instanceof Overtaken) event.preventDefault();
});
const start: StartProps = Object.fromEntries(new URLSearchParams(location.search));

// First what the phone shows over the app, then the app's dialogs, then its screens.
addEventListener(
  'keyup',
  event => {
    if (event.key === 'Escape' && backKeyOnSheet()) event.stopImmediatePropagation();
  },
  true,
);
addEventListener('keyup', ({key}) => {
  if (key === 'Escape' && !pressBackKey()) GoBack();
});

addEventListener('keydown', ({key}) => key === 'Tab' && document.body.classList.add('tabbing'));
addEventListener('pointerdown', () => document.body.classList.remove('tabbing'));
dragRows();
// Browsers press by the click, whoever has taken the touch.
addEventListener('click', event => isRestOfTouch(event.timeStamp) && event.stopImmediatePropagation(), true);

const root = createRoot(document.getElementById('root')!);
rehearsals.areOn = __DEV__;
if (__DEV__) keepMoving();
const show = (app: ReactNode) =>
  root.render(
    <StrictMode>
      {app}
      <HostLayer />
    </StrictMode>,
  );

if ('components' in start) void import('./components').then(({default: Components}) => show(<Components />));
else {
  watchBackButton();
  keepIdentity();
  show(<AppRoot {...start} />);
}
