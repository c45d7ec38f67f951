// The app with hot reload: `npm run dev`.
import {install, tool} from './run.mjs';

install();
tool('vite', process.argv.slice(2));
