import { useReducer } from 'react';
import { type Game, getGamePhase } from '@/components/eventGuide/sections/gameTexts';
import { useInterval } from '@/components/useInterval';
import { getNow } from '@/services/serverTime';

const START_CHECK_INTERVAL_MS = 5000;

/** Whether the game has started. Renders the caller again when it starts. */
export function useHasGameStarted(game?: Pick<Game, 'validStart'> | null): boolean {
  const isWaiting = () => getGamePhase({ validStart: game?.validStart }, getNow()) === 'before';
  const [, redraw] = useReducer((draws: number) => draws + 1, 0);
  useInterval(() => isWaiting() || redraw(), START_CHECK_INTERVAL_MS, isWaiting());
  return !isWaiting();
}
