// Milliseconds from a bundle's first line until its tab bar stands: `node --jitless test/phone/start.mjs FILE`, for phones
// run the code without compiling it.
import {openPhone, prepare} from './phone.mjs';

const {started} = await openPhone(process.argv[2], {prepare});
console.log(started);
process.exit();
