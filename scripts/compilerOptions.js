// What a C++ compiler needs for the phones' database engine: see phones/support/databaseEngine.ts.
const { join } = require('node:path');

// Most installations of Node.js contain the headers of its OpenSSL. Homebrew's doesn't, but its settings name their
// folder.
const folders = [
  join(process.execPath, '../../include/node'),
  ...process.config.target_defaults.include_dirs,
];
const HEADER_OPTIONS = folders.map((folder) => `-I${folder}`);

const COMPILER_ADVICE =
  "The phones' database engine needs a C++ compiler and the headers of Node.js and OpenSSL. On a Mac, run " +
  '"xcode-select --install". On Debian, install "g++" and "libssl-dev".';

module.exports = { HEADER_OPTIONS, COMPILER_ADVICE };
