const { TestEnvironment } = require('jest-environment-node');

// To tidy up the memory of many tests takes a worker longer than Jest waits for its end.
process.once('beforeExit', () => process.exit());

module.exports = TestEnvironment;
