// The phone's host takes its place before anything of the app is read.
import '../standin/host/install';
import type {ReactNode} from 'react';
import {createRoot} from 'react-dom/client';
import {AppRoot, type StartProps} from '../src/AppRoot';
import {pressBackKey} from '../src/host/backKey.web';
import {GoBack} from '../src/navigation';
import {HostLayer} from '../standin/host/HostLayer';

const start: StartProps = Object.fromEntries(new URLSearchParams(location.search));

addEventListener('keyup', ({key}) => {
  if (key === 'Escape' && !pressBackKey()) GoBack();
});

const root = createRoot(document.getElementById('root')!);
const show = (app: ReactNode) =>
  root.render(
    <>
      {app}
      <HostLayer />
    </>,
  );

if ('components' in start) void import('./components').then(({default: Components}) => show(<Components />));
else show(<AppRoot {...start} />);
