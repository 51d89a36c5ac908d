const PhoneEnvironment = require('@react-native/jest-preset/jest/react-native-env.js');

/** Tests talk to a local server, so they need a `fetch` that reaches it: the one of Node itself. */
module.exports = class extends PhoneEnvironment {
  constructor(...args) {
    super(...args);
    this.global.nodeFetch = fetch;
  }
};
