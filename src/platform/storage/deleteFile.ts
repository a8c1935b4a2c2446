import { File } from 'expo-file-system';

export const deleteFile = (uri: string): void => new File(uri).delete();
