/*
 * Checks that each path the app lists has a handler under its flattened name.
 */
import {paths} from '../../src/apis';
import {pathName} from '.';
import {handlers} from './subjects';

test('every path that the app asks has a handler here', () => {
  const lacking = Object.keys(paths).filter(path => !Object.hasOwn(handlers, pathName(path)));
  expect(lacking).toEqual([]);
});
