const { TestEnvironment } = require('jest-environment-node');

// To tidy up the memory of many tests takes a worker longer than Jest waits for its end, also after `process.exit()`.
process.once('beforeExit', () => process.send && process.kill(process.pid, 'SIGKILL'));

module.exports = TestEnvironment;
