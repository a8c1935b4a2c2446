/*
 * Shows the game's card with texts that follow the clock. The phase is calculated from the server
 * time on each render, and a timer checks it between renders so that the card changes without any
 * new props. The phase and the player's flags then go to getGameTexts, which picks the text keys
 * translated here.
 */
import { memo, useState } from 'react';
import { View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { getServerTime } from '@/services/serverTime';
import { Card1 } from '../../cards/Card1';
import { injectTestId } from '../../testIds';
import { useInterval } from '../../useInterval';
import { GuideSectionTitle } from '../GuideSectionTitle';
import { guideLayout } from '../guideLayout';
import { guideTestIds } from '../testIds';
import { type Game, type GamePlayer, getGamePhase, getGameTexts } from './gameTexts';

export interface GamesSectionProps extends GamePlayer {
  game: Game;
  onPlayGamePressed: () => void;
  testID?: string;
}

/**
 * Bounds the delay of a phase change: a game that ends at 12:00:00 shows its closing texts about
 * five seconds later at most, as long as timers run on time.
 */
const PHASE_CHECK_INTERVAL_MS = 5000;

export const GamesSection = memo(function GamesSection({
  game,
  onPlayGamePressed,
  testID = guideTestIds.GAMES,
  ...player
}: GamesSectionProps) {
  const { translate } = useLocale();
  // Uses the server's time, so a wrongly set device clock does not open or close the game.
  const phase = getGamePhase(game, new Date(getServerTime()));
  // This state renders the section again only when the phase has changed.
  const [, setPhase] = useState(phase);
  useInterval(() => setPhase(getGamePhase(game, new Date(getServerTime()))), PHASE_CHECK_INTERVAL_MS);

  const { title, subtitle, button } = getGameTexts(phase, player);
  // An unnamed game becomes an empty string, so the placeholder in the texts is still filled.
  const values = { gameName: game.name ?? '' };
  return (
    <View {...injectTestId(testID)}>
      <GuideSectionTitle
        title={translate('EventGuideScreen-Games-Section-Title', values)}
        testID={`${testID}-section-title`}
      />
      <Card1
        title={translate(title, values)}
        subtitle={subtitle && translate(subtitle, values)}
        buttonType="outlined"
        buttonText={translate(button, values)}
        onPress={onPlayGamePressed}
        backgroundImageKey="gameTrophy"
        style={guideLayout.card}
        testID={`${testID}-card`}
      />
    </View>
  );
});
