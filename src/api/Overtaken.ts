/**
 * Ends whoever waits for an answer that counts no longer: a newer question was asked, the screen has closed, or somebody
 * else is logged in. Locks are freed and `finally` runs on the way out. Nobody has to catch it.
 */
export class Overtaken extends Error {
  constructor() {
    super('overtaken');
    this.name = 'Overtaken';
  }
}
