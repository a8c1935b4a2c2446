import { setTimeout as wait } from 'node:timers/promises';
import type { Page } from 'playwright-core';

/**
 * CPU time in milliseconds. Unlike the time on the clock, it leaves out the turns of other processes. What the
 * browser compiles is apart: phones get their JavaScript compiled.
 */
export interface Work {
  total: number;
  longestTask: number;
  compiling: number;
}

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  /** When it began and how long it took, in microseconds of the thread's CPU time. */
  tts?: number;
  tdur?: number;
  args?: { name?: string };
}

const GLANCE = 400;

/** Seconds of CPU time in a glance, below which the page does nothing to speak of. */
const IDLE = 0.01;

export async function untilIdle(page: Page): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  const readTime = async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'TaskDuration')?.value ?? 0;
  };
  // A page that waits for the database looks idle for a moment; one with an animation never does.
  for (let glances = 0, calm = 0; calm < 2 && glances < 50; glances += 1) {
    const before = await readTime();
    await wait(GLANCE);
    calm = (await readTime()) - before < IDLE ? calm + 1 : 0;
  }
  await session.detach();
}

/** What the page's main thread does from the action until it has nothing left to do. */
export async function measureMainThread(page: Page, action: () => Promise<unknown>): Promise<Work> {
  const session = await page.context().newCDPSession(page);
  const events: TraceEvent[] = [];
  session.on('Tracing.dataCollected', ({ value }) => events.push(...(value as unknown as TraceEvent[])));
  const includedCategories = ['disabled-by-default-devtools.timeline', 'disabled-by-default-v8.compile'];
  await session.send('Tracing.start', { traceConfig: { includedCategories, excludedCategories: ['*'] } });
  await action();
  await untilIdle(page);
  const isComplete = new Promise((resolve) => session.once('Tracing.tracingComplete', resolve));
  await session.send('Tracing.end');
  await isComplete;
  await session.detach();

  const threadOf = ({ pid, tid }: TraceEvent) => `${pid}/${tid}`;
  const mainThreads = new Set(events.filter(({ args }) => args?.name === 'CrRendererMain').map(threadOf));
  const tasks = [...mainThreads].flatMap((thread) =>
    toTasks(events.filter((event) => threadOf(event) === thread)),
  );
  if (tasks.length === 0) throw new Error('The trace holds no task of the main thread.');
  return {
    total: sum(tasks.map(({ running }) => running)),
    longestTask: Math.max(...tasks.map(({ running }) => running)),
    compiling: sum(tasks.map(({ compiling }) => compiling)),
  };
}

const sum = (times: number[]) => times.reduce((total, time) => total + time, 0);

/** The tasks of one thread, in milliseconds. */
function toTasks(events: TraceEvent[]): { running: number; compiling: number }[] {
  const toSpans = (isWanted: (name: string) => boolean) =>
    events
      .filter(({ name, tdur }) => tdur && isWanted(name))
      .map(({ tts = 0, tdur = 0 }) => ({ start: tts, end: tts + tdur }))
      .sort((one, other) => one.start - other.start);
  const compilations = toSpans((name) => name.startsWith('V8.'));
  let next = 0;
  return toSpans((name) => name === 'RunTask').map(({ start, end }) => {
    let compiling = 0;
    // One compilation holds others, which begin before it ends.
    for (let until = start; (compilations[next]?.start ?? end) < end; next += 1) {
      const compilation = compilations[next];
      if (!compilation || compilation.end <= until) continue;
      compiling += compilation.end - Math.max(compilation.start, until);
      until = compilation.end;
    }
    return { running: (end - start - compiling) / 1000, compiling: compiling / 1000 };
  });
}
