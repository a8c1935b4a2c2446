import { type ComponentType, type ReactElement, type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { HEADER_FILTER_BAR_HEIGHT, HEADER_SEARCH_BAR_HEIGHT } from '../constants';
import { HeaderSearchBar, type HeaderSearchBarProps } from '../headerParts/HeaderSearchBar';
import type { AnimatedHeaderProps } from '../headers/AnimatedHeader';
import { HeaderButton } from '../headers/HeaderButton';
import type { MenuOption } from '../menus/DropDownMenu';
import { SortMenuComponent } from '../menus/SortMenu';
import { useNavigation } from '../navigationHooks';
import { ContactListPlaceholder } from '../placeholders/contactPlaceholders';
import { DelayedPlaceholder } from '../placeholders/DelayedPlaceholder';
import { AnimatedScreen, type HeaderBindings } from '../screen/AnimatedScreen';
import { BelowHeader, ErrorBody } from '../screen/bodies';
import { EmptyStateFull } from '../states/EmptyStateFull';
import { ContactList, type ContactListProps } from './ContactList';
import { ContactListHeader, type ContactListHeaderProps } from './ContactListHeader';
import { useSearchResultsRef } from './useSearchResultsRef';

export interface SortMenuItem extends MenuOption {
  /** The label above the list when it has this order. */
  listLabel?: string;
}

type ListProps = Pick<
  ContactListProps,
  'showSquareImage' | 'onItemPress' | 'onEndReached' | 'onEndReachedThreshold' | 'onRefresh' | 'listFooter'
>;

export interface ContactListScreenProps<Order extends SortMenuItem>
  extends ListProps,
    Omit<ContactListHeaderProps, 'sortLabel'>,
    Pick<AnimatedHeaderProps, 'headerTop' | 'headerLeftHidden' | 'styleOverrideKey'> {
  headerTitle?: string;
  data?: ContactListProps['data'];
  loading: boolean;
  loadingPlaceHolder?: ComponentType<{ showSquareImage?: boolean }>;
  error?: boolean;
  sortMenuItems: readonly Order[];
  selectedSortMenuItem: string;
  onSort?: (order: Order) => void;
  searchTerm?: string;
  /** The search term to which `data` belongs. While the user types, it lags behind `searchTerm`. */
  answeredTerm?: string;
  searchPlaceholder: string;
  onSearch?: (text: string) => void;
  noDataHeaderText: string;
  noDataBodyText: string;
  emptyStateIllustrationKey?: string;
  /**
   * Filters at the bottom of the header. Their component must declare the height `HEADER_FILTER_BAR_HEIGHT` in its
   * `headerProps`.
   */
  filterBar?: ReactElement | null;
  accessibilityLabel?: { searchButton?: string; sortButton?: string; searchCloseButton?: string };
  /** Called with the ids of the visible rows. */
  trackVisibilityMetrics?: (ids: string[]) => void;
  testID?: string;
}

/** The space above the first row for the header of the screen and the header of the list, in points. */
const FIRST_ROW_OFFSET = 340;

type SearchFooterProps = HeaderSearchBarProps & { filterBar?: ReactNode };

function SearchFooter({ filterBar, ...searchBar }: SearchFooterProps) {
  return (
    <View>
      <HeaderSearchBar {...searchBar} />
      {filterBar}
    </View>
  );
}
SearchFooter.headerProps = {
  height: ({ filterBar }: SearchFooterProps) =>
    HEADER_SEARCH_BAR_HEIGHT + (filterBar ? HEADER_FILTER_BAR_HEIGHT : 0),
};

/** A list of contacts below a header with search and sorting. The parent component does the searching and sorting. */
export function ContactListScreen<Order extends SortMenuItem>(props: ContactListScreenProps<Order>) {
  const { data = [], error, filterBar, searchTerm = '', onSearch, onSort, styleOverrideKey } = props;
  const {
    answeredTerm = searchTerm,
    accessibilityLabel: labels = {},
    testID = 'contact-list-screen',
  } = props;
  const navigation = useNavigation();
  const list = useSearchResultsRef(answeredTerm);
  // The screen may be mounted again during a search, for example after a lost connection.
  const [isSearching, setIsSearching] = useState(searchTerm !== '');
  const [openedAt] = useState(Date.now);

  const sortButton = (onChoose: (order: Order) => void) => ({
    testID: `${testID}-sort-button`,
    disabled: error,
    onPress: () =>
      navigation.navigate('FromTopModalContent', {
        modalContent: (
          <SortMenuComponent
            sortMenuItems={props.sortMenuItems}
            selectedItem={props.selectedSortMenuItem}
            onSort={onChoose}
            styleOverrideKey={styleOverrideKey}
            testID={testID}
          />
        ),
      }),
  });

  const buttons = [
    <HeaderButton
      key="search"
      iconName="search_medium"
      accessibilityLabel={labels.searchButton}
      disabled={error}
      onPress={() => setIsSearching(true)}
      styleOverrideKey={styleOverrideKey}
      testID={`${testID}-search-button`}
    />,
    <HeaderButton
      key="sort"
      iconName="sort_medium"
      accessibilityLabel={labels.sortButton}
      styleOverrideKey={styleOverrideKey}
      {...sortButton((order) => {
        onSort?.(order);
        list.current?.scrollToLocation({ sectionIndex: 0, itemIndex: 0, viewOffset: FIRST_ROW_OFFSET });
      })}
    />,
  ];

  const searchFooter = (
    <SearchFooter
      inputProps={{
        textInput: { value: searchTerm, placeholder: props.searchPlaceholder },
        accessibilityLabel: props.searchPlaceholder || labels.searchButton,
        closeButtonAccessibilityLabel: labels.searchCloseButton,
        onChangeText: onSearch,
        onClose: () => {
          onSearch?.('');
          setIsSearching(false);
        },
      }}
      sortButtonProps={sortButton((order) => onSort?.(order))}
      styleOverrideKey={styleOverrideKey}
      filterBar={filterBar}
    />
  );

  const renderBody = (bindings: HeaderBindings) => {
    const { loadingPlaceHolder: Placeholder = ContactListPlaceholder, showSquareImage, onRefresh } = props;
    if (props.loading) {
      return (
        <BelowHeader {...bindings} testID="loading-state">
          <DelayedPlaceholder since={openedAt}>
            <Placeholder showSquareImage={showSquareImage} />
          </DelayedPlaceholder>
        </BelowHeader>
      );
    }
    if (error) return <ErrorBody {...bindings} onRefresh={onRefresh} />;

    const { trackVisibilityMetrics } = props;
    const order = props.sortMenuItems.find(({ key }) => key === props.selectedSortMenuItem);
    return (
      <ContactList
        {...bindings}
        ref={list}
        data={data}
        showSquareImage={showSquareImage}
        onItemPress={props.onItemPress}
        onRefresh={onRefresh}
        onEndReached={props.onEndReached}
        onEndReachedThreshold={props.onEndReachedThreshold ?? 0.1}
        listFooter={props.listFooter}
        onViewableItemsChanged={
          trackVisibilityMetrics && ((rows) => trackVisibilityMetrics(rows.map(({ id }) => id)))
        }
        keyboardDismissMode="on-drag"
        testID={`${testID}-list`}
        ListHeaderComponent={
          <ContactListHeader
            {...props}
            {...(isSearching && { upperRenderAccessory: null, listHeaderBannerCarousel: null })}
            sortLabel={data.length > 0 || props.listHeaderLeft ? order?.listLabel : undefined}
          />
        }
        ListEmptyComponent={
          isSearching ? (
            <NoResults text={answeredTerm} testID={`${testID}-no-results`} />
          ) : (
            <EmptyStateFull
              illustrationKey={props.emptyStateIllustrationKey ?? 'profile_image_placeholder'}
              title={props.noDataHeaderText}
              subtitle={props.noDataBodyText}
              testID={`${testID}-no-data`}
            />
          )
        }
      />
    );
  };

  return (
    <AnimatedScreen
      title={props.headerTitle}
      headerTop={props.headerTop}
      headerLeftHidden={props.headerLeftHidden}
      styleOverrideKey={styleOverrideKey}
      headerRight={isSearching ? undefined : buttons}
      footer={isSearching ? { footerComp: searchFooter } : { footerComp: filterBar, showTitle: true }}
    >
      {renderBody}
    </AnimatedScreen>
  );
}

function NoResults({ text, testID }: { text: string; testID: string }) {
  const { translate } = useLocale();
  return (
    <EmptyStateFull
      illustrationKey="search_placeholder"
      subtitle={translate('Universal-Filter-NoResult', { text })}
      testID={testID}
    />
  );
}
