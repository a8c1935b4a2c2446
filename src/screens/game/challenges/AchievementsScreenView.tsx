import type { FlashListRef } from '@shopify/flash-list';
import { StyleSheet, Text, View } from 'react-native';
import { ButtonSize } from '@/components/buttons/buttonStyles';
import { TextButton } from '@/components/buttons/TextButton';
import type { CollapsibleProps } from '@/components/collapsible/useCollapsibleList';
import { ItemSeparator } from '@/components/contacts/separators';
import { type AchievementRow, AchievementsList } from '@/components/game/gameRows';
import { DropDownMenu } from '@/components/menus/DropDownMenu';
import { useNavigation, useScrollToTopRef } from '@/components/navigationHooks';
import { OfflineSnackbarSpacer } from '@/components/snackbar/OfflineSnackbar';
import { EmptyStateFull } from '@/components/states/EmptyStateFull';
import { injectTestId } from '@/components/testIds';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { GamePlayerStates, type PlayerState } from '../scoring';
import { useCloseModal } from '../useCloseModal';
import { ACHIEVEMENT_FILTERS, type AchievementFilter } from './challengeList';

const TEST_ID = 'gamecenter-achievements';

interface Filtering {
  filter: AchievementFilter;
  onFilter: (filter: AchievementFilter) => void;
}

function FilterMenu({ filter, onFilter }: Filtering) {
  const { translate } = useLocale();
  const close = useCloseModal();
  return (
    <DropDownMenu
      title={translate('AchievementsScreen-FilterMenu-Title')}
      menuItems={ACHIEVEMENT_FILTERS.map((each) => ({
        key: each.key,
        label: translate(each.label),
        filter: each,
      }))}
      selectedItem={filter.key}
      onSelectOption={(option) => close(() => onFilter(option.filter))}
      onCloseMenu={() => close()}
      testID={`${TEST_ID}-filter-menu`}
    />
  );
}

function FilterBar({ totalPoints, ...filtering }: Filtering & { totalPoints: number }) {
  const { translate } = useLocale();
  const navigation = useNavigation();
  const { listHeader } = useStylesContext().styles.lists.achievements;
  return (
    <>
      <View style={[listHeader.container, styles.bar]}>
        <TextButton
          iconName="adjust_medium"
          size={ButtonSize.MEDIUM}
          label={translate('AchievementsScreen-FilterMenu-Label', {
            active: filtering.filter.key === 'all' ? '' : '(1)',
          })}
          accessibilityLabel={translate('AchievementsScreen-FilterButton-Accessibility')}
          onPress={() =>
            navigation.navigate('FromTopModalContent', { modalContent: <FilterMenu {...filtering} /> })
          }
          testID={`${TEST_ID}-filter-button`}
        />
        <Text {...injectTestId('points-counter')} style={[listHeader.points, styles.points]}>
          {translate('AchievementsScreen-TotalPoints', { points: totalPoints })}
        </Text>
      </View>
      <ItemSeparator />
    </>
  );
}

interface Props extends CollapsibleProps, Filtering {
  data: readonly AchievementRow[];
  playerState: PlayerState;
  totalPoints: number;
  onItemPress: (id: string) => void;
}

export function AchievementsScreenView({ playerState, totalPoints, filter, onFilter, ...list }: Props) {
  const { translate } = useLocale();
  const scrollToTopRef = useScrollToTopRef<FlashListRef<AchievementRow>>();
  return (
    <AchievementsList
      {...list}
      ref={scrollToTopRef}
      ListHeaderComponent={
        playerState === GamePlayerStates.ACTIVE ? (
          <FilterBar totalPoints={totalPoints} filter={filter} onFilter={onFilter} />
        ) : null
      }
      ListFooterComponent={OfflineSnackbarSpacer}
      ListEmptyComponent={
        <EmptyStateFull
          illustrationKey="gameTrophy"
          subtitle={translate('AchievementsScreen-Filter-NoResult', {
            text: translate(`${filter.label}-List`),
          })}
          testID={`${TEST_ID}-no-data`}
        />
      }
      testID={`${TEST_ID}-list`}
    />
  );
}

const styles = StyleSheet.create({
  bar: { alignItems: 'center', justifyContent: 'space-between', minHeight: 48, paddingHorizontal: 24 },
  points: { alignSelf: 'center', flexShrink: 1, marginTop: 8, marginBottom: 8, marginLeft: 0 },
});
