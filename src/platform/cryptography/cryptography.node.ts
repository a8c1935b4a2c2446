import { createHash, webcrypto } from 'node:crypto';

export const getRandomValues = (bytes: Uint8Array): Uint8Array => webcrypto.getRandomValues(bytes);

export const sha256 = async (text: string): Promise<string> =>
  createHash('sha256').update(text).digest('hex');
