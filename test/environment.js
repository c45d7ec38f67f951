const Phone = require('@react-native/jest-preset/jest/react-native-env.js');

/** React Native's own, but for those who waited for an answer that counts no longer: they end, and that is no fault. */
module.exports = class Environment extends Phone {
  handleTestEvent({name, test, error, promise}, {unhandledRejectionErrorByPromiseTarget: faults}) {
    const {withLostAnswers} = this.global;
    if (name === 'test_start' && withLostAnswers) {
      test.fn = withLostAnswers(test.fn);
      // It runs several times.
      test.timeout = 600_000;
    }
    if (name === 'error' && error?.name === 'Overtaken') faults.get(promise)?.delete(promise);
  }
};
