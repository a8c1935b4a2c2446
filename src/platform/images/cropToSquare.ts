/** Returns the image unchanged. Only phones crop images, because Android renders lists of large images slowly. */
export const cropToSquare = async (dataUrl: string, _side: number): Promise<string> => dataUrl;
