import { type Game, getGamePhase } from '@/components/eventGuide/sections/gameTexts';
import { getDateTimeOverride } from '@/services/dates';

export const hasGameStarted = (game?: Pick<Game, 'validStart'> | null): boolean =>
  getGamePhase({ validStart: game?.validStart }, getDateTimeOverride() ?? new Date()) !== 'before';
