/*
 * Lays out a text field and leaves its text to the caller. The value comes in through `textInput`,
 * typing and clearing go out through its `onChange`, and the caller has to pass the new value
 * back. The only state read here is the focus, which selects the border's color and helps to
 * decide whether the clear button shows. All colors derive from the background color, the opacity
 * and whether the field is editable.
 */
import { type RefObject, useRef } from 'react';
import {
  type StyleProp,
  Text,
  type TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useStylesContext } from '@/theme';
import { resolveTestId } from '../testIds';
import { ClearButton } from './ClearButton';
import { TextInputWrapper } from './TextInputWrapper';
import { defaultOpacity, NO_BROWSER_OUTLINE, type TextInputOpacity, useFieldColors } from './textInputStyles';
import { useFieldFocus } from './useFieldFocus';

/**
 * Here `onChange` receives the text itself instead of React Native's event, so `onChangeText` is
 * left out.
 */
export interface TextInputSettings extends Omit<TextInputProps, 'onChange' | 'onChangeText'> {
  name?: string;
  onChange?: (text: string) => void;
  /** Alias of `returnKeyType`. */
  returnTypeKey?: TextInputProps['returnKeyType'];
}

export interface BaseTextInputProps {
  ref?: RefObject<TextInput | null>;
  /** The color behind the field. The field derives its own colors from it. */
  backgroundColor: string;
  /**
   * Applied over the theme's text style and under `textInputOverrideStyles`. The text color comes
   * after all of them and can't be changed by either.
   */
  nativeTextInputStyles: StyleProp<TextStyle>;
  /** Returns the style of the input's row for the color of its bottom border. */
  getContainerStyle: (color: string) => StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  testID?: string;
  /**
   * Falls back to `label`.
   */
  accessibilityLabel?: string;
  showClearButton?: boolean;
  showClearButtonWithoutFocus?: boolean;
  /**
   * When false, a border width of 0 is applied last in the row, so it also wins over
   * `getContainerStyle` and `textInputStyles`.
   */
  showUnderline?: boolean;
  helperMessage?: string;
  errorMessage?: string;
  showErrorMessage?: boolean;
  errorMessageStyle?: StyleProp<TextStyle>;
  opacity?: TextInputOpacity;
  /** Style of the row that contains the input. */
  textInputStyles?: StyleProp<ViewStyle>;
  /** Style of the input itself. */
  textInputOverrideStyles?: StyleProp<TextStyle>;
  textInput?: TextInputSettings;
}

const NO_SETTINGS: TextInputSettings = {};

/** A text field with a label, a clear button, a helper text and an error message. */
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
  const { base } = useStylesContext().styles.textFields;
  const ownRef = useRef<TextInput>(null);
  // The clear button needs a ref to return the focus, even if the caller passes none.
  const input = ref ?? ownRef;

  // `onChange` must not stay in the settings. They are spread onto the native input, which would
  // call it with an event instead of a text.
  const { returnTypeKey, onChange, ...settings } = textInput;
  // The handlers are spread after the settings further down, so they replace handlers of the same
  // name there.
  const { isFocused, focusHandlers } = useFieldFocus(settings, settings.autoFocus);

  // Only an explicit false makes the field read-only. Undefined leaves it editable.
  const isReadOnly = settings.editable === false;

  const colorAt = useFieldColors(backgroundColor, opacity, settings.editable);

  // Depends on the caller's value, so a field without `value` gets no clear button, whatever the
  // user types. The styles that go with the button follow this flag alone, so the text doesn't
  // shift when the button appears with the focus.
  const canClear = showClearButton && !!settings.value;
  // Shared by the helper text and the error message, so `errorMessageStyle` reaches both.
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
            {...focusHandlers}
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
          <ClearButton
            color={colorAt()}
            testID={`${testID}-clear`}
            onPress={() => {
              // Without `onChange`, nobody could empty the value, so the press does nothing.
              if (!onChange) return;
              onChange('');
              // With `showClearButtonWithoutFocus`, the button can be pressed while the field
              // isn't focused. The user can then go on typing at once.
              input.current?.focus();
            }}
          />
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
