import { setTimeout as wait } from 'node:timers/promises';
import type { Page } from 'playwright-core';

/** CPU time in milliseconds. Unlike elapsed time, it excludes the time in which other processes run. */
export interface MainThreadTime {
  total: number;
  longestTask: number;
}

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  /** CPU time in microseconds. */
  tdur?: number;
  args?: { name?: string };
}

const POLL_INTERVAL_MS = 400;

/** The CPU time per poll, in seconds, below which the page counts as idle. */
const MAX_IDLE_SECONDS = 0.01;

export async function waitUntilIdle(page: Page): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  const readTime = async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'TaskDuration')?.value ?? 0;
  };
  // Needs two idle polls in a row, since a page looks idle while it waits for the database. Gives up after 50 polls,
  // since a page with an animation is never idle.
  for (let polls = 0, idlePolls = 0; idlePolls < 2 && polls < 50; polls += 1) {
    const before = await readTime();
    await wait(POLL_INTERVAL_MS);
    idlePolls = (await readTime()) - before < MAX_IDLE_SECONDS ? idlePolls + 1 : 0;
  }
  await session.detach();
}

/** Measures what the page's main thread does from the start of the action until the page is idle. */
export async function measureMainThread(page: Page, action: () => Promise<unknown>): Promise<MainThreadTime> {
  const session = await page.context().newCDPSession(page);
  const events: TraceEvent[] = [];
  session.on('Tracing.dataCollected', ({ value }) => events.push(...(value as unknown as TraceEvent[])));
  const includedCategories = ['disabled-by-default-devtools.timeline'];
  await session.send('Tracing.start', { traceConfig: { includedCategories, excludedCategories: ['*'] } });
  await action();
  await waitUntilIdle(page);
  const isComplete = new Promise((resolve) => session.once('Tracing.tracingComplete', resolve));
  await session.send('Tracing.end');
  await isComplete;
  await session.detach();

  const threadOf = ({ pid, tid }: TraceEvent) => `${pid}/${tid}`;
  const mainThreads = new Set(events.filter(({ args }) => args?.name === 'CrRendererMain').map(threadOf));
  const tasks = events
    .filter((event) => event.name === 'RunTask' && mainThreads.has(threadOf(event)))
    .map(({ tdur = 0 }) => tdur / 1000);
  if (tasks.length === 0) throw new Error('The trace holds no task of the main thread.');
  return {
    total: tasks.reduce((sum, task) => sum + task),
    longestTask: tasks.reduce((longest, task) => Math.max(longest, task)),
  };
}
