/*
 * Shows the languages as rows that act as radio buttons, and hands the pressed one to `onPress`
 * without storing it. The row whose `cultureCode` equals `selectedLocale` carries the mark, so the
 * mark moves when the caller passes a new value, not on the press itself. Every row has the same
 * fixed height, which lets the list work out positions without measuring and scroll straight to
 * the language that was selected when it opened.
 */
import { useRef, useState } from 'react';
import { FlatList, Pressable, Text } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { getListSeparatorStyles } from '@/components/lists/listStyles';
import { injectTestId } from '@/components/testIds';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import type { AppTheme } from '@/theme';
import { settingsTestIds } from '../testIds';
import { type EventLocale, getLanguageName } from './getLanguageName';

/**
 * The row style, `getItemLayout` and the opening scroll all rely on this height, so a row must not
 * grow with its text.
 */
const CONTAINER_HEIGHT = 60;

const rowStyles = (theme: AppTheme) =>
  ({
    row: {
      height: CONTAINER_HEIGHT,
      flexDirection: 'row',
      alignItems: 'center',
      paddingLeft: 24,
      paddingRight: 30,
      backgroundColor: theme.colors.base,
      borderBottomWidth: 1,
      borderBottomColor: getListSeparatorStyles(theme).backgroundColor,
    },
    name: { ...theme.text.body1, flex: 1, color: theme.colors.fontBase },
    mark: { tintColor: theme.colors.fontBase },
  }) as const;

interface Choice {
  /** The `cultureCode` of the selected language. */
  selectedLocale: string;
  onPress: (locale: EventLocale) => void;
}

function LanguageListItem({ item, selectedLocale, onPress }: Choice & { item: EventLocale }) {
  const styles = useThemedStyles(rowStyles);
  const { translate } = useLocale();
  const isSelected = item.cultureCode === selectedLocale;
  return (
    <Pressable
      {...injectTestId(`${settingsTestIds.LANGUAGE_ROW}${item.localeId}`)}
      role="radio"
      aria-checked={isSelected}
      onPress={() => onPress(item)}
      style={styles.row}
    >
      <Text numberOfLines={1} style={styles.name}>
        {getLanguageName(item, translate)}
      </Text>
      {isSelected && (
        <Icon {...injectTestId(settingsTestIds.LANGUAGE_MARK)} name="select_medium" style={styles.mark} />
      )}
    </Pressable>
  );
}

/**
 * A position follows from the index alone: row 3 starts at 3 * 60 = 180. A row with another height
 * would put all rows after it in the wrong place.
 */
const getItemLayout = (_: unknown, index: number) => ({
  index,
  length: CONTAINER_HEIGHT,
  offset: CONTAINER_HEIGHT * index,
});

/** The list of the event's languages. It opens scrolled to the selected one. */
export function LanguageList({ eventLocales, ...choice }: Choice & { eventLocales: readonly EventLocale[] }) {
  const list = useRef<FlatList<EventLocale>>(null);
  // Kept from the first render, so a later choice doesn't change the row to scroll to. No match
  // gives -1, which the scroll below turns into 0, the top.
  const [openingRow] = useState(() =>
    eventLocales.findIndex(({ cultureCode }) => cultureCode === choice.selectedLocale),
  );
  return (
    <FlatList
      {...injectTestId(settingsTestIds.LANGUAGE_LIST)}
      data={eventLocales}
      keyExtractor={({ localeId }) => String(localeId)}
      getItemLayout={getItemLayout}
      renderItem={({ item }) => <LanguageListItem item={item} {...choice} />}
      ref={list}
      // `initialScrollIndex` isn't used, since a list that is too short to scroll would never render the rows above
      // that index.
      onContentSizeChange={() =>
        list.current?.scrollToOffset({ offset: Math.max(openingRow, 0) * CONTAINER_HEIGHT, animated: false })
      }
    />
  );
}
