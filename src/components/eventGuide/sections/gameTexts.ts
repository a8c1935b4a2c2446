/*
 * Decides which texts a game's card shows, as translation keys and without translating them. The
 * time gives a phase, and the phase together with the player's flags gives the title, button and
 * optional subtitle. Both steps are plain functions of their arguments, so the caller supplies the
 * clock.
 */
import type { TextKey } from '@/localization/textKey';
import { toDate } from '@/services/dates';

export interface Game {
  name?: string | null;
  validStart?: string | null;
  validEnd?: string | null;
}

export interface GamePlayer {
  isLoggedIn?: boolean;
  hasJoinedGame?: boolean;
  isAttendeeVisible?: boolean;
}

type GamePhase = 'before' | 'current' | 'after';

/** Returns the phase of the game. A missing start or end sets no limit. */
export function getGamePhase({ validStart = null, validEnd = null }: Game, now: Date): GamePhase {
  if (now < toDate(validStart)) return 'before';
  return now > toDate(validEnd) ? 'after' : 'current';
}

/**
 * Visibility is checked first, so a hidden attendee who has joined still gets the text about not
 * being visible.
 */
function getInvitation({ hasJoinedGame, isAttendeeVisible }: GamePlayer): TextKey {
  if (!isAttendeeVisible) return 'EventGuideScreen-Games-Subtitle-Not-Visible';
  return hasJoinedGame ? 'EventGuideScreen-Games-Subtitle' : 'EventGuideScreen-Games-Subtitle-Not-Joined';
}

export function getGameTexts(
  phase: GamePhase,
  player: GamePlayer,
): { title: TextKey; subtitle?: TextKey; button: TextKey } {
  // Someone who is not logged in gets the general play button, both during and after the game.
  const forAttendees = (key: TextKey) => (player.isLoggedIn ? key : 'EventGuideScreen-Games-PlayButton');
  switch (phase) {
    case 'before':
      return {
        title: 'EventGuideScreen-Games-Title-Before',
        button: 'EventGuideScreen-Games-PlayButton-Before',
      };
    case 'current':
      return {
        title: 'EventGuideScreen-Games-Title',
        subtitle: getInvitation(player),
        button: forAttendees('EventGuideScreen-Games-PlayButton-Logged-In'),
      };
    case 'after':
      return {
        title: 'EventGuideScreen-Games-Title-After',
        button: forAttendees('EventGuideScreen-Games-PlayButton-After'),
      };
  }
}
