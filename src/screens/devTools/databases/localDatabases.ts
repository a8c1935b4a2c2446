import { getInfoFromDatabaseName } from '@/database/eventDatabase';
import { quoted, selectDocuments } from '@/database/queryBuilder';
import * as documents from '@/platform/documentDatabase';
import { getPasswordForDatabase } from '@/platform/storage/databasePasswords';
import { systemSettings } from '@/platform/storage/systemSettings';
import { removeEventStateMachine } from '@/replication/eventStateMachine';
import { formatBytes } from '@/services/formatBytes';
import { Logger } from '@/services/logging/logger';
import { maskQueryResult } from '../common/secrets';

export interface DatabaseInfo {
  name: string;
  size?: number;
  docCount?: number;
  environment?: string;
  eventId?: string;
}

const logger = new Logger('getDatabaseInfo');

/**
 * Opens a database, but only an existing one. The name may come from a link, and opening an unknown database would
 * create it.
 */
async function openListed(name: string): Promise<void> {
  const { databases } = await documents.getDatabases();
  if (!databases.includes(name)) throw new Error('There is no such database');
  await documents.openDatabase(name, await getPasswordForDatabase(name));
}

async function describe(name: string): Promise<DatabaseInfo> {
  const named = { name, ...getInfoFromDatabaseName(name) };
  try {
    await openListed(name);
    const { databaseSizeInBytes, documentCount } = await documents.getDatabaseInformation(name);
    return { ...named, size: databaseSizeInBytes, docCount: documentCount };
  } catch (failure) {
    logger.warn(`error getting db info for db - ${name}`, failure);
    return named;
  }
}

export const getDatabaseInfo = async (): Promise<DatabaseInfo[]> =>
  Promise.all((await documents.getDatabases()).databases.map(describe));

/** Returns the total size in bytes, or `NaN` if a size is unknown. */
export const getTotalSize = (databases: DatabaseInfo[]): number =>
  databases.reduce((total, { size = Number.NaN }) => total + size, 0);

export function updateiOSSettings(totalBytes: number): void {
  systemSettings?.set('info_size', formatBytes(totalBytes) ?? '');
}

export async function removeDatabase({ name, eventId }: DatabaseInfo): Promise<void> {
  await documents.deleteDatabase(name);
  if (eventId) removeEventStateMachine(eventId);
}

export async function readDocumentTypes(name: string): Promise<string[]> {
  await openListed(name);
  return documents.queryDatabase<string>(name, { select: 'type', groupBy: ['type'] });
}

export async function readReplications(name: string) {
  await openListed(name);
  return documents.getReplicationInformation(name);
}

const queryFor = (docType: string): documents.Query =>
  selectDocuments(documents.expression(`type == ${quoted(docType)}`))
    .limit(10_000)
    .build();

export const getQueryText = (docType: string): string => JSON.stringify(queryFor(docType));

export async function runQueryText(name: string, text: string): Promise<unknown> {
  const query: documents.Query = JSON.parse(text);
  await openListed(name);
  const secretHolders = await documents.queryDatabase(name, queryFor('EventReplicationConfig'));
  return maskQueryResult(await documents.queryDatabase(name, query), { secretHolders });
}
