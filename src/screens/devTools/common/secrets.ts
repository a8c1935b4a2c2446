import { systemDatabase } from '@/database/systemDatabase';

export const MASK = '••••••••';

const SECRET_FIELD = /(token|secret|password|accessCode|syncSessionId|session_id|authKey)$/i;

/** A copy in which each text is what `change` makes of it, given the name of its field. */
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
  /** The documents with secrets that the query can reach outside the system database. */
  secretHolders?: unknown[];
}

/** A query can rename a field or select its bare values, so its answer is also searched for the stored secrets. */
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

/** Also what is left of a mask after a slip of the finger. */
export const containsMask = (value: unknown): boolean =>
  typeof value === 'string' && value.includes(MASK.charAt(0));
