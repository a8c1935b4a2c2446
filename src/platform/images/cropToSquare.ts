/** Android draws lists of large pictures slowly. Elsewhere they are shown as they come. */
export const cropToSquare = async (dataAddress: string, _side: number): Promise<string> => dataAddress;
