const ReactNativeEnvironment = require(require('jest-expo/android/jest-preset').testEnvironment);

/** Tells in a failure which requests of the test have no answer: see `serve`. */
module.exports = class extends ReactNativeEnvironment {
  handleTestEvent({ name, error }) {
    const { unknownRequests } = this.global;
    if (!name.endsWith('_failure') || !unknownRequests?.size || !error?.stack) return;
    const note = ['\n\nThe `serve` of this test has no answer to:', ...unknownRequests, ''].join('\n  ');
    // Jest takes all before the first place in the code for the message.
    error.stack = error.stack.replace(/(?=\n\s+at )|$/, () => note);
  }
};
