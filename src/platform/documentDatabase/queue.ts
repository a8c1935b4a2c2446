export type Enqueue = <Result>(task: () => Promise<Result>) => Promise<Result>;

/** Runs tasks one after the other, in the order in which they come. */
export function createQueue(): Enqueue {
  let last: Promise<unknown> = Promise.resolve();
  return (task) => {
    const result = last.then(task);
    // A failure belongs to the one who gave the task; the next task runs all the same.
    last = result.catch(() => undefined);
    return result;
  };
}
