// The app as the phone gets it, its stand-in host beside it, and handles for the tests.
import '../../standin/host/install';
import '../../index';
import {GoToRoot, getCurrentRoutName, pushRoute} from '../../src/navigation';
import {routes} from '../../src/routes';
import {host} from '../../standin/host';
import {platform} from '../../standin/platform';
import {usualParams} from '../tour/params';

Object.assign(globalThis, {
  host,
  platform,
  screens: {
    names: Object.keys(routes),
    // Only the tests of all screens need them, not the start.
    get usualParams() {
      return usualParams;
    },
    open: pushRoute,
    back: GoToRoot,
    current: getCurrentRoutName,
  },
});
