export const deleteFile = (uri: string): void => URL.revokeObjectURL(uri);
