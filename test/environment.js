const Phone = require('@react-native/jest-preset/jest/react-native-env.js');

/** React Native's own, but for those who waited for an answer that counts no longer: they end, and that is no fault. */
module.exports = class Environment extends Phone {
  handleTestEvent({name, error, promise}, {unhandledRejectionErrorByPromiseTarget: faults}) {
    if (name === 'error' && error?.name === 'Overtaken') faults.get(promise)?.delete(promise);
  }
};
