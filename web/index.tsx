// The stand-in for the phone's host registers itself first, for the app's modules use the host when they are read.
import '../standin/host/install';
import './layout';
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

// Code that waited for an answer which no longer counts ends here. That is no error, so nothing is reported.
globalThis.addEventListener('unhandledrejection', event => {
  if (event.reason instanceof Overtaken) event.preventDefault();
});
const start: StartProps = Object.fromEntries(new URLSearchParams(location.search));

// The Escape key is the phone's back key. It closes first what the phone shows over the app, then a dialog, then a
// screen.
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
// After a touch that has closed something the browser still sends a click, which must not press what lies below.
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
