import { type ReactElement, useEffect, useRef } from 'react';
import type { SectionListHandle } from '@/components/collapsible/CollapsibleSectionList';
import { ContactList } from '@/components/contacts/ContactList';
import { ContactListHeader } from '@/components/contacts/ContactListHeader';
import { ContactListPlaceholder } from '@/components/placeholders/contactPlaceholders';
import type { HeaderBindings } from '@/components/screen/AnimatedScreen';
import { BelowHeader, ErrorBody } from '@/components/screen/bodies';
import { EmptyStateFull } from '@/components/states/EmptyStateFull';
import { useOpenExhibitor } from '../exhibitorHooks';
import type { ExhibitorSortOption } from '../exhibitorRows';
import { useExhibitorList } from './useExhibitorList';

const TEST_ID = 'exhibitor-contact-list-screen';
const ILLUSTRATION = 'profile_image_placeholder';

interface Props {
  bindings: HeaderBindings;
  sortOption: ExhibitorSortOption;
  categoryId?: string;
  listHeaderBannerCarousel?: ReactElement;
}

/** Lists the exhibitors, or those of one category. The screen around it has the header. */
export function CategoriesEnabledExhibitorList({
  bindings,
  sortOption,
  categoryId,
  listHeaderBannerCarousel,
}: Props) {
  const { list, filterBar } = useExhibitorList({ sortOption, categoryId });
  const openExhibitor = useOpenExhibitor();
  const { headerHeight } = bindings;
  const view = useRef<SectionListHandle>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another order is the reason to scroll
  useEffect(() => view.current?.scrollToOffset({ offset: 0, animated: false }), [sortOption.key]);

  if (list.loading) {
    return (
      <BelowHeader headerHeight={headerHeight} testID={`${TEST_ID}-loading`}>
        <ContactListPlaceholder showSquareImage />
      </BelowHeader>
    );
  }
  if (list.error) {
    return (
      <ErrorBody
        headerHeight={headerHeight}
        onRefresh={list.onRefresh}
        illustrationKey={ILLUSTRATION}
        testID={`${TEST_ID}-error`}
      />
    );
  }
  return (
    <ContactList
      {...bindings}
      ref={view}
      data={list.data}
      showSquareImage
      onItemPress={openExhibitor}
      onRefresh={list.onRefresh}
      onEndReached={list.onEndReached}
      listFooter={list.listFooter}
      testID={`${TEST_ID}-list`}
      ListHeaderComponent={
        <ContactListHeader
          listHeaderLeft={filterBar}
          {...(list.data.length > 0 && { sortLabel: sortOption.listLabel, listHeaderBannerCarousel })}
        />
      }
      ListEmptyComponent={
        <EmptyStateFull
          illustrationKey={ILLUSTRATION}
          title={list.noDataHeaderText}
          subtitle={list.noDataBodyText}
          testID={`${TEST_ID}-no-data`}
        />
      }
    />
  );
}
