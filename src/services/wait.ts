export const wait = (milliseconds: number): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Between the steps of something long, which in one go would hold the screen up. */
export const yieldToEventLoop = (): Promise<void> => wait(0);

/** The answer if it comes within so many milliseconds. */
export async function withTimeout<Result>(
  timeoutMs: number,
  promise: Promise<Result>,
  fallback: Result,
): Promise<Result> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<Result>((resolve) => {
    timer = setTimeout(() => resolve(fallback), timeoutMs);
  });
  return Promise.race([promise, timeout]).finally(() => clearTimeout(timer));
}
