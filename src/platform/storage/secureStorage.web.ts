import { keyValueStorage } from './keyValueStorage';
import type { SecureStorage } from './secureStorage';

// A browser has no key store of its own, and its databases are not encrypted: only phones ship.
export const secureStorage: SecureStorage = keyValueStorage;
