// Runs before the other scripts. In a fresh clone, it has to run as a separate process, since a very old Node.js
// can't even parse the others.
const { engines } = require('../package.json');

const oldest = engines.node.replace('>=', '');
if (process.versions.node.localeCompare(oldest, 'en', { numeric: true }) < 0) {
  console.error(`This project needs Node.js ${oldest} or newer, and this is ${process.versions.node}.`);
  process.exit(1);
}
