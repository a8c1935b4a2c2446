// Removes from Node.js what Hermes lacks, and adds the globals that React Native's native code provides.
import { Buffer } from 'node:buffer';
import { performance } from 'node:perf_hooks';
import { clearTimeout, setTimeout } from 'node:timers';
import { formatToPartsAsIos } from '@/testing/formatToPartsAsIos';
import { runAppCode } from './app';
import { phoneOptions } from './phoneOptions';

const MISSING_IN_HERMES: [owner: object, names: string[]][] = [
  [
    globalThis,
    ['Atomics', 'console', 'FinalizationRegistry', 'Iterator', 'SharedArrayBuffer', 'WebAssembly'],
  ],
  [Array, ['fromAsync']],
  [Array.prototype, ['toSorted']],
  [Map, ['groupBy']],
  [Object, ['groupBy']],
  [Promise, ['try', 'withResolvers']],
  [Intl, ['DisplayNames', 'ListFormat', 'Locale', 'PluralRules', 'RelativeTimeFormat', 'Segmenter']],
  [Intl.DateTimeFormat.prototype, ['formatRange', 'formatRangeToParts']],
];

for (const [owner, names] of MISSING_IN_HERMES) for (const name of names) Reflect.deleteProperty(owner, name);

if (phoneOptions.system === 'ios') {
  Intl.DateTimeFormat.prototype.formatToParts = formatToPartsAsIos;
  // On iOS, a call of `formatToParts` for numbers ends the process.
  Reflect.deleteProperty(Intl.NumberFormat.prototype, 'formatToParts');
}

/** Log level of errors in `nativeLoggingHook`. */
const ERROR_LEVEL = 3;

type Callback = (...values: unknown[]) => void;

const timers = new Map<number, NodeJS.Timeout>();
/** Callbacks that the app has delayed by one to six seconds, by timer id. */
const delayedCallbacks = new Map<number, () => void>();
let lastTimer = 0;
let hasEnded = false;

function startTimer(callback: Callback, delay: number, values: unknown[], isRepeated: boolean): number {
  const id = ++lastTimer;
  const run = () => {
    if (isRepeated) timers.get(id)?.refresh();
    else endTimer(id);
    runAppCode(() => callback(...values));
  };
  if (hasEnded) return id;
  timers.set(id, setTimeout(run, Math.max(0, delay)));
  if (!isRepeated && delay >= 1_000 && delay <= 6_000) delayedCallbacks.set(id, run);
  return id;
}

function endTimer(id: number): void {
  clearTimeout(timers.get(id));
  timers.delete(id);
  delayedCallbacks.delete(id);
}

/** Runs the delayed callbacks now, and returns whether there were any. */
export function runDelayedCallbacks(): boolean {
  const due = [...delayedCallbacks];
  // A callback may clear the timer of another one.
  for (const [id, run] of due) if (delayedCallbacks.has(id)) run();
  return due.length > 0;
}

export function clearAllTimers(): void {
  hasEnded = true;
  for (const id of [...timers.keys()]) endTimer(id);
}

Object.assign(globalThis, {
  global: globalThis,
  HermesInternal: { hasPromise: () => true, enablePromiseRejectionTracker: () => undefined },
  nativeLoggingHook(text: string, level: number) {
    if (level >= ERROR_LEVEL) phoneOptions.onError(text);
  },
  nativePerformanceNow: () => performance.now(),
  setTimeout: (callback: Callback, delay = 0, ...values: unknown[]) =>
    startTimer(callback, delay, values, false),
  setInterval: (callback: Callback, delay = 0, ...values: unknown[]) =>
    startTimer(callback, delay, values, true),
  clearTimeout: endTimer,
  clearInterval: endTimer,
  requestAnimationFrame: (callback: Callback) => startTimer(callback, 16, [performance.now()], false),
  cancelAnimationFrame: endTimer,
  atob: (text: string) => Buffer.from(text, 'base64').toString('latin1'),
  btoa: (text: string) => Buffer.from(text, 'latin1').toString('base64'),
  TextEncoder: class {
    encode = (text: string) => new Uint8Array(Buffer.from(text));
  },
});
