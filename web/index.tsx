// The phone's host takes its place before anything of the app is read.
import '../standin/host/install';
import {lazy, Suspense} from 'react';
import {createRoot} from 'react-dom/client';
import {AppRoot, type StartProps} from '../src/AppRoot';
import {pressBackKey} from '../src/host/backKey.web';
import {GoBack} from '../src/navigation';
import {HostLayer} from '../standin/host/HostLayer';

const start: StartProps = Object.fromEntries(new URLSearchParams(location.search));
const Components = lazy(() => import('./components'));

addEventListener('keyup', ({key}) => {
  if (key === 'Escape' && !pressBackKey()) GoBack();
});

createRoot(document.getElementById('root')!).render(
  <>
    {'components' in start ? (
      <Suspense fallback={null}>
        <Components />
      </Suspense>
    ) : (
      <AppRoot {...start} />
    )}
    <HostLayer />
  </>,
);
