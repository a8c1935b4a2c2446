// What op-sqlite needs of it.
import { mkdtempSync } from 'node:fs';
import { join } from 'node:path';
import { createSqlite } from '../nativeFakes/sqlite';

/** A phone begins without databases, and so does each test file. */
const folder = mkdtempSync(join(String(process.env.PHONE_DATABASES), 'phone-'));

export const NativeModules = { OPSQLite: createSqlite('ANDROID_DATABASE_PATH', folder) };
export const Platform = { OS: 'android' };
