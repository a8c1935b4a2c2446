import { useRef, useState } from 'react';
import { track } from '@/account/analytics';
import { useNavigation } from '@/components/navigationHooks';
import { NavigationActions } from '@/navigation/navigationActions';
import { Logger } from '@/services/logging/logger';
import { useEventId } from '@/shared/event/useEventId';
import { useLogError } from '@/shared/tracking/useLogError';
import { useGameOptIn } from '../useGameOptIn';

export type JoinStatus = 'idle' | 'sending' | 'failed';

const logger = new Logger('useOnJoinGame');

/**
 * Returns a handler that joins the game and opens the game center. In between it calls `showProfile`, which callers
 * pass to make a hidden profile visible.
 */
export function useOnJoinGame(gameId: string | undefined, showProfile?: () => Promise<unknown>) {
  const eventId = useEventId();
  const navigation = useNavigation();
  const { saveOptOut, error } = useGameOptIn();
  const [status, setStatus] = useState<JoinStatus>('idle');
  const isSending = useRef(false);
  useLogError(logger, 'Error fetching data for useOnJoinGame', error);

  async function onJoinGame(): Promise<void> {
    if (isSending.current) return;
    isSending.current = true;
    setStatus('sending');
    try {
      await saveOptOut({ optOut: false });
      if (gameId) track({ id: 'join_game_clicked', gameId }, eventId);
      await showProfile?.();
      setStatus('idle');
      if (navigation.isFocused()) NavigationActions.replaceEventScreenByRoute(eventId, 'GameCenter');
    } catch (failure) {
      logger.error('Error joining game', failure);
      setStatus('failed');
    } finally {
      isSending.current = false;
    }
  }

  return { onJoinGame, status };
}
