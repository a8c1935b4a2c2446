// Runs before the other scripts, in a process of its own: an old Node.js can't even load them.
const { engines } = require('../package.json');

const oldest = engines.node.replace('>=', '');
if (process.versions.node.localeCompare(oldest, 'en', { numeric: true }) < 0) {
  console.error(`This project needs Node.js ${oldest} or newer, and this is ${process.versions.node}.`);
  process.exit(1);
}
