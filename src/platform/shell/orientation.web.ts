/** A page has no say in how its window is turned. */
export const lockPhoneOrientation = async (): Promise<void> => undefined;
