import { memo, type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Keyboard, Modal, Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLocale } from '@/localization/localeContext';
import { operatingSystem } from '@/platform/operatingSystem';
import { type AppTheme, applyColorManipulations } from '@/theme';
import { TextButton } from '../buttons/TextButton';
import { useKeyboard } from '../device/useKeyboard';
import type { IconName } from '../icons/Icon';
import { injectTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';
import { MenuListItem } from './MenuListItem';

export interface BottomSheetItem {
  id?: string;
  text: string;
  icon?: IconName;
}

interface Props<Item> {
  /** What the trigger shows. */
  sourceItem?: ReactNode;
  menuItems?: readonly Item[];
  /** Called once the sheet has gone, so that it may open a dialog of its own. */
  onSelect?: (item: Item) => void;
  /** Each takes the place of the default. */
  style?: { sourceItem?: ViewStyle; overlay?: ViewStyle };
  testID?: string;
}

const ROW_HEIGHT = 80;
const SLIDE = { duration: 300, useNativeDriver: false };

const sheetStyles = ({ colors, text }: AppTheme) =>
  StyleSheet.create({
    container: { backgroundColor: colors.base, shadowOpacity: 0.2, shadowRadius: 30 },
    text: { ...text.h4, marginVertical: 13, color: colors.fontBase },
    cancelButton: {
      height: ROW_HEIGHT,
      alignSelf: 'stretch',
      justifyContent: 'center',
      borderRadius: 0,
      backgroundColor: colors.container,
    },
  });

function ActionMenu<Item extends BottomSheetItem>({
  sourceItem,
  menuItems = [],
  onSelect,
  style,
  testID = 'bottom-sheet-modal',
}: Props<Item>) {
  const { translate } = useLocale();
  const themed = useThemedStyles(sheetStyles);
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboard();
  const [isWanted, setIsWanted] = useState(false);
  const [isShown, setIsShown] = useState(false);
  if (isWanted && !keyboard.visible) {
    setIsWanted(false);
    setIsShown(true);
  }

  // From 0, below the screen's edge, to 1: the way is as long as the rows of the moment.
  const [raised] = useState(() => new Animated.Value(0));
  const travel = ROW_HEIGHT * (menuItems.length + 1) + bottom;
  const translateY = raised.interpolate({ inputRange: [0, 1], outputRange: [travel, 0] });
  const isClosing = useRef(false);
  useEffect(() => {
    if (!isShown) return;
    isClosing.current = false;
    Animated.timing(raised, { ...SLIDE, toValue: 1 }).start();
    return () => raised.stopAnimation();
  }, [isShown, raised]);

  const open = () => {
    if (keyboard.visible) Keyboard.dismiss();
    setIsWanted(true);
  };

  const close = (item?: Item) => {
    if (isClosing.current) return;
    isClosing.current = true;
    Animated.timing(raised, { ...SLIDE, toValue: 0 }).start(({ finished }) => {
      setIsShown(false);
      if (finished && item?.id) onSelect?.(item);
    });
  };

  return (
    <>
      <Pressable
        {...injectTestId(`${testID}-menu`)}
        // In a browser, a menu has to hold its items.
        accessibilityRole={operatingSystem === 'web' ? 'button' : 'menu'}
        aria-label={translate('Universal-Menu')}
        onPress={open}
      >
        <View style={style?.sourceItem ?? styles.sourceItem}>{sourceItem}</View>
      </Pressable>
      {isShown && (
        <Modal transparent statusBarTranslucent animationType="fade" onRequestClose={() => close()}>
          <Pressable
            accessible={false}
            tabIndex={-1}
            onPress={() => close()}
            style={style?.overlay ?? styles.overlay}
          >
            <Animated.View
              {...injectTestId(`${testID}-menu-list`)}
              style={[themed.container, { paddingBottom: bottom, transform: [{ translateY }] }]}
            >
              {menuItems.map((item) => (
                <MenuListItem
                  key={item.id ?? item.text}
                  icon={item.icon}
                  text={item.text}
                  textStyle={themed.text}
                  testID={`${testID}-menu-item-${item.id}`}
                  onPress={() => close(item)}
                />
              ))}
              <TextButton
                label={translate('Universal-Cancel')}
                textColor={themed.text.color}
                style={themed.cancelButton}
                testID={`${testID}-cancel-button`}
                onPress={() => close()}
              />
            </Animated.View>
          </Pressable>
        </Modal>
      )}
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
  overlay: {
    flex: 1,
    justifyContent: 'flex-end',
    backgroundColor: applyColorManipulations('#000000', { opacity: 30 }),
  },
});
