import { createHash, randomFillSync, randomUUID } from 'node:crypto';

export const cryptography = {
  randomUUID: () => randomUUID(),
  getRandomValues: (values: Uint8Array) => randomFillSync(values),
  digestStringAsync: async (algorithm: string, text: string) =>
    createHash(algorithm).update(text).digest('hex'),
};
