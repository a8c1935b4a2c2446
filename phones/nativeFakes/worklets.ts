/**
 * Creates a function that does nothing. Calling it, or reading a property that it lacks, returns another such
 * function.
 */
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

// Fakes of what runs on the UI thread: Reanimated's gestures and animations, which stay at their start.
Object.assign(globalThis, {
  __workletsModuleProxy: createInertObject({ getStaticFeatureFlag: () => false }),
  __reanimatedModuleProxy: createInertObject({
    getStaticFeatureFlag: () => false,
    getSettledUpdates: () => [],
  }),
});
