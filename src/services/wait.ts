export const wait = (milliseconds: number): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Between the steps of something long, which in one go would hold the screen up. */
export const yieldToEventLoop = (): Promise<void> => wait(0);

/** The answer if it comes within so many milliseconds. */
export async function withTimeout<Answer>(
  patience: number,
  answer: Promise<Answer>,
  otherwise: Answer,
): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const end = new Promise<Answer>((resolve) => {
    timer = setTimeout(() => resolve(otherwise), patience);
  });
  return Promise.race([answer, end]).finally(() => clearTimeout(timer));
}
