import { readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';
import describeApp from '../../app.config.js';
import { expo } from '../../app.json';

/** What a build carries of its configuration. */
export const constants = {
  get manifest() {
    Object.assign(process.env, { ...parseEnv(readFileSync('.env', 'utf8')), ...process.env });
    return describeApp({ config: expo });
  },
};
