// A phone ends an app's timers with the app. Node's would go on after the test file, and keep Jest from ending.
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
