const Phone = require('@react-native/jest-preset/jest/react-native-env.js');
const signatures = require('../standin/host/signatures');
const {morning, putAhead} = require('./clock');

// Read once for all test files of a worker.
const hostOperations = signatures();

/**
 * React Native's test environment. The clock begins on the same morning for all tests, and `Overtaken`, with which the app
 * ends code that waits for an outdated answer, does not fail a test.
 */
module.exports = class Environment extends Phone {
  constructor(given, context) {
    super(given, context);
    putAhead(this.global, morning - Date.now());
    this.global.hostOperations = hostOperations;
    for (const name of ['setTimeout', 'setInterval']) {
      const begin = this.global[name];
      this.global[name] = (...timer) => {
        const begun = begin(...timer);
        this.timers.add(begun);
        return begun;
      };
    }
  }

  /** Timers of the real clock: one that still runs would keep the worker from ending. */
  timers = new Set();
  async teardown() {
    for (const timer of this.timers) clearTimeout(timer);
    await super.teardown();
  }

  handleTestEvent({name, test, error, promise}, {rootDescribeBlock, unhandledRejectionErrorByPromiseTarget: faults}) {
    const {withLostAnswers} = this.global;
    if (name === 'run_start' && withLostAnswers) {
      const {children} = rootDescribeBlock;
      const [last] = children.splice(0, 1);
      // The last test repeats the steps of all others, so it may take long.
      last.timeout = 600_000;
      children.push(last);
    } else if (name === 'test_start' && withLostAnswers) test.fn = withLostAnswers(test.fn);
    if (name === 'error' && error?.name === 'Overtaken') faults.get(promise)?.delete(promise);
  }
};
