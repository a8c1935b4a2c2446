/** Returns the languages of the browser. Node.js 20, which runs the tests, has no `navigator`, so tests get English. */
export const getPreferredLocales = (): string[] => [...(globalThis.navigator?.languages ?? ['en-US'])];
