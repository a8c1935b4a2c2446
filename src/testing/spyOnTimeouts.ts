/** For a long time limit among real sockets, whose own timers have to go on: `runOut` ends it at once. */
export function spyOnTimeouts(shortest: number, longest = shortest): { runOut: () => void } {
  const start = jest.spyOn(globalThis, 'setTimeout');
  // The testing library would take a mock for a clock that it has to move.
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
