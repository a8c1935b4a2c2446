import { randomUUID } from 'node:crypto';
import type { ChatUser } from './room';

const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');

export class ChatTokens {
  private readonly users = new Map<string, ChatUser>();

  /** Creates a token in the format of a JSON Web Token, since clients read the user id from it. */
  issue(user: ChatUser): string {
    const token = [encode({ alg: 'none' }), encode({ user_id: user.id }), randomUUID()].join('.');
    this.users.set(token, user);
    return token;
  }

  find(token: unknown): ChatUser | undefined {
    return this.users.get(String(token));
  }

  revoke(attendeeId: unknown): void {
    for (const [token, user] of this.users) if (user.attendeeId === attendeeId) this.users.delete(token);
  }
}
