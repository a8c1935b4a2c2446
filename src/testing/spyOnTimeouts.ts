/**
 * Lets a test skip a long timeout: `runOut` runs the callback of the last timer with a delay from `shortest` to
 * `longest` milliseconds. Fake timers would also stop the timers of real sockets.
 */
export function spyOnTimeouts(shortest: number, longest = shortest): { runOut: () => void } {
  const start = jest.spyOn(globalThis, 'setTimeout');
  // React Native Testing Library 13 would take the mock for fake timers, and try to advance them.
  Object.assign(globalThis.setTimeout, { _isMockFunction: false });
  return {
    runOut() {
      const { calls, results } = start.mock;
      const last = calls.map(([, delay = 0]) => delay >= shortest && delay <= longest).lastIndexOf(true);
      start.mockRestore();
      const callback = calls[last]?.[0];
      if (!callback) throw new Error(`No timer of ${shortest} ms was started`);
      clearTimeout(results[last]?.value);
      callback();
    },
  };
}
