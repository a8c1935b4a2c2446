// Fake of react-native, with only what op-sqlite uses.
import { mkdtempSync } from 'node:fs';
import { join } from 'node:path';
import { createSqlite } from '../nativeFakes/sqlite';

/** A new folder for each test file, so that it starts without databases. */
const folder = mkdtempSync(join(String(process.env.PHONE_DATABASES), 'phone-'));

export const NativeModules = { OPSQLite: createSqlite('ANDROID_DATABASE_PATH', folder) };
export const Platform = { OS: 'android' };
