// Sees that imports run downwards only, and that areas know of each other what their index.ts offers: part of `npm run check`.
import {readdirSync, readFileSync} from 'node:fs';
import {dirname, join, relative, sep} from 'node:path';
import {root} from './run.mjs';

const layers = [
  ['AppRoot', 'apis', 'routes'],
  ['Page'],
  ['Component'],
  ['services'],
  ['webProjects'],
  ['navigation', 'api', 'store'],
  ['host', 'model', 'util', 'style', 'Img', 'globals'],
];
const layerOf = name => layers.findIndex(names => names.includes(name));

/** What is wrong with an import between two files, both given from `src/` on. */
function fault(from, to) {
  const [[layer, area], [target, otherArea, ...inside]] = [from.replace(/\.tsx?$/, ''), to].map(path =>
    path.split(sep),
  );
  if (target === '..') return 'The app never imports its stand-ins or tests';
  if (layerOf(target) < layerOf(layer)) return `${layer} lies below ${target}`;
  // The areas' tables are joined at the top.
  if (layerOf(layer) === 0 && /^(api|routes)$/.test(inside[0])) return '';
  if (target === 'Page' && inside.length && (layer !== 'Page' || area !== otherArea))
    return `Export it in src/Page/${otherArea}/index.ts`;
  return '';
}

const src = join(root, 'src');
const faults = readdirSync(src, {recursive: true})
  .filter(file => /(?<!\.test)\.tsx?$/.test(file))
  .flatMap(file => {
    const text = readFileSync(join(src, file), 'utf8');
    const imports = text.matchAll(/\b(?:(?:import|export)\b[^;'"]*?\bfrom|import\(?|require\()\s*'(\.[^']*)'/g);
    return [...imports].flatMap(({1: path, index}) => {
      const reason = fault(file, relative(src, join(src, dirname(file), path)));
      return reason ? `src/${file}:${text.slice(0, index).split('\n').length}  ${path}: ${reason}` : [];
    });
  });
for (const line of faults) console.error(line);
process.exit(faults.length ? 1 : 0);
