/** A page has no say in how its window is turned. */
export const fitOrientationToDevice = async (): Promise<void> => undefined;
