import { asString, isRecord, type PlainRecord } from '@/theme/records';

/** Answers what can be used of a value, or nothing. */
type Sanitizer = (value: unknown) => unknown;

const count: Sanitizer = (value) => (typeof value === 'number' ? value : undefined);
const time: Sanitizer = (value) =>
  typeof value === 'string' && !Number.isNaN(Date.parse(value)) ? value : undefined;

/** A record is of no use without the named fields. */
const record =
  (...needed: string[]): Sanitizer =>
  (value) => {
    if (!isRecord(value)) return undefined;
    const fields = sanitizeFields(value);
    return needed.every((name) => name in fields) ? fields : undefined;
  };

const listOf =
  (sanitize: Sanitizer): Sanitizer =>
  (value) =>
    Array.isArray(value) ? value.map(sanitize).filter((entry) => entry !== undefined) : [];

const tableOf =
  (sanitize: Sanitizer): Sanitizer =>
  (value) =>
    isRecord(value) ? sanitizeEntries(value, () => sanitize) : undefined;

const message = record('id', 'created_at');
const reaction = record('type');

const FIELD_SANITIZERS: [Sanitizer, string][] = [
  [asString, 'id cid type parent_id user_id message_id channel_id channel_type attendeeId'],
  [
    asString,
    'text name firstName lastName image title title_link image_url thumb_url asset_url og_scrape_url',
  ],
  [time, 'created_at updated_at deleted_at last_message_at last_read'],
  [count, 'count reply_count member_count unread_messages total_unread_count'],
  [record('id'), 'user me'],
  [record('cid'), 'channel'],
  [record(), 'member membership'],
  [message, 'message quoted_message'],
  [reaction, 'reaction'],
  [tableOf(record('count')), 'reaction_groups'],
  [listOf(record('channel')), 'channels'],
  [listOf(message), 'messages pinned_messages'],
  [listOf(record('user')), 'members'],
  [listOf(record('user', 'last_read')), 'read'],
  [listOf(record('id')), 'mentioned_users thread_participants'],
  [listOf(reaction), 'latest_reactions own_reactions'],
  [listOf(record()), 'attachments mutes channel_mutes'],
];
const SANITIZERS = new Map(
  FIELD_SANITIZERS.flatMap(([sanitize, names]) => names.split(' ').map((name) => [name, sanitize] as const)),
);

function sanitizeEntries(
  fields: PlainRecord,
  getSanitizer: (name: string) => Sanitizer | undefined,
): PlainRecord {
  const entries = Object.entries(fields).map(([name, value]) => {
    const sanitize = getSanitizer(name);
    return [name, sanitize ? sanitize(value) : value];
  });
  return Object.fromEntries(entries.filter(([, value]) => value !== undefined));
}

/**
 * An event or an answer of the chat service without the fields that are of a wrong kind. The client stores
 * whatever comes, and one such field would keep its channel from being drawn from then on.
 */
function sanitizeFields(fields: PlainRecord): PlainRecord {
  return sanitizeEntries(fields, (name) => SANITIZERS.get(name));
}

/** What the client goes on with, by the end of the address that it has asked. */
const REQUIRED_FIELDS: [RegExp, string, Sanitizer][] = [
  [/\/app$/, 'app', record()],
  [/\/channels$/, 'channels', Array.isArray],
  [/\/query$/, 'channel', record('cid')],
  [/\/replies$/, 'messages', Array.isArray],
  [/\/(message|messages\/[^/]+|reaction|reaction\/[^/]+)$/, 'message', message],
];

/** Without what was asked for, the answer is somebody else's, such as a hotel's page for logging in. */
export function parseChatResponse(url: string, response: unknown): PlainRecord {
  const [, name, sanitize] = REQUIRED_FIELDS.find(([pattern]) => pattern.test(url)) ?? [];
  if (!isRecord(response) || (name && !sanitize?.(response[name]))) {
    throw new Error('The response of the chat service makes no sense');
  }
  return sanitizeFields(response);
}

/** The client dates what people have read by the events, and lists every channel that one names. */
export function parseChatEvent(frame: string): PlainRecord {
  const event = sanitizeFields(JSON.parse(frame));
  const [type, id] = asString(event.cid)?.split(':') ?? [];
  const { channel_type = type, channel_id = id } = event;
  if (event.cid !== undefined && (channel_type !== type || channel_id !== id)) {
    throw new Error('It names two channels');
  }
  return { created_at: new Date().toISOString(), ...event };
}
