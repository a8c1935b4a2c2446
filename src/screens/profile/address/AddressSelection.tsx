import { useContext, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MenuList } from '@/components/menus/MenuList';
import { ChooserModal } from '@/components/modals/ChooserModal';
import { KeyboardSpacer } from '@/components/scrolling/KeyboardSpacer';
import { EmptyStateFull } from '@/components/states/EmptyStateFull';
import { SearchInput } from '@/components/textInputs/SearchInput';
import { toStandardTag } from '@/localization/intlFormatters';
import { useLocale } from '@/localization/LocaleContext';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { ThemeContext } from '@/theme';
import type { LocationOption } from './useLocations';

interface Props {
  items: readonly LocationOption[];
  header: string;
  closeAccessibilityLabel: string;
  onItemPress: (place: LocationOption) => void;
  onClose: () => void;
}

const TEST_ID = 'address-selection';

export function AddressSelection({ items, onItemPress, ...frame }: Props) {
  const { translate, locale } = useLocale();
  const { colors } = useContext(ThemeContext).theme;
  const [search, setSearch] = useState('');
  // The places are named in the app's language, so the search uses its rules for upper and lower case, not those of the
  // phone's language.
  const tag = toStandardTag(locale);
  // Converts all names in one call. On Android, each call takes long, because Hermes first compares the tag with all
  // locales of the phone.
  const lowerCaseNames = useMemo<string[]>(
    () => JSON.parse(JSON.stringify(items.map(({ text }) => text)).toLocaleLowerCase(tag)),
    [items, tag],
  );
  // Trimmed, since keyboards add a space after a word that they complete.
  const start = search.trim().toLocaleLowerCase(tag);
  const found = items
    .filter((_, index) => lowerCaseNames[index]?.startsWith(start))
    .map((place) => ({ id: place.code || 'blank', text: place.text, data: place }));
  return (
    <ChooserModal {...frame} testID={TEST_ID}>
      <View style={styles.search}>
        <SearchInput
          backgroundColor={colors.base}
          accessibilityLabel={frame.header}
          showCloseButton={false}
          debounceMs={300}
          onChangeText={setSearch}
          style={styles.field}
          testID={TEST_ID}
        />
      </View>
      {search && found.length === 0 ? (
        <EmptyStateFull
          illustrationKey="search_placeholder"
          subtitle={translate('Universal-Filter-NoResult', { text: search })}
          testID={`${TEST_ID}-search-no-results`}
        />
      ) : (
        <MenuList
          data={found}
          keyboardShouldPersistTaps="handled"
          // In browsers, the search field would otherwise lose the focus when the typed text shortens the list.
          keyboardDismissMode={operatingSystem === 'web' ? 'none' : 'on-drag'}
          separatorStyle={styles.separator}
          ListFooterComponent={KeyboardSpacer}
          onPress={onItemPress}
        />
      )}
    </ChooserModal>
  );
}

const styles = StyleSheet.create({
  search: { flexDirection: 'row', marginHorizontal: 16, marginBottom: 8 },
  field: { flex: 1 },
  separator: { marginLeft: 24 },
});
