// The app itself, with handles for the stopwatch.
import '../index';
import './servers';
import {GoToRoot, pushRoute} from '../../src/navigation';
import {routes} from '../../src/routes';
import {platform} from '../../standin/platform';

// The servers answer a pushed screen, as any line does, after it has been seen.
platform.weather.delay = 200;
Object.assign(globalThis, {bench: {push: pushRoute, back: GoToRoot, routes: Object.keys(routes)}});
