import { keyValueStorage } from './keyValueStorage';
import type { SecureStorage } from './secureStorage';

// Browsers have no key store. They don't need one either: their databases are not encrypted, and only the apps for
// phones are released.
export const secureStorage: SecureStorage = keyValueStorage;
