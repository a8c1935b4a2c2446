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
  /** What the trigger shows. */
  sourceItem?: ReactNode;
  /** Each takes the place of the default. */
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
        // In a browser, a menu has to hold its items.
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

/** A trigger that slides a sheet of actions up from the screen's lower edge. */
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
