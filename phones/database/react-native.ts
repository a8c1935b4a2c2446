// What op-sqlite needs of it.
import { sqlite } from '../native/sqlite';

export const NativeModules = { OPSQLite: sqlite };
export const Platform = { OS: 'android' };
