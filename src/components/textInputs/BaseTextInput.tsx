import { type RefObject, useContext, useRef, useState } from 'react';
import {
  Pressable,
  type StyleProp,
  Text,
  type TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useLocale } from '@/localization/localeContext';
import { getTextColor, ThemeContext, useStylesContext } from '@/theme';
import { Icon } from '../icons/Icon';
import { resolveTestId } from '../testIds';
import { TextInputWrapper } from './TextInputWrapper';

/** Percentages at which the parts of a field take the contrast color of its background. */
export interface TextInputOpacity {
  borderFocused?: number;
  borderUnfocused?: number;
  selection?: number;
  placeholderText?: number;
  label?: number;
  helperMessage?: number;
  /** Takes the place of all the others while the field can't be edited. */
  disabled?: number;
}

export const defaultOpacity: TextInputOpacity = {
  borderFocused: 100,
  borderUnfocused: 50,
  selection: 50,
  placeholderText: 65,
  label: 70,
  helperMessage: 70,
  disabled: 50,
};

export interface TextInputSettings extends Omit<TextInputProps, 'onChange' | 'onChangeText'> {
  name?: string;
  onChange?: (text: string) => void;
  /** Another name for `returnKeyType`. */
  returnTypeKey?: TextInputProps['returnKeyType'];
}

export interface BaseTextInputProps {
  ref?: RefObject<TextInput | null>;
  /** The color behind the field, from which it takes all its own. */
  backgroundColor: string;
  nativeTextInputStyles: StyleProp<TextStyle>;
  /** Turns the color of the bottom line into the style of the row that carries it. */
  getContainerStyle: (color: string) => StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  testID?: string;
  accessibilityLabel?: string;
  showClearButton?: boolean;
  showClearButtonWithoutFocus?: boolean;
  showUnderline?: boolean;
  helperMessage?: string;
  errorMessage?: string;
  showErrorMessage?: boolean;
  errorMessageStyle?: StyleProp<TextStyle>;
  opacity?: TextInputOpacity;
  /** Of the row that holds the input. */
  textInputStyles?: StyleProp<ViewStyle>;
  /** Of the input itself. */
  textInputOverrideStyles?: StyleProp<TextStyle>;
  textInput?: TextInputSettings;
}

const CLEAR_TOUCH_MARGIN = 13;

/** In the browser a press would first take the focus from the field, and with it the button away. */
const KEEP_FOCUS = { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() };

/** The bottom line shows the focus. */
const NO_BROWSER_OUTLINE = { outlineStyle: 'solid', outlineWidth: 0 } as const;

const NO_SETTINGS: TextInputSettings = {};

/** One text field with a label, a clear button, and a helper and an error line. */
export function BaseTextInput({
  ref,
  backgroundColor,
  nativeTextInputStyles,
  getContainerStyle,
  style,
  label,
  labelStyle,
  testID = 'text-input',
  accessibilityLabel,
  showClearButton = true,
  showClearButtonWithoutFocus = false,
  showUnderline = true,
  helperMessage,
  errorMessage,
  showErrorMessage = true,
  errorMessageStyle,
  opacity = defaultOpacity,
  textInputStyles,
  textInputOverrideStyles,
  textInput = NO_SETTINGS,
}: BaseTextInputProps) {
  const { theme } = useContext(ThemeContext);
  const { translate } = useLocale();
  const { base } = useStylesContext().styles.textFields;
  const ownRef = useRef<TextInput>(null);
  const input = ref ?? ownRef;

  const { returnTypeKey, onChange, onFocus, onBlur, ...settings } = textInput;
  const [isFocused, setIsFocused] = useState(settings.autoFocus ?? false);

  const isReadOnly = settings.editable === false;

  const colorAt = (part?: keyof TextInputOpacity): string => {
    const percent = settings.editable ? part && opacity[part] : opacity.disabled;
    return getTextColor(theme, backgroundColor, percent);
  };

  const canClear = showClearButton && !!settings.value;
  const messageStyle = [base.errorMessage, errorMessageStyle, { color: colorAt('helperMessage') }];

  return (
    <View style={[{ backgroundColor, width: '100%' }, style]}>
      {label && (
        <Text
          aria-disabled={isReadOnly}
          maxFontSizeMultiplier={1.5}
          style={[{ color: colorAt('label') }, base.label, labelStyle]}
        >
          {label}
        </Text>
      )}
      <View
        style={[
          base.container,
          getContainerStyle(colorAt(isFocused ? 'borderFocused' : 'borderUnfocused')),
          textInputStyles,
          !showUnderline && { borderBottomWidth: 0 },
        ]}
      >
        <View style={[{ flexShrink: 1 }, base.textInputWrapper, canClear && base.textClearWrapper]}>
          <TextInputWrapper
            accessibilityRole="text"
            aria-disabled={isReadOnly}
            maxFontSizeMultiplier={2}
            returnKeyType={returnTypeKey}
            {...settings}
            ref={input}
            testID={testID}
            accessibilityLabel={accessibilityLabel ?? label}
            placeholderTextColor={colorAt('placeholderText')}
            selectionColor={colorAt('selection')}
            onChangeText={onChange}
            onFocus={(event) => {
              setIsFocused(true);
              onFocus?.(event);
            }}
            onBlur={(event) => {
              setIsFocused(false);
              onBlur?.(event);
            }}
            style={[
              base.textInput,
              nativeTextInputStyles,
              canClear && base.textInputWithClear,
              textInputOverrideStyles,
              { color: colorAt() },
              NO_BROWSER_OUTLINE,
            ]}
          />
        </View>
        {canClear && (isFocused || showClearButtonWithoutFocus) && (
          <Pressable
            {...KEEP_FOCUS}
            {...resolveTestId({ testID }, '-clear')}
            role="button"
            aria-label={translate('TextInput-Clear-Button-Accessibility')}
            hitSlop={CLEAR_TOUCH_MARGIN}
            onPress={() => {
              if (!onChange) return;
              onChange('');
              input.current?.focus();
            }}
            style={base.clearButton}
          >
            <Icon name="clear_entry_medium" color={colorAt()} />
          </Pressable>
        )}
      </View>
      {helperMessage && (
        <Text
          {...resolveTestId({ testID }, '-helper-message')}
          maxFontSizeMultiplier={1.5}
          style={messageStyle}
        >
          {helperMessage}
        </Text>
      )}
      {errorMessage && showErrorMessage && (
        <Text
          {...resolveTestId({ testID }, '-help-message')}
          maxFontSizeMultiplier={1.5}
          style={messageStyle}
        >
          {errorMessage}
        </Text>
      )}
    </View>
  );
}
