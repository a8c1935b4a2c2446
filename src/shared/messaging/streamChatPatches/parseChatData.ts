// Patch for stream-chat 9. The client stores everything that it receives without checking it. After a single field of
// the wrong type, a channel can't be rendered any more. Remove when the client validates responses and events.
import { asString, isRecord, type PlainRecord } from '@/theme/records';

/** Returns the valid part of a value, or `undefined`. */
type Sanitizer = (value: unknown) => unknown;

const count: Sanitizer = (value) => (typeof value === 'number' ? value : undefined);
const time: Sanitizer = (value) =>
  typeof value === 'string' && !Number.isNaN(Date.parse(value)) ? value : undefined;

/** Returns a record's valid fields, or `undefined` if one of the needed fields is missing. */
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

/** Removes the fields of the wrong type from an event or a response of the chat service. */
function sanitizeFields(fields: PlainRecord): PlainRecord {
  return sanitizeEntries(fields, (name) => SANITIZERS.get(name));
}

/** Which field the client needs in a response, with its check. The request is recognised by the end of its URL. */
const REQUIRED_FIELDS: [RegExp, string, Sanitizer][] = [
  [/\/app$/, 'app', record()],
  [/\/channels$/, 'channels', Array.isArray],
  [/\/query$/, 'channel', record('cid')],
  [/\/replies$/, 'messages', Array.isArray],
  [/\/(message|messages\/[^/]+|reaction|reaction\/[^/]+)$/, 'message', message],
];

/**
 * Returns a response's valid fields. Throws if the requested data is missing, since the response then comes from
 * something else, such as the login page of a hotel's network.
 */
export function parseChatResponse(url: string, response: unknown): PlainRecord {
  const [, name, sanitize] = REQUIRED_FIELDS.find(([pattern]) => pattern.test(url)) ?? [];
  if (!isRecord(response) || (name && !sanitize?.(response[name]))) {
    throw new Error('The chat service sent an invalid response');
  }
  return sanitizeFields(response);
}

/**
 * Returns an event's valid fields. Adds a missing time, which the client takes for the time at which a user has read a
 * channel. Throws if the event names two different channels, since the client would list both.
 */
export function parseChatEvent(frame: string): PlainRecord {
  const event = sanitizeFields(JSON.parse(frame));
  const [type, id] = asString(event.cid)?.split(':') ?? [];
  const { channel_type = type, channel_id = id } = event;
  if (event.cid !== undefined && (channel_type !== type || channel_id !== id)) {
    throw new Error('The event names two channels');
  }
  return { created_at: new Date().toISOString(), ...event };
}
