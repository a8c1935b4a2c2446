import { useMemo, useState } from 'react';
import { MultiLevelContactList } from '@/components/contacts/MultiLevelContactList';
import { useSearchResultsRef } from '@/components/contacts/useSearchResultsRef';
import { useDebounceValue } from '@/components/forms/useDebounceValue';
import { HeaderSearchBar } from '@/components/headerParts/HeaderSearchBar';
import { AnimatedScreen, type HeaderBindings } from '@/components/screen/AnimatedScreen';
import { BelowHeader, EmptyBody, ErrorBody } from '@/components/screen/bodies';
import { LoadingState } from '@/components/spinners/LoadingState';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { useLocale } from '@/localization/LocaleContext';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { STYLE_OVERRIDE_CONTEXT_TYPE } from '@/theme';
import { useExhibitorCategory, useOpenExhibitor } from '../exhibitorHooks';
import { GET_EXHIBITORS } from '../exhibitorOperations';
import { toSearchSections } from '../exhibitorRows';
import { withExhibitorAccess } from '../withExhibitorAccess';

function ExhibitorSearch() {
  const { eventId } = useEventContext();
  const { categoryId } = useNavigationParams('ExhibitorSearch');
  const { locale, translate } = useLocale();
  const openExhibitor = useOpenExhibitor();
  const [text, setText] = useState('');
  const searchTerm = useDebounceValue(text);
  const list = useSearchResultsRef(searchTerm);
  const { category, isLoading } = useExhibitorCategory(categoryId);
  const query = useQuery(GET_EXHIBITORS, {
    variables: { eventId, searchTerm, sortBy: ['name'], locale, filters: { sponsorOnlyExhibitor: false } },
    skip: !searchTerm,
    fetchPolicy: 'cache-and-network',
  });
  useRefetch(query.refetch, !searchTerm, 'Exhibitor');
  const found = searchTerm ? (query.data ?? query.previousData)?.exhibitors : undefined;
  const sections = useMemo(
    () => (found ? toSearchSections(found, category && (category.assignedExhibitors ?? []), translate) : []),
    [found, category, translate],
  );

  function renderBody(bindings: HeaderBindings) {
    if (isLoading)
      return (
        <BelowHeader {...bindings} testID="loading-state">
          <LoadingState />
        </BelowHeader>
      );
    if (query.error) return <ErrorBody {...bindings} onRefresh={() => query.refetch()} />;
    if (query.data && found?.length === 0) {
      return (
        <EmptyBody
          {...bindings}
          illustrationKey="search_placeholder"
          subtitle={translate('Universal-Filter-NoResult', { text: searchTerm })}
          testID="exhibitor-search-no-results"
        />
      );
    }
    return (
      <MultiLevelContactList
        {...bindings}
        ref={list}
        data={sections}
        isExhibitorSearch
        showSquareImage
        onItemPress={openExhibitor}
        // Never undefined, because Android would then replace the scroll view, and the list would keep its old position.
        onRefresh={async () => searchTerm && query.refetch()}
        keyboardDismissMode="on-drag"
      />
    );
  }

  const styleOverrideKey = STYLE_OVERRIDE_CONTEXT_TYPE.EXHIBITOR_LIST;
  const placeholder = translate('ExhibitorList-SearchExhibitors');
  const searchBar = (
    <HeaderSearchBar
      inputProps={{
        textInput: { value: text, placeholder },
        accessibilityLabel: placeholder,
        onChangeText: setText,
        showCloseButton: false,
      }}
      styleOverrideKey={styleOverrideKey}
    />
  );
  return (
    <AnimatedScreen
      title={category?.name || translate('ExhibitorList-Title')}
      styleOverrideKey={styleOverrideKey}
      footer={{ footerComp: searchBar, showTitle: true }}
    >
      {renderBody}
    </AnimatedScreen>
  );
}

export const ExhibitorSearchScreen = withExhibitorAccess(ExhibitorSearch);
