import { asString, isRecord, type PlainRecord } from '@/theme/records';

/** Answers what can be used of a value, or nothing. */
type Keep = (value: unknown) => unknown;

const count: Keep = (value) => (typeof value === 'number' ? value : undefined);
const time: Keep = (value) =>
  typeof value === 'string' && !Number.isNaN(Date.parse(value)) ? value : undefined;

/** A record is of no use without the named fields. */
const record =
  (...needed: string[]): Keep =>
  (value) => {
    if (!isRecord(value)) return undefined;
    const fields = keepValidFields(value);
    return needed.every((name) => name in fields) ? fields : undefined;
  };

const listOf =
  (keep: Keep): Keep =>
  (value) =>
    Array.isArray(value) ? value.map(keep).filter((entry) => entry !== undefined) : [];

const tableOf =
  (keep: Keep): Keep =>
  (value) =>
    isRecord(value) ? keepEntries(value, () => keep) : undefined;

const message = record('id', 'created_at');
const reaction = record('type');

const KINDS: [Keep, string][] = [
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
const KEEP = new Map(KINDS.flatMap(([keep, names]) => names.split(' ').map((name) => [name, keep] as const)));

function keepEntries(fields: PlainRecord, keepOf: (name: string) => Keep | undefined): PlainRecord {
  const entries = Object.entries(fields).map(([name, value]) => {
    const keep = keepOf(name);
    return [name, keep ? keep(value) : value];
  });
  return Object.fromEntries(entries.filter(([, value]) => value !== undefined));
}

/**
 * An event or an answer of the chat service without the fields that are of a wrong kind. The client stores
 * whatever comes, and one such field would keep its channel from being drawn from then on.
 */
function keepValidFields(fields: PlainRecord): PlainRecord {
  return keepEntries(fields, (name) => KEEP.get(name));
}

/** What the client goes on with, by the end of the address that it has asked. */
const ASKED_FOR: [RegExp, string, Keep][] = [
  [/\/app$/, 'app', record()],
  [/\/channels$/, 'channels', Array.isArray],
  [/\/query$/, 'channel', record('cid')],
  [/\/replies$/, 'messages', Array.isArray],
  [/\/(message|messages\/[^/]+|reaction|reaction\/[^/]+)$/, 'message', message],
];

/** Without what was asked for, the answer is somebody else's, such as a hotel's page for logging in. */
export function parseChatResponse(url: string, answer: unknown): PlainRecord {
  const [, name, keep] = ASKED_FOR.find(([address]) => address.test(url)) ?? [];
  if (!isRecord(answer) || (name && !keep?.(answer[name]))) {
    throw new Error('The answer of the chat service makes no sense');
  }
  return keepValidFields(answer);
}

/** The client dates what people have read by the events, and lists every channel that one names. */
export function parseChatEvent(frame: string): PlainRecord {
  const event = keepValidFields(JSON.parse(frame));
  const [type, id] = asString(event.cid)?.split(':') ?? [];
  const { channel_type = type, channel_id = id } = event;
  if (event.cid !== undefined && (channel_type !== type || channel_id !== id)) {
    throw new Error('It names two channels');
  }
  return { created_at: new Date().toISOString(), ...event };
}
