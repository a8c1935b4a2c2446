import type { ReactElement } from 'react';
import { Text, View } from 'react-native';
import { useStylesContext } from '@/theme';
import { CollapsibleFlatList, type CollapsibleFlatListProps } from '../collapsible/CollapsibleFlatList';
import {
  CollapsibleSectionList,
  type CollapsibleSectionListProps,
} from '../collapsible/CollapsibleSectionList';
import { ItemSeparator, SectionSeparator } from '../contacts/separators';
import { resolveTestId } from '../testIds';

/** Records with an id. Poll questions call theirs `questionId`. */
type Identified = { id: string } | { questionId: string };

export interface QuestionSection<Item> {
  data: readonly Item[];
  title?: string;
  headerTestID?: string;
}

interface Footer {
  /** Height of whatever floats over the end of the list, so that the last card can scroll above it. */
  footerHeightOffset?: number;
  /** Hidden while the list is empty. */
  listFooterComponent?: ReactElement | null;
}

const keyOf = (item: Identified) => ('id' in item ? item.id : item.questionId);

function ListFooter({ footerHeightOffset = 0, listFooterComponent }: Footer) {
  const { listFooter } = useStylesContext().styles.lists.question;
  return (
    <>
      {listFooterComponent}
      <View style={{ height: footerHeightOffset + listFooter.height }} />
    </>
  );
}

function SectionGap(neighbours: { leadingItem?: unknown; trailingSection: unknown }) {
  const { styles } = useStylesContext();
  return <SectionSeparator {...neighbours} style={styles.lists.question.sectionSeparator} />;
}

function SectionHeader({ title, headerTestID }: QuestionSection<unknown>) {
  const { container, text } = useStylesContext().styles.lists.question.sectionHeader;
  return title ? (
    <View style={[container, { zIndex: 1 }]}>
      <Text
        {...resolveTestId({ testID: headerTestID })}
        role="heading"
        maxFontSizeMultiplier={1.5}
        style={text}
      >
        {title}
      </Text>
    </View>
  ) : null;
}

type SectionsProps<Item, Group extends QuestionSection<Item>> = Footer &
  Omit<CollapsibleSectionListProps<Item, Group>, 'sections' | 'renderItem' | 'keyExtractor'> & {
    data: readonly Group[];
    renderCard: CollapsibleSectionListProps<Item, Group>['renderItem'];
  };

/** Question cards in titled sections. */
export function QuestionList<
  Item extends Identified,
  Group extends QuestionSection<Item> = QuestionSection<Item>,
>({ data, renderCard, footerHeightOffset, listFooterComponent, ...others }: SectionsProps<Item, Group>) {
  const styles = useStylesContext().styles.lists.question;
  return (
    <CollapsibleSectionList<Item, Group>
      sections={data}
      renderItem={renderCard}
      keyExtractor={keyOf}
      style={styles.container}
      renderSectionHeader={({ section }) => <SectionHeader {...section} />}
      SectionSeparatorComponent={SectionGap}
      ListHeaderComponent={<ItemSeparator style={styles.headerSeparator} />}
      ListFooterComponent={
        <ListFooter
          footerHeightOffset={footerHeightOffset}
          listFooterComponent={data.length ? listFooterComponent : null}
        />
      }
      {...others}
    />
  );
}

type FlatProps<Item> = Footer &
  Omit<CollapsibleFlatListProps<Item>, 'data' | 'renderItem'> & {
    data: readonly Item[];
    renderCard: CollapsibleFlatListProps<Item>['renderItem'];
    listHeaderComponent?: ReactElement | null;
  };

/** A list of the questions that attendees have asked in a session. */
export function QAQuestionList<Item extends Identified>({
  renderCard,
  listHeaderComponent,
  footerHeightOffset,
  listFooterComponent,
  ...others
}: FlatProps<Item>) {
  const styles = useStylesContext().styles.lists.question;
  return (
    <CollapsibleFlatList<Item>
      renderItem={renderCard}
      keyExtractor={keyOf}
      style={styles.container}
      ListHeaderComponent={
        <>
          {listHeaderComponent}
          <ItemSeparator style={styles.headerSeparator} />
        </>
      }
      ListFooterComponent={
        <ListFooter
          footerHeightOffset={footerHeightOffset}
          listFooterComponent={others.data.length ? listFooterComponent : null}
        />
      }
      {...others}
    />
  );
}
