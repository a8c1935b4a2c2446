const { setFlagsFromString } = require('node:v8');
const { runInNewContext } = require('node:vm');
const { TestEnvironment } = require('jest-environment-node');

// Jest 29 warns about workers that take more than half a second to exit. Freeing a gigabyte of memory takes that
// long, so workers use little memory, and kill themselves instead of cleaning up. Jest's own memory limit would start
// a new worker even after the last test.
const MAX_HEAP_BYTES = 400e6;

setFlagsFromString('--expose-gc');
const collectGarbage = runInNewContext('gc');

process.once('beforeExit', () => process.send && process.kill(process.pid, 'SIGKILL'));

module.exports = class extends TestEnvironment {
  async setup() {
    // By default, Node.js keeps the garbage of earlier test files for as long as the machine has memory.
    if (process.memoryUsage().heapUsed > MAX_HEAP_BYTES) collectGarbage();
    await super.setup();
  }
};
