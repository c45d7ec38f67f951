// Builds the browser app and serves it: `npm start`.
import {install, tool} from './run.mjs';

install();
tool('vite', ['build', '--logLevel', 'error']);
console.log('\n  Zinquo runs at the address below. ?fresh begins with a new world.\n');
tool('vite', ['preview', ...process.argv.slice(2)]);
