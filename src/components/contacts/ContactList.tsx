import { type ComponentProps, type ReactElement, useCallback } from 'react';
import { useStylesContext } from '@/theme';
import { MoodThemeProvider } from '../blocks/BlockThemeProvider';
import {
  CollapsibleSectionList,
  type CollapsibleSectionListProps,
} from '../collapsible/CollapsibleSectionList';
import type { Section } from '../collapsible/sectionRows';
import { ContactListItem, type ContactListItemProps } from './ContactListItem';
import { generateUppercaseHeaderLetter } from './contactRows';
import { ItemHeader } from './ItemHeader';
import { ItemSeparator, SectionSeparator } from './separators';

export type ContactRow = Omit<
  ContactListItemProps,
  'onPress' | 'showSquareImage' | 'startElement' | 'testID'
>;

type ListSettings = Omit<
  CollapsibleSectionListProps<ContactRow, Section<ContactRow>>,
  'sections' | 'renderItem' | 'keyExtractor' | 'ListFooterComponent'
>;

export interface ContactListProps extends ListSettings {
  /** One section for each letter. Ids are unique within the list. */
  data: readonly Section<ContactRow>[];
  onItemPress?: ContactListItemProps['onPress'];
  showSquareImage?: boolean;
  keyPostfix?: string;
  listFooter?: ReactElement | null;
}

/** Rows count as seen when they are whole in view, and not before the user has scrolled. */
export const CONTACT_VIEWABILITY = { itemVisiblePercentThreshold: 100, waitForInteraction: true };

// The list is light in every theme, so its lines can't take the theme's border color.
function RowSeparator() {
  const { contact, default: defaultList } = useStylesContext().styles.lists;
  return <ItemSeparator style={[defaultList.separator, contact.itemSeparator]} />;
}

function LetterSeparator(props: ComponentProps<typeof SectionSeparator>) {
  return <SectionSeparator {...props} style={useStylesContext().styles.lists.default.separator} />;
}

/** People in alphabetical order, with each section's letter beside its first row. */
export function ContactList({
  data,
  onItemPress,
  showSquareImage,
  keyPostfix = 'contact-list',
  listFooter,
  style,
  testID = 'contact-list',
  ...others
}: ContactListProps) {
  const { styles } = useStylesContext();
  const getKey = useCallback((row: ContactRow) => `${row.id}${keyPostfix}`, [keyPostfix]);
  // The list has a background of its own, whatever the block around it.
  return (
    <MoodThemeProvider>
      <CollapsibleSectionList
        sections={data}
        keyExtractor={getKey}
        renderItem={({ item: row, index, section }) => (
          <ContactListItem
            {...row}
            showSquareImage={showSquareImage}
            onPress={onItemPress}
            testID={`${testID}-item`}
            startElement={
              index === 0 ? (
                <ItemHeader
                  itemHeader={generateUppercaseHeaderLetter(section.title || row.listItemText)}
                  testID={testID}
                />
              ) : undefined
            }
          />
        )}
        ItemSeparatorComponent={RowSeparator}
        SectionSeparatorComponent={LetterSeparator}
        ListFooterComponent={listFooter}
        viewabilityConfig={CONTACT_VIEWABILITY}
        onEndReachedThreshold={4}
        testID={testID}
        {...others}
        style={[styles.lists.default.list, style]}
      />
    </MoodThemeProvider>
  );
}
