import { getBuiltinModule } from 'node:process';

/** The `require` of Node.js. Jest's own `require` can't load ES modules, such as the packages below. */
const load = getBuiltinModule('node:module').createRequire(__filename);

/** React Native's layout engine. */
export const yoga: typeof import('yoga-layout/load') = load('yoga-layout/load');

export const fontkit: typeof import('fontkit') = load('fontkit');
