/*
 * Shows a centered, wrapping row of social media buttons. A press is reported with the item's type
 * and its position, since the type alone can't tell two items of the same type apart. A caller can
 * draw the items itself and then receives the same fields, plus the index and a press handler.
 */
import { Fragment, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { injectTestId } from '../testIds';
import { SocialMediaButton, type SocialMediaButtonProps } from './SocialMediaButton';

export type SocialItem = Pick<
  SocialMediaButtonProps,
  'type' | 'accessibilityLabel' | 'attached' | 'disabled'
>;

interface CustomButtonProps extends SocialItem {
  index: number;
  /**
   * Takes no arguments, because it is already bound to the type and index of its item.
   */
  onPressButton: () => void;
}

interface Props {
  items?: readonly SocialItem[];
  onPress?: (type: SocialItem['type'], index: number) => void;
  styleOverrides?: StyleProp<ViewStyle>;
  /** Renders each item in place of the standard button. */
  customSocialMediaButton?: (props: CustomButtonProps) => ReactNode;
  testID?: string;
}

export function SocialMediaButtonGroup({
  items = [],
  onPress,
  styleOverrides,
  customSocialMediaButton,
  testID = 'social-media-button-group',
}: Props) {
  // Leaves out the container too, so its margins take no space and its test ID can't be found.
  if (items.length === 0) return null;
  return (
    <View style={[styles.container, styleOverrides]} {...injectTestId(testID)}>
      {/* An attendee may have several websites, so the type is no unique key. */}
      {[...items.entries()].map(([index, { type, accessibilityLabel, attached, disabled }]) => {
        // Copied field by field, so that other properties an item has at run time aren't spread
        // onto the button.
        const item = { type, accessibilityLabel, attached, disabled };
        const press = () => onPress?.(type, index);
        // The fragment carries the key, so the custom renderer needn't set one. Its result doesn't
        // get the 4-point margin of the standard buttons.
        if (customSocialMediaButton) {
          return (
            <Fragment key={index}>
              {customSocialMediaButton({ ...item, index, onPressButton: press })}
            </Fragment>
          );
        }
        // Two items of the same type share a test ID, such as
        // `social-media-button-group-link-button`.
        return (
          <View key={index} style={styles.button}>
            <SocialMediaButton {...item} testID={`${testID}-${type}-button`} onPress={press} />
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', marginHorizontal: 12 },
  button: { margin: 4 },
});
