import type { Channel, StreamChat } from 'stream-chat';
import type { VERIFY_TEXT_DISCUSSION_ACCESS } from '@/graphql/operations/discussions';
import { toTime } from '@/services/dates';
import { toError } from '@/services/errors';
import type { ResultOf } from '@/services/gql';
import { getServerTime } from '@/services/serverTime';

export type AccessVerification = ResultOf<typeof VERIFY_TEXT_DISCUSSION_ACCESS>['verifyTextDiscussionAccess'];

export type ConnectionState =
  | { status: 'disconnected' | 'connectingStream' }
  | { status: 'verifyingMembership'; attempt: number }
  | { status: 'connected'; channel: Channel }
  | { status: 'error'; error: string };

interface Options {
  client: StreamChat;
  channelId: string | null | undefined;
  /** Whether the attendee is a moderator, according to the app's roles. */
  isChatModerator: boolean;
  /** Asks the discussions service to add the attendee to the channel, with their current role. */
  verifyChat: () => Promise<AccessVerification | undefined>;
  onChange: (state: ConnectionState) => void;
}

/** Upper limit of a random delay, which spreads the requests of all attendees who have to wait until the same time. */
const MAX_VERIFY_JITTER_MS = 60_000;
const NOTIFICATION_TIMEOUT_MS = 1000;

const getBusyWait = (resetAt: string | null): number =>
  Math.max(toTime(resetAt) - getServerTime() || 0, 0) + Math.floor(Math.random() * MAX_VERIFY_JITTER_MS);

/**
 * One attempt to join a discussion's channel. The discussions service adds the attendee to the channel, and may ask to
 * try again later.
 */
export class ChannelConnection {
  private readonly timers = new Set<ReturnType<typeof setTimeout>>();
  private stopListening?: () => void;
  private hasChannel = false;
  private isCancelled = false;

  constructor(private readonly options: Options) {}

  connect(): void {
    this.record({ status: 'connectingStream' });
    this.join().catch((error) => this.fail(error, 'Unknown connection error'));
  }

  cancel(): void {
    this.isCancelled = true;
    this.stopWaiting();
  }

  private get isOver(): boolean {
    return this.hasChannel || this.isCancelled;
  }

  private async join(): Promise<void> {
    await this.enterIfMember();
    if (this.isOver) return;

    this.listenForMembership();
    await this.verify(
      () => this.isOver,
      (attempt) => this.record({ status: 'verifyingMembership', attempt }),
    );
    if (this.isOver) return;
    await this.wait(NOTIFICATION_TIMEOUT_MS);
    await this.enterIfMember();
    if (!this.isOver) throw new Error('Timed out waiting for channel');
  }

  private listenForMembership(): void {
    const { client, channelId } = this.options;
    this.stopListening = client.on('notification.added_to_channel', ({ channel_id }) => {
      if (channel_id !== channelId) return;
      this.enterIfMember().catch((error) =>
        this.fail(error, 'Unknown error handling added_to_channel event.'),
      );
    }).unsubscribe;
  }

  /**
   * Loads the channel, if the attendee is a member. The client has only one object for each channel, and updates it
   * with each response.
   */
  private async lookUp(): Promise<Channel | undefined> {
    const { client, channelId } = this.options;
    if (!channelId) throw new Error('Channel id is missing');
    const [channel] = await client.queryChannels(
      // If the filter contained only the id, the service would refuse the request of users who aren't members yet.
      { id: channelId, members: { $in: [client.userID ?? ''] } },
      { last_updated: -1 },
      { state: false, watch: false },
    );
    return channel;
  }

  private async enterIfMember(): Promise<void> {
    const channel = await this.lookUp();
    if (!channel || this.isOver) return;
    this.hasChannel = true;
    this.stopWaiting();

    try {
      await this.alignRole(channel);
      this.record({ status: 'connected', channel });
    } catch (error) {
      const unknown = 'Unknown connection error when trying to verify chat moderator permission.';
      this.record({ status: 'error', error: toError(error).message || unknown });
    }
  }

  /**
   * Updates the attendee's role in the channel if it differs from the app's. The chat offers its actions by the
   * membership, so that is loaded again afterwards.
   */
  private async alignRole({ state }: Channel): Promise<void> {
    if (!!state.membership.is_moderator === this.options.isChatModerator) return;
    await this.verify(() => this.isCancelled);
    if (!this.isCancelled) await this.lookUp();
  }

  /** Asks the discussions service for access, and repeats that while the service is busy. */
  private async verify(isPointless: () => boolean, onAttempt?: (attempt: number) => void): Promise<void> {
    for (let attempt = 1; ; attempt += 1) {
      onAttempt?.(attempt);
      const { status, limit, remaining, resetAt } = (await this.options.verifyChat()) ?? {};
      if (status === 'verified' || isPointless()) return;
      if (status !== 'busy') {
        const response = JSON.stringify({ limit, remaining, resetAt });
        throw new Error(`Verify endpoint returned status of ${status}. response: ${response}`);
      }
      await this.wait(getBusyWait(resetAt ?? null));
    }
  }

  /** Resolves after `time` milliseconds. After `stopWaiting` it never resolves, so the code after it doesn't run. */
  private wait(time: number): Promise<void> {
    return new Promise((resolve) => this.timers.add(setTimeout(resolve, time)));
  }

  private stopWaiting(): void {
    this.stopListening?.();
    for (const timer of this.timers) clearTimeout(timer);
  }

  /**
   * Reports an error, unless the attendee has joined the channel in the meantime, by the notification or by the
   * request.
   */
  private fail(error: unknown, unknown: string): void {
    if (!this.hasChannel) this.record({ status: 'error', error: toError(error).message || unknown });
  }

  private record(state: ConnectionState): void {
    if (!this.isCancelled) this.options.onChange(state);
  }
}
