// Writes the examples of docs/ as files that the compiler reads with the rest: part of `npm run check`. What an example uses
// is imported by its name; what stands around it, and what it needs besides, is in the comment above it, with "…" for itself.
import {mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync} from 'node:fs';
import {join} from 'node:path';
import {root} from './run.mjs';

/** Where names come from: of two files with the same one, the first. */
const places = ['Component', 'services', 'navigation', 'api', 'host', 'model', 'util', 'Page', 'globals.ts'].map(
  name => `src/${name}`,
);
const files = [...places, 'standin/platform', 'test'].flatMap(place =>
  /\.ts$/.test(place)
    ? [place]
    : readdirSync(join(root, place), {recursive: true})
        .filter(file => /(?<!\.test|\.web)\.tsx?$/.test(file))
        .sort((a, b) => a.split('/').length - b.split('/').length)
        .map(file => `${place}/${file}`),
);
const exported = new Map([
  ...['Text', 'View'].map(name => [name, `{${name}} from 'react-native'`]),
  ...['createRef', 'useState'].map(name => [name, `{${name}} from 'react'`]),
  ['s', `* as s from '../../src/style'`],
]);
const declared =
  /^export (default )?(?:abstract |async )?(?:class|const|let|function|interface|type|enum) (?!extends)(\w+)|^export default (\w+);/gm;
for (const file of files)
  for (const [, isDefault, name, alone] of readFileSync(join(root, file), 'utf8').matchAll(declared)) {
    const from = `from '../../${file.replace(/\.tsx?$/, '')}'`;
    const given = name ?? alone;
    if (!exported.has(given)) exported.set(given, `${isDefault || alone ? given : `{${given}}`} ${from}`);
  }

const out = join(root, '.cache/examples');
rmSync(out, {recursive: true, force: true});
mkdirSync(out, {recursive: true});
for (const page of readdirSync(join(root, 'docs')).filter(name => name.endsWith('.md'))) {
  const text = readFileSync(join(root, 'docs', page), 'utf8');
  for (const {1: around = '…', 2: code, index} of text.matchAll(
    /(?:<!--\n((?:(?!-->)[\s\S])*)\n-->\n)?```tsx?\n([\s\S]*?)```/g,
  )) {
    // Screens are found by their names.
    const whole = around
      .replace('…', () => code)
      .replace(/import\('.*\/(\w+)'\)/g, (_, name) => `import(${exported.get(name)?.split(' from ')[1]})`);
    const words = new Set(whole.replace(/\/\/.*|'[^'\n]*'/g, '').match(/(?<![.\w])[A-Za-z]\w*/g));
    const own = new Set(
      [...whole.matchAll(/\b(?:class|const|function|interface|type|import) (?:\{([^}]*)\}|(\w+))/g)].flatMap(
        ([, several, one]) => several?.split(/\W+/) ?? one,
      ),
    );
    const imports = [...words].filter(name => exported.has(name) && !own.has(name));
    const line = text.slice(0, index).split('\n').length;
    writeFileSync(
      join(out, `${page.replace('.md', '')}-line-${line}.tsx`),
      `${imports.map(name => `import ${exported.get(name)};`).join('\n')}\n${whole}\nexport {};\n`,
    );
  }
}
