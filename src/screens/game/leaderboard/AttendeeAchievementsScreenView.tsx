import { StyleSheet, Text, View } from 'react-native';
import { LightSurface } from '@/components/blocks/LightSurface';
import type { CollapsibleProps } from '@/components/collapsible/useCollapsibleList';
import { ItemSeparator } from '@/components/contacts/separators';
import { type AchievementRow, AchievementsList } from '@/components/game/gameRows';
import { formatRank } from '@/components/game/rowTexts';
import { injectTestId } from '@/components/testIds';
import { useLocale } from '@/localization/LocaleContext';
import { formatPerson } from '@/shared/people/formatPerson';
import { useStylesContext } from '@/theme';
import { PlayerAvatar, type PlayingAttendee } from '../PlayerAvatar';

function Figure({ value, label, testID }: { value: string; label: string; testID: string }) {
  const styles = useStylesContext().styles.screens.games.attendeeAchievements;
  return (
    <View style={styles.dataWrapper}>
      <Text {...injectTestId(testID)} style={styles.dataValue}>
        {value}
      </Text>
      <Text {...injectTestId(`${testID}-label`)} style={styles.dataDescription}>
        {label}
      </Text>
    </View>
  );
}

interface Props extends CollapsibleProps {
  attendee: PlayingAttendee;
  achievements: readonly AchievementRow[];
  points: number;
  rank?: number | null;
}

export function AttendeeAchievementsScreenView({ attendee, achievements, points, rank, ...list }: Props) {
  const { translate, number } = useLocale();
  const styles = useStylesContext().styles.screens.games.attendeeAchievements;
  const header = (
    <>
      <View style={[styles.headerContainer, layout.header]}>
        <PlayerAvatar attendee={attendee} size={52} testID="attendee-details-avatar" />
        <View style={styles.info}>
          <Text {...injectTestId('attendee-details-name')} role="heading" style={styles.title}>
            {formatPerson.fullName({ person: attendee, translate })}
          </Text>
          <View style={styles.dataContainer}>
            <Figure
              value={number(points)}
              label={translate('ContactDetail-About-GameData-Points')}
              testID="points-counter"
            />
            {rank ? (
              <Figure
                value={formatRank(rank)}
                label={translate('ContactDetail-About-GameData-Place')}
                testID="attendee-details-rank"
              />
            ) : null}
          </View>
        </View>
      </View>
      <ItemSeparator />
    </>
  );
  return (
    <LightSurface>
      <AchievementsList
        {...list}
        data={achievements}
        ListHeaderComponent={header}
        ListFooterComponent={
          <View {...injectTestId('completed-achievement-list')}>
            {achievements.length > 0 && <ItemSeparator />}
          </View>
        }
      />
    </LightSurface>
  );
}

const layout = StyleSheet.create({ header: { gap: 16, paddingRight: 24 } });
