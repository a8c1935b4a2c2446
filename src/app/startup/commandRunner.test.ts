/*
 * Checks that the runner waits for each command before it starts the next, reports progress as one
 * growing text, and passes on the original error when a command fails.
 */
import { runCommands } from './commandRunner';

test('commands run one after another, and are timed from the start of the run', async () => {
  const order: string[] = [];
  const progress: string[] = [];
  const slow = async () => {
    await new Promise((resolve) => setTimeout(resolve, 20));
    order.push('slow');
  };

  await runCommands(
    [
      { name: 'first', run: slow },
      { name: 'second', run: () => order.push('quick') },
    ],
    (text) => progress.push(text),
  );

  expect(order).toEqual(['slow', 'quick']);
  // The list is reported once for each command before anything runs, so with two commands the text
  // at index 1 is the first complete one, still without times.
  expect(progress[1]).toBe('\nfirst (?ms)\nsecond (?ms)');
  const times =
    progress
      .at(-1)
      ?.match(/\d+(?=ms)/g)
      ?.map(Number) ?? [];
  expect(times).toHaveLength(2);
  // The timer waits 20 ms, but differences between whole-millisecond clock readings can come out
  // one lower.
  expect(times[0]).toBeGreaterThanOrEqual(19);
  // The second time includes the first, as both count from the start of the run. If the first time
  // is missing, Infinity makes the comparison fail.
  expect(times[1]).toBeGreaterThanOrEqual(times[0] ?? Infinity);
});

test('a failing command ends the run, and neither it nor later ones get a time', async () => {
  const later = jest.fn();
  let progress = '';
  const failure = new Error('no catalogue');

  const run = runCommands(
    [
      { name: 'logging', run: () => undefined },
      { name: 'localization', run: () => Promise.reject(failure) },
      { name: 'analytics', run: later },
    ],
    (text) => {
      progress = text;
    },
  );

  await expect(run).rejects.toBe(failure);
  expect(later).not.toHaveBeenCalled();
  expect(progress).toMatch(/^\nlogging \(\d+ms\)\nlocalization \(\?ms\)\nanalytics \(\?ms\)$/);
});
