import { getBuiltinModule } from 'node:process';

/** Jest's own can't load the modules of these packages. */
const load = getBuiltinModule('node:module').createRequire(__filename);

/** What lays out the views of React Native on both phones. */
export const yoga: typeof import('yoga-layout/load') = load('yoga-layout/load');

export const fontkit: typeof import('fontkit') = load('fontkit');
