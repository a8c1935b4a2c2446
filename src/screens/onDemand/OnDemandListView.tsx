/*
 * Shows the recordings below an animated header, or a body that explains why there are none. Being
 * offline is decided first, then `LoadableBody` deals with the loading state, and only a loaded
 * list reaches `Recordings`. There the status of the next page controls both the footer and
 * whether scrolling asks for more, so the two can't disagree.
 */
import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import { TextButton } from '@/components/buttons/TextButton';
import { CollapsibleFlatList } from '@/components/collapsible/CollapsibleFlatList';
import { ItemSeparator } from '@/components/contacts/separators';
import {
  AnimatedScreen,
  type HeaderBindings,
  type ScreenHeaderProps,
} from '@/components/screen/AnimatedScreen';
import { EmptyBody } from '@/components/screen/bodies';
import { LoadableBody } from '@/components/screen/LoadableScreen';
import { OfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { PaginatedListSpinner } from '@/components/spinners/PaginatedListSpinner';
import { useLocale } from '@/localization/LocaleContext';
import type { Loadable } from '@/services/loadable';
import { ThemeContext } from '@/theme';
import { OnDemandListItem } from './OnDemandListItem';
import { onDemandTestIds } from './testIds';
import type { NextPageStatus, Recording } from './useOnDemandCatalog';

/**
 * These props pass through `OnDemandListView` untouched, as `list`, and are used in `Recordings`.
 */
interface ListProps {
  nextPage: NextPageStatus;
  onLoadMore: () => void;
  onPressOnDemandCard: (sessionId: string) => void;
}

interface Props extends ListProps {
  headerProps: ScreenHeaderProps;
  isOnline: boolean;
  state: Loadable<Recording[]>;
}

export function OnDemandListView({ headerProps, isOnline, state, ...list }: Props) {
  const { translate } = useLocale();
  // A load that is still running keeps its loading state, even without a connection. After that,
  // being offline takes the place of a failure and also of recordings that are already loaded.
  const isOffline = !isOnline && state.is !== 'loading';
  return (
    <>
      <AnimatedScreen {...headerProps}>
        {(bindings) =>
          isOffline ? (
            <EmptyBody
              {...bindings}
              testID={`${onDemandTestIds.LIST}-offline-state`}
              title={translate('OnDemandList-Offline-Header')}
              subtitle={translate('OnDemandList-Offline-Body')}
            />
          ) : (
            <LoadableBody state={state} headerHeight={bindings.headerHeight}>
              {(recordings) => <Recordings {...bindings} {...list} recordings={recordings} />}
            </LoadableBody>
          )
        }
      </AnimatedScreen>
      <OfflineSnackbar visible={isOffline} />
    </>
  );
}

/**
 * Defined outside `Recordings` to keep its identity. A component created during rendering would be
 * a new type each time, and React would remount every separator.
 */
const Separator = () => <ItemSeparator style={styles.separator} />;

function Recordings({
  recordings,
  nextPage,
  onLoadMore,
  onPressOnDemandCard,
  ...bindings
}: ListProps & HeaderBindings & { recordings: Recording[] }) {
  const { translate } = useLocale();
  const { colors } = useContext(ThemeContext).theme;
  // Comes before the footers, so an event without recordings shows neither a spinner nor a retry
  // button.
  if (recordings.length === 0) {
    return (
      <EmptyBody
        {...bindings}
        testID={`${onDemandTestIds.LIST}-empty-state`}
        title={translate('OnDemandList-EmptyState-Header')}
        subtitle={translate('OnDemandList-EmptyState-Body')}
      />
    );
  }

  // There is one footer for each status, so a new `NextPageStatus` needs an entry here.
  const footers = {
    more: <PaginatedListSpinner />,
    failed: (
      <TextButton label={translate('Universal-Error-Retry')} onPress={onLoadMore} style={styles.retry} />
    ),
    none: null,
  };
  // Reaching the end loads a page only for `more`. After a failure, scrolling would otherwise
  // repeat the request over and over, so only the retry button does. The threshold of 2 starts
  // loading two screen lengths before the end. A recording without a session gets no callback,
  // which disables its row.
  return (
    <CollapsibleFlatList
      {...bindings}
      testID={onDemandTestIds.LIST}
      style={{ backgroundColor: colors.container }}
      data={recordings}
      keyExtractor={({ id }) => id}
      renderItem={({ item: { id, sessionId, ...recording }, index }) => (
        <OnDemandListItem
          {...recording}
          testId={`${onDemandTestIds.ITEM}-${index}`}
          onPressOnDemandCard={sessionId ? () => onPressOnDemandCard(sessionId) : undefined}
        />
      )}
      ItemSeparatorComponent={Separator}
      ListFooterComponent={footers[nextPage]}
      onEndReached={() => nextPage === 'more' && onLoadMore()}
      onEndReachedThreshold={2}
    />
  );
}

const styles = StyleSheet.create({
  separator: { height: StyleSheet.hairlineWidth, marginLeft: 24 },
  retry: { alignSelf: 'center', marginVertical: 16 },
});
