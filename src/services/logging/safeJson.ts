const HIDDEN = '[hidden]';
const MAX_DEPTH = 6;

/**
 * Names of fields whose values are hidden. The sync gateway calls a session id "session", and login links call their
 * one-time code "pin".
 */
const SECRET_FIELD =
  /token|password|secret|authorization|csrf|cookie|session_?id|access_?code|auth_?code|^session$|^pin$/i;

const SECRETS_IN_TEXT = [
  /(\bbearer )[^\s"',}]{16,}/gi,
  /("[^"]*(?:token|password|secret|authorization|csrf|session_?id)[^"]*"\s*:\s*")[^"]+/gi,
  /([?&][^=&\s]*(?:token|password|secret|session|code|pin)[^=&\s]*=)[^&\s]+/gi,
];

/** Converts any value to JSON for a log. Hides credentials, with which a reader could act as the user. */
export const toSafeJson = (value: unknown): string => JSON.stringify(toSafeValue(value, 0)) ?? 'null';

function toSafeValue(value: unknown, depth: number): unknown {
  if (typeof value === 'string') {
    return SECRETS_IN_TEXT.reduce((text, pattern) => text.replace(pattern, `$1${HIDDEN}`), value);
  }
  if (typeof value === 'bigint') return String(value);
  if (typeof value !== 'object' || value === null || value instanceof Date) return value;
  if (depth === MAX_DEPTH) return '[...]';
  if (Array.isArray(value)) return value.map((item) => toSafeValue(item, depth + 1));
  return Object.fromEntries(
    fieldsOf(value).map(([name, field]) => [
      name,
      isSecret(name, field) ? HIDDEN : toSafeValue(field, depth + 1),
    ]),
  );
}

/** Returns an object's fields. For an error, includes those that `Object.entries` omits, such as the message. */
function fieldsOf(value: object): [name: string, field: unknown][] {
  if (!(value instanceof Error)) return Object.entries(value);
  const { name, message, stack, cause } = value;
  return Object.entries({ ...value, name, message, stack, cause });
}

function isSecret(name: string, field: unknown): boolean {
  const carriesText = typeof field === 'string' || typeof field === 'number' || Array.isArray(field);
  return carriesText && SECRET_FIELD.test(name);
}
