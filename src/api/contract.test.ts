import {readdirSync, readFileSync} from 'node:fs';
import {join} from 'node:path';

test('no path has two lines: only one of them would count', () => {
  const source = join(__dirname, '..');
  const tables = (readdirSync(source, {recursive: true}) as string[]).filter(file => /(^|\/)api\.ts$/.test(file));
  const lines = tables.flatMap(file =>
    Array.from(
      readFileSync(join(source, file), 'utf8').matchAll(/^ {2}'?([\w/]+).*?: (reads|changes)\b/gm),
      ([, path]) => path!.replaceAll('/', '_'),
    ),
  );
  expect(lines.length).toBeGreaterThan(400);
  expect(lines.filter((path, at) => lines.indexOf(path) !== at)).toEqual([]);
});
