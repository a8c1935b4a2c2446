/** For a long time limit among real sockets, whose own timers have to go on: `runOut` ends it at once. */
export function watchTimers(duration: number): { runOut: () => void } {
  const start = jest.spyOn(globalThis, 'setTimeout');
  return {
    runOut() {
      const callback = start.mock.calls.filter(([, delay]) => delay === duration).at(-1)?.[0];
      start.mockRestore();
      if (!callback) throw new Error(`No timer of ${duration} ms was started`);
      callback();
    },
  };
}
