import type {Subject} from './subject';
import {subjects} from './subjects';
import type {World} from './world';

/** A fresh world: every subject gives its records. */
export function seedWorld(start = Math.floor(Date.now() / 1000)): World {
  const world = {
    start,
    last_id: 100000,
    sms_codes: {},
    uploads: {},
    configuration: {},
    home: {},
  } as World;
  for (const {seed} of subjects as readonly Subject[]) Object.assign(world, seed?.(start, world));
  return world;
}

/** What records look like: their fields and kinds, at any depth. */
function shapeOf(value: unknown): string {
  if (Array.isArray(value)) return `[${[...new Set(value.map(shapeOf))].sort()}]`;
  if (typeof value !== 'object' || value === null) return typeof value;
  return `{${Object.entries(value).map(([name, field]) => name + shapeOf(field))}}`;
}
let shape = 0;
/** Changes with the records: a kept world of another shape begins anew. */
export function worldShape(): number {
  if (!shape) for (const letter of shapeOf(seedWorld(0))) shape = (Math.imul(shape, 31) + letter.charCodeAt(0)) | 0;
  return shape;
}
