/** Android draws lists of large pictures slowly. Elsewhere they are shown as they come. */
export const cropToSquare = async (dataUrl: string, _side: number): Promise<string> => dataUrl;
