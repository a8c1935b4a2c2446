import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { ANDROID_DATABASE_PATH } from '@op-engineering/op-sqlite';
import {
  buildQuery,
  closeDatabase,
  createFullTextIndex,
  deleteDatabase,
  fullTextSearch,
  openDatabase,
  queryDatabase,
  saveDocument,
  UnreadableDatabaseError,
} from '@/platform/documentDatabase';
import { toDatabaseFileName } from '@/platform/documentDatabase/fileNames';

const folder = join(ANDROID_DATABASE_PATH, 'documents');

test('a database can be read only with its password', async () => {
  await openDatabase('secrets', '0'.repeat(64));
  await saveDocument('secrets', 'a', { type: 'Login', token: 'legible' });
  const files = readdirSync(folder).map((file) => readFileSync(join(folder, file), 'latin1'));
  expect(files.join()).not.toMatch(/SQLite format|legible/);
  await closeDatabase('secrets');

  await expect(openDatabase('secrets', '1'.repeat(64))).rejects.toThrow(UnreadableDatabaseError);
});

test('a damaged database fails only with an UnreadableDatabaseError, whichever page is damaged', async () => {
  const password = '0'.repeat(64);
  const nameOf = (id: number) => Array.from({ length: 100 }, (_, word) => `word${id * 100 + word}`).join(' ');
  await openDatabase('damaged', password);
  for (let id = 0; id < 50; id += 1) await saveDocument('damaged', String(id), { name: nameOf(id) });
  await createFullTextIndex('damaged', 'NAMES', ['name']);
  await closeDatabase('damaged');

  const file = join(folder, toDatabaseFileName('damaged'));
  const sound = readFileSync(file);
  const search = buildQuery().where(fullTextSearch('NAMES').matchesAll('word1 word4')).build();
  const failures: unknown[] = [];
  for (let page = 0; page < sound.length; page += 4096) {
    await deleteDatabase('damaged');
    writeFileSync(file, Buffer.from(sound).fill(0, page, page + 4096));
    try {
      await openDatabase('damaged', password);
      await queryDatabase('damaged', search);
      await saveDocument('damaged', '1', { name: 'word1' });
    } catch (failure) {
      failures.push(failure);
    }
    await closeDatabase('damaged');
  }
  expect(failures.length).toBeGreaterThan(0);
  expect(failures.filter((failure) => !(failure instanceof UnreadableDatabaseError))).toEqual([]);
});
