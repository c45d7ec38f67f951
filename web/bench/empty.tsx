// The phone around it is the same: its host and servers take their time in both.
import '../../standin/host/install';
import {createRoot} from 'react-dom/client';
import {back, EmptyApp, push} from './EmptyApp';

createRoot(document.getElementById('root')!).render(<EmptyApp />);
Object.assign(globalThis, {bench: {push, back}});
