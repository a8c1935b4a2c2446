/** Takes every call, and answers with itself. */
const createInertObject = (properties: object): object =>
  new Proxy(
    Object.assign(() => undefined, properties),
    {
      get: (known, name) =>
        Reflect.get(known, name) ??
        (typeof name === 'string' && name !== 'then' ? createInertObject({}) : undefined),
      apply: () => createInertObject({}),
    },
  );

// What runs on the interface's own thread: gestures and animations of Reanimated, which stay where they begin.
Object.assign(globalThis, {
  __workletsModuleProxy: createInertObject({ getStaticFeatureFlag: () => false }),
  __reanimatedModuleProxy: createInertObject({
    getStaticFeatureFlag: () => false,
    getSettledUpdates: () => [],
  }),
});
