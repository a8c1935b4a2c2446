import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, Keyboard, Modal, Pressable, StyleSheet, Text, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLocale } from '@/localization/LocaleContext';
import { type AppTheme, applyColorManipulations } from '@/theme';
import { TextButton } from '../buttons/TextButton';
import { useKeyboard } from '../device/useKeyboard';
import type { IconName } from '../icons/Icon';
import { useCloseOnScreenBlur } from '../overlays/useCloseOnScreenBlur';
import { injectTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';
import { MenuListItem } from './MenuListItem';

export interface BottomSheetItem {
  id?: string;
  text: string;
  icon?: IconName;
}

export interface ActionSheetHandle {
  show: () => void;
}

export interface ActionSheetProps<Item> {
  ref: Ref<ActionSheetHandle>;
  title?: string;
  menuItems?: readonly Item[];
  /** Called after the sheet has closed, so that the callback can open a dialog. */
  onSelect?: (item: Item) => void;
  /** Replaces the default style of the overlay behind the sheet. */
  overlayStyle?: ViewStyle;
  testID: string;
}

const ROW_HEIGHT = 80;
const SLIDE = { duration: 300, useNativeDriver: false };

const sheetStyles = ({ colors, text }: AppTheme) =>
  StyleSheet.create({
    container: { backgroundColor: colors.base, shadowOpacity: 0.2, shadowRadius: 30 },
    title: { ...text.body2, marginHorizontal: 24, marginTop: 24, color: colors.fontSoft },
    text: { ...text.h4, marginVertical: 13, color: colors.fontBase },
    cancelButton: {
      height: ROW_HEIGHT,
      alignSelf: 'stretch',
      justifyContent: 'center',
      borderRadius: 0,
      backgroundColor: colors.container,
    },
  });

/** A sheet of actions that slides up from the bottom of the screen. If the keyboard is open, it closes first. */
export function ActionSheet<Item extends BottomSheetItem>({
  ref,
  title,
  menuItems = [],
  onSelect,
  overlayStyle = styles.overlay,
  testID,
}: ActionSheetProps<Item>) {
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

  useCloseOnScreenBlur(() => {
    setIsWanted(false);
    setIsShown(false);
  });

  // Progress of the slide, from 0 (below the screen) to 1 (open). The distance depends on the current number of rows.
  const [raised] = useState(() => new Animated.Value(0));
  const travel = ROW_HEIGHT * (menuItems.length + (title ? 2 : 1)) + bottom;
  const translateY = raised.interpolate({ inputRange: [0, 1], outputRange: [travel, 0] });
  const isClosing = useRef(false);
  useEffect(() => {
    if (!isShown) return;
    isClosing.current = false;
    Animated.timing(raised, { ...SLIDE, toValue: 1 }).start();
    return () => raised.stopAnimation();
  }, [isShown, raised]);

  useImperativeHandle(ref, () => ({
    show: () => {
      if (keyboard.visible) Keyboard.dismiss();
      setIsWanted(true);
    },
  }));

  const close = (item?: Item) => {
    if (isClosing.current) return;
    isClosing.current = true;
    Animated.timing(raised, { ...SLIDE, toValue: 0 }).start(({ finished }) => {
      setIsShown(false);
      if (finished && item?.id) onSelect?.(item);
    });
  };

  if (!isShown) return null;
  return (
    <Modal
      aria-label={title ?? translate('Universal-Menu')}
      transparent
      statusBarTranslucent
      animationType="fade"
      onRequestClose={() => close()}
    >
      <Pressable accessible={false} tabIndex={-1} onPress={() => close()} style={overlayStyle}>
        <Animated.View
          {...injectTestId(`${testID}-menu-list`)}
          style={[themed.container, { paddingBottom: bottom, transform: [{ translateY }] }]}
        >
          {title ? (
            <Text role="heading" style={themed.title}>
              {title}
            </Text>
          ) : null}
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
  );
}

const styles = StyleSheet.create({
  overlay: {
    flex: 1,
    justifyContent: 'flex-end',
    backgroundColor: applyColorManipulations('#000000', { opacity: 30 }),
  },
});
