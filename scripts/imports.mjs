// Sees that imports run downwards only, and that areas know of each other what their index.ts offers: part of `npm run check`.
import {readdirSync, readFileSync} from 'node:fs';
import {dirname, join, relative, sep} from 'node:path';
import {root} from './run.mjs';

const layers = [
  ['AppRoot'],
  ['Page'],
  ['Component'],
  ['services'],
  ['webProjects'],
  ['navigation', 'api', 'store'],
  ['host', 'model', 'util', 'style', 'Img', 'globals'],
];
/** They join what the areas bring: all others may know the types of it. */
const joined = ['apis', 'routes'];
const layerOf = name => layers.findIndex(names => names.includes(name));

/** What is wrong with an import between two files, both given from `src/` on. */
function fault(from, to, isType) {
  const [[layer, area], [target, otherArea, ...inside]] = [from, to].map(path => path.split(sep));
  if (target === '..') return 'The app never imports its stand-ins or tests';
  if (joined.includes(layer.replace(/\.ts$/, ''))) return '';
  if (joined.includes(target)) return isType || layer === 'AppRoot' ? '' : `Only types come from ${target}.ts`;
  // The start reads the main tabs' own table before it reads all of them.
  if (layer === 'AppRoot' && inside[0] === 'routes') return '';
  if (layerOf(target) < layerOf(layer.replace(/\.ts$/, ''))) return `${layer} lies below ${target}`;
  if (target === 'Page' && inside.length && (layer !== 'Page' || area !== otherArea))
    return `Export it in src/Page/${otherArea}/index.ts`;
  return '';
}

const src = join(root, 'src');
const faults = readdirSync(src, {recursive: true})
  .filter(file => /(?<!\.test)\.tsx?$/.test(file))
  .flatMap(file => {
    const text = readFileSync(join(src, file), 'utf8');
    const imports = text.matchAll(/\b(?:(?:import|export)( type)?\b[^;'"]*?\bfrom|import\(?|require\()\s*'(\.[^']*)'/g);
    return [...imports].flatMap(({1: type, 2: path, index}) => {
      const reason = fault(file, relative(src, join(src, dirname(file), path)), !!type);
      return reason ? `src/${file}:${text.slice(0, index).split('\n').length}  ${path}: ${reason}` : [];
    });
  });
for (const line of faults) console.error(line);
process.exit(faults.length ? 1 : 0);
