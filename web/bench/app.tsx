// The app itself, with handles for the stopwatch.
import '../index';
import {GoToRoot} from '../../src/navigation';
import {pushRoute} from '../../src/navigation/stack';
import {routes} from '../../src/routes';

Object.assign(globalThis, {bench: {push: pushRoute, back: GoToRoot, routes: Object.keys(routes)}});
