import { AuthManager } from '@/account/authManager';
import type { PickedImage } from '@/platform/pictures/imagePicker';
import type { ProfileInput } from './profileForm';

export type ProfileChange = ProfileInput & { photo?: PickedImage };

/** By event, the names of what each save has changed, in the order in which they began. */
const saves = new Map<string, string[][]>();

/** People may leave the editor while it saves, and save again or log out before the service has answered. */
export function followSave(eventId: string, change: ProfileChange) {
  const all = saves.get(eventId) ?? [];
  saves.set(eventId, all);
  const position = all.push(Object.keys(change));
  return {
    hasLoggedOut: AuthManager.getInstance().watchForLogout(eventId),
    isLatest: () => all.length === position,
    /** What no later save has changed again. */
    getRest(): ProfileChange {
      const later = all.slice(position).flat();
      return Object.fromEntries(Object.entries(change).filter(([name]) => !later.includes(name)));
    },
  };
}

export type FollowedSave = ReturnType<typeof followSave>;
