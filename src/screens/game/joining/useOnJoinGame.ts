import { useRef, useState } from 'react';
import { track } from '@/account/analytics';
import { useNavigation } from '@/components/navigationAccessors';
import { NavigationActions } from '@/navigation/navigationActions';
import { Logger } from '@/services/logging/logger';
import { useEventId } from '@/shared/event/useEventId';
import { useLoggedError } from '@/shared/tracking/useLoggedError';
import { useSendChoice } from '../useSendChoice';

export type JoinStatus = 'idle' | 'sending' | 'failed';

const logger = new Logger('useOnJoinGame');

/** Joins, makes a hidden profile public where a way to do so is given, and opens the game center. */
export function useOnJoinGame(gameId: string | undefined, showProfile?: () => Promise<unknown>) {
  const eventId = useEventId();
  const navigation = useNavigation();
  const { sendChoice, error } = useSendChoice();
  const [status, setStatus] = useState<JoinStatus>('idle');
  const isSending = useRef(false);
  useLoggedError(logger, 'Error fetching data for useOnJoinGame', error);

  async function onJoinGame(): Promise<void> {
    if (isSending.current) return;
    isSending.current = true;
    setStatus('sending');
    try {
      await sendChoice({ optOut: false });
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
