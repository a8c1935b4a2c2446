import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto';

export { getRandomValues } from 'expo-crypto';

/** Returns the text's SHA-256 hash as lower-case hexadecimal digits. */
export const sha256 = (text: string): Promise<string> =>
  digestStringAsync(CryptoDigestAlgorithm.SHA256, text);
