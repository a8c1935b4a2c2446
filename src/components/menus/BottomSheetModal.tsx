import { memo, type ReactNode, useRef } from 'react';
import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { injectTestId } from '../testIds';
import {
  ActionSheet,
  type ActionSheetHandle,
  type ActionSheetProps,
  type BottomSheetItem,
} from './ActionSheet';

interface Props<Item> extends Pick<ActionSheetProps<Item>, 'menuItems' | 'onSelect'> {
  /** Content of the button that opens the sheet. */
  sourceItem?: ReactNode;
  /** Each style replaces the default one. */
  style?: { sourceItem?: ViewStyle; overlay?: ViewStyle };
  testID?: string;
}

function ActionMenu<Item extends BottomSheetItem>({
  sourceItem,
  style,
  testID = 'bottom-sheet-modal',
  ...actions
}: Props<Item>) {
  const { translate } = useLocale();
  const sheet = useRef<ActionSheetHandle>(null);
  return (
    <>
      <Pressable
        {...injectTestId(`${testID}-menu`)}
        // In browsers, an element with the role "menu" must contain its items.
        accessibilityRole={operatingSystem === 'web' ? 'button' : 'menu'}
        aria-label={translate('Universal-Menu')}
        onPress={() => sheet.current?.show()}
      >
        <View style={style?.sourceItem ?? styles.sourceItem}>{sourceItem}</View>
      </Pressable>
      <ActionSheet {...actions} ref={sheet} overlayStyle={style?.overlay} testID={testID} />
    </>
  );
}

/** A button that opens a sheet of actions at the bottom of the screen. */
export const BottomSheetModal = memo(ActionMenu) as typeof ActionMenu;

const styles = StyleSheet.create({
  sourceItem: {
    minWidth: 48,
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
