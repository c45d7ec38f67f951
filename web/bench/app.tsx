// The app itself, with handles for the stopwatch.
import '../index';
import {GoToRoot, pushRoute} from '../../src/navigation';
import {routes} from '../../src/routes';

Object.assign(globalThis, {bench: {push: pushRoute, back: GoToRoot, routes: Object.keys(routes)}});
