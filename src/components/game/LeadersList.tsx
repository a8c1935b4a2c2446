import { type Ref, useMemo, useState } from 'react';
import { Pressable, Text } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { TextButton } from '../buttons/TextButton';
import { CollapsibleSectionList, type SectionListHandle } from '../collapsible/CollapsibleSectionList';
import type { CollapsibleProps } from '../collapsible/useCollapsibleList';
import { ItemSeparator, OverlappingSeparator } from '../contacts/separators';
import { OfflineSnackbarSpacer } from '../snackbar/OfflineSnackbar';
import { EmptyStateFull } from '../states/EmptyStateFull';
import { injectTestId } from '../testIds';
import { LeadersListItem } from './LeadersListItem';
import { getSections, type Leader, type LeaderSection } from './leaderSections';

function ExpandRow({ onPress }: { onPress: () => void }) {
  const { container } = useStylesContext().styles.lists.leaders.expandRow;
  return (
    <>
      <ItemSeparator />
      <Pressable
        {...injectTestId('leaders-expand-row')}
        accessible={false}
        tabIndex={-1}
        onPress={onPress}
        style={container}
      >
        <TextButton label="..." onPress={onPress} />
      </Pressable>
      <ItemSeparator />
    </>
  );
}

interface Props extends CollapsibleProps {
  data: readonly Leader[];
  /** The id of the user's own row. */
  highlightId?: string | null;
  searchTerm?: string;
  onItemPress?: (id: string) => void;
  listRef?: Ref<SectionListHandle>;
}

const getId = ({ id }: Leader) => id;

/** The leaderboard, with rows collapsed so that users see their own rank. */
export function LeadersList({ data, highlightId, searchTerm = '', onItemPress, listRef, ...list }: Props) {
  const { translate } = useLocale();
  const { infoText, itemSeparator } = useStylesContext().styles.lists.leaders;
  const [isExpanded, setIsExpanded] = useState(false);
  const sections = useMemo(
    () => getSections(data, searchTerm, isExpanded ? undefined : highlightId),
    [data, searchTerm, isExpanded, highlightId],
  );
  const emptyText = () =>
    data.length === 0
      ? translate('GameCenter-Leaderboard-NoAttendees')
      : translate('Universal-Filter-NoResult', { text: searchTerm });

  return (
    <CollapsibleSectionList<Leader, LeaderSection>
      {...list}
      ref={listRef}
      sections={sections}
      keyExtractor={getId}
      renderItem={({ item }) => (
        <LeadersListItem {...item} highlight={item.id === highlightId} onPress={onItemPress} />
      )}
      renderSectionHeader={({ section }) =>
        section.key === 'expand' ? <ExpandRow onPress={() => setIsExpanded(true)} /> : null
      }
      ItemSeparatorComponent={({ leadingItem, trailingItem }) =>
        leadingItem.id === highlightId || trailingItem.id === highlightId ? null : (
          <OverlappingSeparator style={itemSeparator} />
        )
      }
      ListHeaderComponent={
        <>
          <Text {...injectTestId('leaderboard-header-text')} style={infoText}>
            {translate('GameCenter-Leaderboard-Info')}
          </Text>
          <ItemSeparator />
        </>
      }
      ListFooterComponent={
        sections[0]?.data.length ? (
          <OfflineSnackbarSpacer />
        ) : (
          <EmptyStateFull
            illustrationKey="search_placeholder"
            subtitle={emptyText()}
            testID="leaderboard-empty"
          />
        )
      }
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
    />
  );
}
