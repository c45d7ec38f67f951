/**
 * Thrown to code that waits for an answer which no longer counts: a newer request was sent, the screen has closed, or somebody
 * else is logged in. It ends that code there: `finally` still runs and frees locks. Nobody has to catch it.
 */
export class Overtaken extends Error {
  constructor() {
    super('overtaken');
    this.name = 'Overtaken';
  }
}
