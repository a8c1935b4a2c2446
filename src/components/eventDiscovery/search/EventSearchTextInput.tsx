/*
 * Lays out the search field as a row: a leading icon, the text input, and a button for clearing
 * while there is text. The text is controlled by the parent, which passes `value` and receives
 * changes through `onChangeText`. Ending a full search and emptying the field are separate
 * callbacks, each with a button of its own.
 */
import { type ComponentProps, type RefObject, useContext } from 'react';
import { Animated, StyleSheet, type TextInput, type TextInputProps } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { getTextColorOnDarkOrLight, ThemeContext } from '@/theme';
import { IconButton } from '../../buttons/IconButton';
import { Icon } from '../../icons/Icon';
import { TextInputWrapper } from '../../textInputs/TextInputWrapper';
import { NO_BROWSER_OUTLINE } from '../../textInputs/textInputStyles';
import { useEventDiscoveryStyles } from '../useEventDiscoveryStyles';

/**
 * Whatever the component doesn't destructure by name ends up in `input` and is spread onto
 * `TextInputWrapper`, so a property added here is passed on to it as well.
 */
interface Props extends Pick<TextInputProps, 'onFocus' | 'onBlur' | 'editable'> {
  /**
   * Needed here too, because clearing the text puts the focus back into the field through it.
   */
  ref: RefObject<TextInput | null>;
  value: string;
  /**
   * If true, the leading icon is a button that ends the search. Otherwise it is a plain magnifier
   * that can't be pressed.
   */
  isFullSearch: boolean;
  onChangeText: (text: string) => void;
  onSubmitEditing: () => void;
  /** Ends a full search. */
  onClearSearch: () => void;
  /** Clears the text, so that the user can type another one. */
  onClearInput: () => void;
  containerStyle?: ComponentProps<typeof Animated.View>['style'];
  onDark?: boolean;
}

const TOUCH_SLOP = 12;

export function EventSearchTextInput({
  isFullSearch,
  onClearSearch,
  onClearInput,
  containerStyle,
  onDark = false,
  ...input
}: Props) {
  const look = useEventDiscoveryStyles().searchInput;
  const { theme } = useContext(ThemeContext);
  const { translate } = useLocale();
  const color = getTextColorOnDarkOrLight(theme, onDark);
  // Shared by both buttons, which are visible together when a full search has text in the field.
  const clearing = {
    textColor: color,
    hitSlop: TOUCH_SLOP,
    accessibilityLabel: translate('EventSearch-ClearSearchResults'),
  };
  // On iOS, a `lineHeight` moves the text away from the middle of the field.
  const { lineHeight: _lineHeight, ...inputStyle } = look.input;

  // `containerStyle` comes last, so animated values from the parent win over the static style.
  return (
    <Animated.View style={[look.container, containerStyle]}>
      {isFullSearch ? (
        <IconButton
          {...clearing}
          iconName="close_medium"
          style={look.icon}
          onPress={onClearSearch}
          testID="event-search-input-clear-search"
        />
      ) : (
        <Icon name="search_medium" color={color} style={look.icon} />
      )}
      <TextInputWrapper
        {...input}
        role="searchbox"
        autoCorrect={false}
        returnKeyType="done"
        submitBehavior="blurAndSubmit"
        maxLength={300}
        placeholder={translate('EventSearch-SearchInputPlaceholderText')}
        // With a large font, the placeholder would be cut off.
        allowFontScaling={input.value !== ''}
        accessibilityHint={translate('EventSearch-SearchInputAccessibilityHint')}
        placeholderTextColor={getTextColorOnDarkOrLight(theme, onDark, 70)}
        // Android would hide the selected text behind an opaque color. iOS makes the color translucent itself.
        selectionColor={operatingSystem === 'android' ? getTextColorOnDarkOrLight(theme, onDark, 50) : color}
        cursorColor={color}
        style={[inputStyle, styles.input, NO_BROWSER_OUTLINE, { color }]}
        wrapperStyle={styles.wrapper}
        testID="event-search-input-search-input"
      />
      {input.value ? (
        <IconButton
          {...clearing}
          iconName="clear_entry_medium"
          style={[look.icon, look.clearInputIcon]}
          onPress={() => {
            // Once the parent has emptied `value`, this button is no longer rendered, so the focus
            // moves to the field, where typing can go on.
            onClearInput();
            input.ref.current?.focus();
          }}
          testID="event-search-input-clear-input"
        />
      ) : null}
    </Animated.View>
  );
}

/**
 * `minWidth: 0` lets the field become narrower than a browser's default for inputs. The wrapper's
 * `flex: 1` gives the input the space that the icons leave over.
 */
const styles = StyleSheet.create({
  input: { minWidth: 0, minHeight: 44 },
  wrapper: { flex: 1 },
});
