/** Does nothing, because a page can't turn its window. */
export const lockPhoneOrientation = async (): Promise<void> => undefined;
