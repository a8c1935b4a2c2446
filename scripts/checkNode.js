// Comes before the other scripts. Those that a fresh clone begins with have it run in a process of its own, since a
// very old Node.js can't even read them.
const { engines } = require('../package.json');

const oldest = engines.node.replace('>=', '');
if (process.versions.node.localeCompare(oldest, 'en', { numeric: true }) < 0) {
  console.error(`This project needs Node.js ${oldest} or newer, and this is ${process.versions.node}.`);
  process.exit(1);
}
