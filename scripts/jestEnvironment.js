const { setFlagsFromString } = require('node:v8');
const { runInNewContext } = require('node:vm');
const { TestEnvironment } = require('jest-environment-node');

// Jest warns of workers that take longer than half a second to end, and the system takes that to free a gigabyte.
// So a worker stays small, and ends without tidying up. Jest's own limit would start a new one at the very end.
const MAX_HEAP_BYTES = 400e6;

setFlagsFromString('--expose-gc');
const collectGarbage = runInNewContext('gc');

process.once('beforeExit', () => process.send && process.kill(process.pid, 'SIGKILL'));

module.exports = class extends TestEnvironment {
  async setup() {
    // By itself Node.js keeps what earlier test files left behind for as long as the machine has memory.
    if (process.memoryUsage().heapUsed > MAX_HEAP_BYTES) collectGarbage();
    await super.setup();
  }
};
