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
    // Only the tests of all screens need these two, not the start.
    get names() {
      return Object.keys(routes);
    },
    get usualParams() {
      return usualParams;
    },
    open: pushRoute,
    back: GoToRoot,
    current: getCurrentRoutName,
  },
});
