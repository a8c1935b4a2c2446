// On phones, an app's timers end with the app. In Node, they would keep running after the test file, and Jest could not
// exit.
const started: ReturnType<typeof setTimeout>[] = [];
let hasEnded = false;

for (const name of ['setTimeout', 'setInterval'] as const) {
  const start = globalThis[name];
  Object.assign(globalThis, {
    [name]: (callback: () => void, ...rest: [number]) => {
      if (hasEnded) return undefined;
      const timer = start(callback, ...rest);
      started.push(timer);
      return timer;
    },
  });
}

export function endTimers(): void {
  hasEnded = true;
  for (const timer of started) clearTimeout(timer);
}
