import { useState } from 'react';
import {
  MultiLevelContactList,
  type MultiLevelContactListProps,
} from '@/components/contacts/MultiLevelContactList';
import { useSearchResultsRef } from '@/components/contacts/useSearchResultsRef';
import { HeaderSearchBar } from '@/components/headerParts/HeaderSearchBar';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { ContactListPlaceholder } from '@/components/placeholders/contactPlaceholders';
import { AnimatedScreen, type HeaderBindings } from '@/components/screen/AnimatedScreen';
import { BelowHeader, EmptyBody, ErrorBody } from '@/components/screen/bodies';
import { useLocale } from '@/localization/LocaleContext';
import { STYLE_OVERRIDE_CONTEXT_TYPE } from '@/theme';

const TEST_ID = 'sponsor-list-screen';

interface Props {
  sponsorList: MultiLevelContactListProps['data'];
  loading: boolean;
  error: boolean;
  searchTerm: string;
  onSearch: (text: string) => void;
  onItemPress: (exhibitorId: string) => void;
  onRefresh: () => Promise<unknown>;
}

export function SponsorListScreenView({
  sponsorList,
  loading,
  error,
  searchTerm,
  onSearch,
  onItemPress,
  onRefresh,
}: Props) {
  const { translate } = useLocale();
  const [isSearching, setIsSearching] = useState(false);
  const list = useSearchResultsRef(searchTerm);
  const styleOverrideKey = STYLE_OVERRIDE_CONTEXT_TYPE.SPONSOR_LIST;
  const searchLabel = translate('Sponsorship-Levels-Accessibility-Search');
  const isEmpty = sponsorList.length === 0;

  function renderBody(bindings: HeaderBindings) {
    const body = { ...bindings, onRefresh };
    if (loading)
      return (
        <BelowHeader {...bindings} testID="loading-state">
          <ContactListPlaceholder showSquareImage />
        </BelowHeader>
      );
    if (error)
      return <ErrorBody {...body} illustrationKey="profile_image_placeholder" testID={`${TEST_ID}-error`} />;
    if (isEmpty && isSearching) {
      return (
        <EmptyBody
          {...body}
          illustrationKey="search_placeholder"
          subtitle={translate('Universal-Filter-NoResult', { text: searchTerm })}
          testID={`${TEST_ID}-no-results`}
        />
      );
    }
    if (isEmpty) {
      return (
        <EmptyBody
          {...body}
          illustrationKey="exhibitor_placeholder"
          title={translate('SponsorList-Empty-HeaderText')}
          subtitle={translate('SponsorList-Empty-BodyText')}
          testID={`${TEST_ID}-no-data`}
        />
      );
    }
    return (
      <MultiLevelContactList
        {...body}
        ref={list}
        data={sponsorList}
        showSquareImage
        onItemPress={onItemPress}
        keyboardDismissMode="on-drag"
        testID={`${TEST_ID}-list`}
      />
    );
  }

  const searchButton = (
    <HeaderButton
      iconName="search_medium"
      accessibilityLabel={searchLabel}
      disabled={error || isEmpty}
      onPress={() => setIsSearching(true)}
      styleOverrideKey={styleOverrideKey}
      testID={`${TEST_ID}-search-button`}
    />
  );
  const searchBar = (
    <HeaderSearchBar
      inputProps={{
        textInput: { value: searchTerm, placeholder: searchLabel },
        accessibilityLabel: searchLabel,
        closeButtonAccessibilityLabel: translate('EventHeader-Accessibility-CloseSearch'),
        onChangeText: onSearch,
        onClose: () => {
          onSearch('');
          setIsSearching(false);
        },
      }}
      styleOverrideKey={styleOverrideKey}
    />
  );
  return (
    <AnimatedScreen
      title={translate('Sponsorship-Levels-Header-Sponsors')}
      styleOverrideKey={styleOverrideKey}
      headerRight={isSearching ? undefined : searchButton}
      footer={isSearching ? { footerComp: searchBar, showTitle: true } : undefined}
    >
      {renderBody}
    </AnimatedScreen>
  );
}
