import { getBuiltinModule } from 'node:process';

/** The `require` of Node.js. Jest's own can't load these packages, which are ES modules. */
const load = getBuiltinModule('node:module').createRequire(__filename);

/** React Native's layout engine. */
export const yoga: typeof import('yoga-layout/load') = load('yoga-layout/load');

export const fontkit: typeof import('fontkit') = load('fontkit');
