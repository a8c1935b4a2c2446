import { AuthManager } from '@/account/authManager';
import type { PickedImage } from '@/platform/pictures/imagePicker';
import type { ProfileInput } from './profileForm';

export type ProfileChange = ProfileInput & { photo?: PickedImage };

interface Save {
  change: ProfileChange;
  hasLoggedOut: () => boolean;
  isUnderWay: boolean;
}

/** By event, in the order in which they began. */
const saves = new Map<string, Save[]>();

/** What the attendee has saved and the service may still lack, whatever it answers now. */
export function getUnsettled(eventId: string): ProfileChange {
  const own = (saves.get(eventId) ?? []).filter((save) => save.isUnderWay && !save.hasLoggedOut());
  return Object.assign({}, ...own.map(({ change }) => change));
}

/** People may leave the editor while it saves, and save again or log out before the service has answered. */
export function followSave(eventId: string, change: ProfileChange) {
  const all = saves.get(eventId) ?? [];
  saves.set(eventId, all);
  const hasLoggedOut = AuthManager.getInstance().watchForLogout(eventId);
  const save = { change, hasLoggedOut, isUnderWay: true };
  const position = all.push(save);
  return {
    hasLoggedOut,
    isLatest: () => all.length === position,
    /** What no later save has changed again. */
    getRest(): ProfileChange {
      const later = all.slice(position).flatMap((other) => Object.keys(other.change));
      return Object.fromEntries(Object.entries(change).filter(([name]) => !later.includes(name)));
    },
    end(): void {
      save.isUnderWay = false;
    },
  };
}

export type FollowedSave = ReturnType<typeof followSave>;
