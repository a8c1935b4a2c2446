const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { join } = require('node:path');
const { default: babelJest } = require('babel-jest');

const hash = (...parts) => createHash('sha1').update(JSON.stringify(parts)).digest('hex');
const read = (file) => readFileSync(join(__dirname, '..', file), 'utf8');
const tools = hash(read('babel.config.js'), read('package-lock.json'), process.version);

/**
 * Compiles as babel-jest does. That one has Babel work out its configuration for each file, only to find that
 * the file is compiled already: a second and a half in every worker.
 */
module.exports = {
  createTransformer(options) {
    const { process: compile } = babelJest.createTransformer(options);
    return {
      canInstrument: true,
      process: compile,
      getCacheKey: (source, path, { configString, instrument }) =>
        hash(tools, options, source, path, configString, instrument),
    };
  },
};
