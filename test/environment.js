const Phone = require('@react-native/jest-preset/jest/react-native-env.js');

/**
 * React Native's own, but for the clock, which begins when the configuration says, and for those who waited for an answer
 * that counts no longer: they end, and that is no fault.
 */
module.exports = class Environment extends Phone {
  constructor(given, context) {
    super(given, context);
    const {Date: Clock} = this.global;
    const {now} = Clock;
    const ahead = given.projectConfig.fakeTimers.now - now();
    Clock.now = () => now() + ahead;
    this.global.Date = new Proxy(Clock, {
      construct: (_, parts, made) => Reflect.construct(Clock, parts.length ? parts : [now() + ahead], made),
    });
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
