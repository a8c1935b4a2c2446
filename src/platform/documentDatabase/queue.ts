export type Enqueue = <Result>(task: () => Promise<Result>) => Promise<Result>;

/** Runs tasks one after the other, in the order in which they come. */
export function createQueue(): Enqueue {
  let last: Promise<unknown> = Promise.resolve();
  return (task) => {
    const result = last.then(task);
    // Only the caller that added the task gets its error. The next task runs regardless.
    last = result.catch(() => undefined);
    return result;
  };
}
