/** Browsers have no documents folder. */
export const deleteFolder = (_name: string): void => undefined;
