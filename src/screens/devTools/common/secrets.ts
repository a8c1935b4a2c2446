import { systemDatabase } from '@/database/systemDatabase';

export const MASK = '••••••••';

const SECRET_FIELD = /(token|secret|password|accessCode|syncSessionId|session_id|authKey)$/i;

/**
 * Returns a copy of the value in which `change` replaces each string. `change` also gets the name of the string's
 * field.
 */
function mapTexts(value: unknown, change: (text: string, field: string) => string, field = ''): unknown {
  if (typeof value === 'string') return value && change(value, field);
  if (Array.isArray(value)) return value.map((item) => mapTexts(item, change, field));
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, item]) => [name, mapTexts(item, change, name)]),
  );
}

export const maskSecrets = (value: unknown): unknown =>
  mapTexts(value, (text, field) => (SECRET_FIELD.test(field) ? MASK : text));

interface Disguises {
  aliases?: [alias: string, field: string][];
  /** Documents with secrets that the query can read, except those of the system database. */
  secretHolders?: unknown[];
}

/**
 * Replaces the secrets in a query's result. A query can rename fields or return only their values, so this also looks
 * for the stored secrets themselves.
 */
export async function maskQueryResult(
  answer: unknown,
  { aliases = [], secretHolders = [] }: Disguises,
): Promise<unknown> {
  const stored = new Set<string>();
  mapTexts([await systemDatabase.query({ select: '*' }), secretHolders], (text, field) => {
    if (SECRET_FIELD.test(field)) stored.add(text);
    return text;
  });
  const renamed = aliases.flatMap(([alias, field]) => (SECRET_FIELD.test(field) ? alias : []));
  return mapTexts(maskSecrets(answer), (text, field) =>
    stored.has(text) || renamed.includes(field) ? MASK : text,
  );
}

/** Whether a text contains a mask, or the rest of one from which the user has deleted characters. */
export const containsMask = (value: unknown): boolean =>
  typeof value === 'string' && value.includes(MASK.charAt(0));
