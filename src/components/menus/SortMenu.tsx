import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { useLocale } from '@/localization/LocaleContext';
import { DropDownMenu, type DropDownMenuProps, type MenuOption } from './DropDownMenu';

export function SortMenu<Option extends MenuOption>({ title, ...others }: DropDownMenuProps<Option>) {
  const { translate } = useLocale();
  return <DropDownMenu {...others} title={title ?? translate('DropDownMenu-Menu-Title')} />;
}

export interface SortMenuComponentProps<Option extends MenuOption> {
  sortMenuItems: readonly Option[];
  selectedItem?: string;
  onSort: (option: Option) => void;
  testID?: string;
  styleOverrideKey?: string;
}

/** A sort menu that fills a route of its own. Selecting an option or closing the menu goes back. */
export function SortMenuComponent<Option extends MenuOption>({
  sortMenuItems,
  selectedItem,
  onSort,
  testID = '',
  styleOverrideKey,
}: SortMenuComponentProps<Option>) {
  const navigation = useNavigation();
  const hasLeft = useRef(false);

  const leave = () => {
    // Further presses can arrive during the closing animation, and would go back once more.
    if (hasLeft.current) return;
    hasLeft.current = true;
    navigation.goBack();
  };

  return (
    <SortMenu
      menuItems={sortMenuItems}
      selectedItem={selectedItem}
      onSelectOption={(option) => {
        onSort(option);
        leave();
      }}
      onCloseMenu={leave}
      testID={`${testID}-sort-menu`}
      styleOverrideKey={styleOverrideKey}
    />
  );
}
