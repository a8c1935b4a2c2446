import { EventEmitter, once } from 'node:events';
import type { DemoAnnouncement, DemoEvent } from '../../events/types';

interface MessageAction {
  type: string;
  value: string;
  uuid: string;
  messageTimetoken: string;
  actionTimetoken: string;
}

/** A message in a channel, or an action on a message. */
export interface ChannelEntry {
  channel: string;
  timetoken: bigint;
  message?: unknown;
  action?: MessageAction;
}

const compact = (id: string) => id.replaceAll('-', '');

export const channelOf = (
  { environment, id }: DemoEvent,
  attendeeId = '',
  tail = attendeeId ? '' : 'public',
) => `notif_${environment}_${compact(id)}.${compact(attendeeId)}${tail}`;

export const channelsOf = (event: DemoEvent, attendeeId?: string): string[] => [
  channelOf(event),
  ...(attendeeId ? ['', '-appt', '-pnread'].map((tail) => channelOf(event, attendeeId, tail)) : []),
];

/** All messages and actions that were ever published, oldest first. */
export class Channels {
  private readonly entries: ChannelEntry[] = [];
  private readonly news = new EventEmitter().setMaxListeners(0);
  private latest = 0n;

  /** Returns a timetoken that is higher than all previous ones. */
  tick(time = Date.now()): bigint {
    const timetoken = BigInt(time) * 10_000n;
    this.latest = timetoken > this.latest ? timetoken : this.latest + 1n;
    return this.latest;
  }

  publish(channel: string, message: unknown, time?: number): ChannelEntry {
    return this.add({ channel, message, timetoken: this.tick(time) });
  }

  announce(
    event: DemoEvent,
    { id, title, body, to, linkedContent, entity, sentAt }: DemoAnnouncement,
  ): ChannelEntry {
    const info = { title, content: body, linkedContent, metadata: entity && { entity } };
    const channel = entity ? channelOf(event, to, '-appt') : channelOf(event, to);
    return this.publish(
      channel,
      { id, type: 'IN_APP', version: '1', info },
      sentAt ? Date.parse(sentAt) : undefined,
    );
  }

  /** Deletes an announcement or, without an id, all of them. Returns whether there were any. */
  withdraw(id?: string): boolean {
    const found = this.entries
      .map((entry) => ({ ...entry, value: Object(entry.message).id }))
      .filter(({ value }) => value && value === (id ?? value));
    for (const { channel, timetoken: messageTimetoken, value } of found) {
      const timetoken = this.tick();
      const times = { messageTimetoken: String(messageTimetoken), actionTimetoken: String(timetoken) };
      this.add({ channel, timetoken, action: { type: 'deleted', value, uuid: 'planner', ...times } });
    }
    return found.length > 0;
  }

  read(channels?: string[]): ChannelEntry[] {
    return this.entries.filter(({ channel }) => channels?.includes(channel) ?? true);
  }

  /** Resolves after the next entry in any channel. Rejects when the client closes the connection. */
  async waitForNews(signal: AbortSignal): Promise<void> {
    await once(this.news, 'entry', { signal });
  }

  private add(entry: ChannelEntry): ChannelEntry {
    this.entries.push(entry);
    this.news.emit('entry');
    return entry;
  }
}
