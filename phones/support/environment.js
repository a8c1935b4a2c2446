const TestEnvironment = require('../../scripts/jestEnvironment');

/**
 * Skips all tests after the first failure in a file. Each test continues where the previous one ended, so they would
 * only time out.
 */
module.exports = class extends TestEnvironment {
  handleTestEvent({ name, test }) {
    if (name === 'test_done' && test.errors.length > 0) this.hasFailed = true;
    if (name === 'test_start' && this.hasFailed) test.mode = 'skip';
  }
};
