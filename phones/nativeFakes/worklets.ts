/** Takes every call, and answers with itself. */
const silent = (answers: object): object =>
  new Proxy(
    Object.assign(() => undefined, answers),
    {
      get: (known, name) =>
        Reflect.get(known, name) ?? (typeof name === 'string' && name !== 'then' ? silent({}) : undefined),
      apply: () => silent({}),
    },
  );

// What runs on the interface's own thread: gestures and animations of Reanimated, which stay where they begin.
Object.assign(globalThis, {
  __workletsModuleProxy: silent({ getStaticFeatureFlag: () => false }),
  __reanimatedModuleProxy: silent({ getStaticFeatureFlag: () => false, getSettledUpdates: () => [] }),
});
