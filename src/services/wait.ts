export const wait = (milliseconds: number): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Between the steps of something long, which in one go would hold the screen up. */
export const letTouchesIn = (): Promise<void> => wait(0);
