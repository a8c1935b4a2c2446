/** Plain Node, which runs the tests, has no languages of its own to offer. */
export const getPreferredLocales = (): string[] => [...(globalThis.navigator?.languages ?? ['en-US'])];
