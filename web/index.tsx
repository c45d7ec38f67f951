// The phone's host takes its place before anything of the app is read.
import '../standin/host/install';
import {createRoot} from 'react-dom/client';
import {HostLayer} from '../standin/host/HostLayer';
import {AppRoot, type StartProps} from '../src/AppRoot';

const start: StartProps = Object.fromEntries(new URLSearchParams(location.search));

createRoot(document.getElementById('root')!).render(
  <>
    <AppRoot {...start} />
    <HostLayer />
  </>,
);
