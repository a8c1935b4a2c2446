import { StyleSheet, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { HEADER_SEARCH_BAR_HEIGHT } from '../constants';
import { HeaderButton, type HeaderButtonProps } from '../headers/HeaderButton';
import { SearchInput, type SearchInputProps } from '../textInputs/SearchInput';

export interface HeaderSearchBarProps {
  inputProps: Partial<SearchInputProps>;
  /** Without these properties, there is no sort button. */
  sortButtonProps?: HeaderButtonProps;
  styleOverrideKey?: string;
}

/** The search field in a header's footer. */
export function HeaderSearchBar({ inputProps, sortButtonProps, styleOverrideKey }: HeaderSearchBarProps) {
  const { translate } = useLocale();
  const { header, searchHeader } = useStylesContext(styleOverrideKey).styles.navigation;
  return (
    <View style={[searchHeader.headerFooterContainer, styles.row]}>
      <SearchInput
        backgroundColor={header.background.backgroundColor}
        style={[
          searchHeader.searchInput,
          { marginRight: sortButtonProps ? 0 : 16 },
          inputProps.showCloseButton === false && { marginLeft: 16 },
        ]}
        {...inputProps}
      />
      {sortButtonProps && (
        <HeaderButton
          iconName="sort_medium"
          accessibilityLabel={translate('Universal-SortItems')}
          styleOverrideKey={styleOverrideKey}
          {...sortButtonProps}
        />
      )}
    </View>
  );
}
HeaderSearchBar.headerProps = { height: HEADER_SEARCH_BAR_HEIGHT };

const styles = StyleSheet.create({
  // Centred, because the field would otherwise touch the status bar when the header has collapsed.
  row: { height: HEADER_SEARCH_BAR_HEIGHT, alignItems: 'center', paddingBottom: 0 },
});
