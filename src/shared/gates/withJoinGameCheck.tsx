import { type ComponentType, useState } from 'react';
import { ApolloLoadingScreen } from '@/components/screen/stateScreens';
import { useEventId } from '../event/useEventId';
import { useHasJoinedGame } from '../game/useHasJoinedGame';
import { useUserInfo } from '../people/useUserInfo';
import { hoistScreenStatics } from './hoistScreenStatics';

/**
 * Shows a screen only to attendees who have joined the event's game, and `Fallback` to all others. If a later check
 * fails, the last result still applies.
 */
export function withJoinGameCheck<Props extends object>(
  Screen: ComponentType<Props>,
  Fallback: ComponentType,
): ComponentType<Props> {
  return hoistScreenStatics(Screen, 'WithJoinGameCheck', (props: Props) => {
    const user = useUserInfo();
    const { hasJoinedGame, loading, error } = useHasJoinedGame(useEventId(), user.attendeeId);
    const hasFailed = Boolean(error ?? user.error);
    const isLoaded = user.attendeeId !== undefined && !loading && !error;
    const [lastResult, setLastResult] = useState<boolean>();
    if (isLoaded && lastResult !== hasJoinedGame) setLastResult(hasJoinedGame);

    if (lastResult === undefined && !hasFailed) return <ApolloLoadingScreen />;
    return lastResult ? <Screen {...props} /> : <Fallback />;
  });
}
