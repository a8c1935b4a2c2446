const TestEnvironment = require('../../scripts/jestEnvironment');

/** The tests of a file go on from each other. After a failure the others would only wait, so they are skipped. */
module.exports = class extends TestEnvironment {
  handleTestEvent({ name, test }) {
    if (name === 'test_done' && test.errors.length > 0) this.hasFailed = true;
    if (name === 'test_start' && this.hasFailed) test.mode = 'skip';
  }
};
