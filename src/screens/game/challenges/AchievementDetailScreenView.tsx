import { View } from 'react-native';
import { LightSurface } from '@/components/blocks/LightSurface';
import { CollapsibleFlatList } from '@/components/collapsible/CollapsibleFlatList';
import type { CollapsibleProps } from '@/components/collapsible/useCollapsibleList';
import { ItemSeparator } from '@/components/contacts/separators';
import { GameRowSeparator, GoalListItem, type GoalRow } from '@/components/game/gameRows';
import { OptionalText } from '@/components/OptionalText';
import { OfflineSnackbarSpacer } from '@/components/snackbar/OfflineSnackbar';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';

interface Props extends CollapsibleProps {
  name: string | null;
  description: string | null;
  points: number;
  goals: readonly GoalRow[];
}

export function AchievementDetailScreenView({ name, description, points, goals, ...list }: Props) {
  const { translate } = useLocale();
  const styles = useStylesContext().styles.screens.games.achievementDetail;
  return (
    <LightSurface>
      <CollapsibleFlatList
        {...list}
        data={goals}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <GoalListItem {...item} />}
        ItemSeparatorComponent={GameRowSeparator}
        ListHeaderComponent={
          <>
            <View style={styles.headerContainer}>
              <OptionalText role="heading" style={styles.title} testID="challenge-details-title">
                {name}
              </OptionalText>
              <OptionalText style={styles.points} testID="challenge-details-points">
                {translate('Achievement-Subtitle', { points })}
              </OptionalText>
              <OptionalText style={styles.description} testID="challenge-details-subtext">
                {description}
              </OptionalText>
            </View>
            <ItemSeparator />
          </>
        }
        ListFooterComponent={
          <>
            {goals.length > 0 && <GameRowSeparator />}
            <OfflineSnackbarSpacer />
          </>
        }
      />
    </LightSurface>
  );
}
