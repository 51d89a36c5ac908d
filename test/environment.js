const PhoneEnvironment = require('@react-native/jest-preset/jest/react-native-env.js');

module.exports = class extends PhoneEnvironment {
  /** Node holds a timer for as long as it is due; the others may be collected. */
  #timers = [];

  constructor(...args) {
    super(...args);
    // Tests talk to a local server, so they need a `fetch` that reaches it: the one of Node itself.
    this.global.nodeFetch = fetch;
    for (const name of ['setTimeout', 'setInterval']) {
      const start = this.global[name];
      const startAndNote = (...given) => {
        const timer = start(...given);
        this.#timers.push(new WeakRef(timer));
        return timer;
      };
      this.global[name] = Object.assign(startAndNote, start);
    }
  }

  /**
   * A phone ends an app's timers with the app. Jest does not: the time limit of a request that was
   * on its way at the end of a file would keep the worker alive for a minute.
   */
  async teardown() {
    for (const timer of this.#timers) {
      clearTimeout(timer.deref());
    }
    await super.teardown();
  }
};
