import { keyValueStorage } from './keyValueStorage';
import type { SecureItems } from './secureItems';

// A browser has no key store of its own, and its databases are not encrypted: only phones ship.
export const secureItems: SecureItems = keyValueStorage;
