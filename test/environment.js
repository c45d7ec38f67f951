const Phone = require('@react-native/jest-preset/jest/react-native-env.js');
const {morning, putAhead} = require('./clock');

/**
 * React Native's own, but for the clock, which begins on the morning of all tests, and for those who waited for an answer
 * that counts no longer: they end, and that is no fault.
 */
module.exports = class Environment extends Phone {
  constructor(given, context) {
    super(given, context);
    putAhead(this.global, morning - Date.now());
    for (const name of ['setTimeout', 'setInterval']) {
      const begin = this.global[name];
      this.global[name] = (...timer) => {
        const begun = begin(...timer);
        this.timers.add(begun);
        return begun;
      };
    }
  }

  /** What still runs by the real clock would keep its worker from its end. */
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
      // It does the steps of all others again.
      last.timeout = 600_000;
      children.push(last);
    } else if (name === 'test_start' && withLostAnswers) test.fn = withLostAnswers(test.fn);
    if (name === 'error' && error?.name === 'Overtaken') faults.get(promise)?.delete(promise);
  }
};
