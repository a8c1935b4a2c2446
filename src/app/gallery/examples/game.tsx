/*
 * Shows parts of the event game: an attendee's record, a goal with a link, a searched leaderboard
 * and the first place. The values are fixed samples and the handlers are empty. The leaderboard
 * and the first place stand in views of set height, the others take the height they need.
 */
import { View } from 'react-native';
import { LightSurface } from '@/components/blocks/LightSurface';
import { AttendeeGameDataGroup } from '@/components/game/AttendeeGameDataGroup';
import { FirstPlaceScreen } from '@/components/game/FirstPlaceScreen';
import { GoalListItem } from '@/components/game/gameRows';
import { LeadersList } from '@/components/game/LeadersList';
import type { Examples } from '../example';

const nothing = () => undefined;

/**
 * The search entry looks for "roofs", which occurs in Yara's company and nowhere in Finn's row. It
 * is written there as "Roofs", so the example also depends on case being ignored.
 */
const leaders = [
  {
    id: 'finn',
    listItemText: 'Finn Okafor',
    firstName: 'Finn',
    company: 'Tram Works',
    rank: 1,
    points: 1355,
  },
  { id: 'yara', listItemText: 'Yara Lind', firstName: 'Yara', company: 'Green Roofs', rank: 2, points: 315 },
];

export const game: Examples = {
  "An attendee's record in a row": () => (
    <LightSurface>
      <AttendeeGameDataGroup
        ranking={22}
        points={1250}
        topStickers={['cup', 'booth', 'megaphone']}
        additionalStickers={4}
        onGameDataPress={nothing}
      />
    </LightSurface>
  ),
  'A goal with a link': () => (
    <LightSurface>
      <GoalListItem
        id="goal"
        name="Fact-Type-Session-Check-In"
        points={20}
        linkEntityType="session"
        onLinkPress={nothing}
        completion={0.5}
        completed={3}
      />
    </LightSurface>
  ),
  'A search of the leaderboard': () => (
    <View style={{ height: 200 }}>
      <LightSurface>
        <LeadersList data={leaders} searchTerm="roofs" headerHeight={0} />
      </LightSurface>
    </View>
  ),
  'The first place': () => (
    <View style={{ height: 640 }}>
      <FirstPlaceScreen onClosePress={nothing} />
    </View>
  ),
};
