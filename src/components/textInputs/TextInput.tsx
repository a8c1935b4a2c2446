import { type RefObject, useEffect, useRef, useState } from 'react';
import {
  type TextInput as PlatformInput,
  type TextInputProps as PlatformInputProps,
  type StyleProp,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { announce } from '@/platform/device/accessibility';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { useStylesContext } from '@/theme';
import { resolveTestId } from '../testIds';
import { ClearButton } from './ClearButton';
import { TextInputWrapper } from './TextInputWrapper';
import {
  defaultOpacity as baseOpacity,
  NO_BROWSER_OUTLINE,
  type TextInputOpacity,
  useFieldColors,
} from './textInputStyles';
import { useFieldFocus } from './useFieldFocus';

export const defaultOpacity: TextInputOpacity = { ...baseOpacity, placeholderText: 20 };

/** Numbers of remaining characters that are announced to screen readers. */
const SPOKEN_COUNTS = [10, 0];

export interface TextInputProps {
  ref?: RefObject<PlatformInput | null>;
  mode?: 'outlined' | 'underlined';
  /** The color behind the field. The field derives its own colors from it. */
  backgroundColor: string;
  opacity?: TextInputOpacity;
  /** Props of React Native's `TextInput`. `label` shows before the typed text. */
  textInput?: Omit<PlatformInputProps, 'onChangeText' | 'multiline'> & { label?: string };
  textInputStyleKey?: 'text' | 'number';
  /** Style of the row with the border. */
  textInputStyles?: StyleProp<ViewStyle>;
  /** Style of the typed text. */
  textInputOverrideStyles?: StyleProp<TextStyle>;
  error?: boolean;
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  /** The text below the field. With a `characterLimit`, the number of remaining characters shows instead. */
  errorMessage?: string;
  errorMessageStyle?: StyleProp<TextStyle>;
  characterLimit?: number;
  onChangeText?: (text: string) => void;
  multiline?: boolean;
  hideBorder?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  showClearButton?: boolean;
  /** Whether to announce to screen readers when few characters remain, and when none do. */
  readTextInputHelperMessage?: boolean;
}

/** Counts the characters of the typed text. With a limit, the count also follows the caller's value. */
function useCharacterCount(valueLength: number, limit?: number) {
  const [count, setCount] = useState(valueLength);
  useEffect(() => {
    if (limit) setCount(valueLength);
  }, [valueLength, limit]);
  return [count, setCount] as const;
}

/**
 * A text field of one or several lines. Above it is a label, and below it a help text, an error or the number of
 * remaining characters.
 */
export function TextInput({
  ref,
  mode = 'underlined',
  backgroundColor,
  opacity = defaultOpacity,
  textInput: { label: prefix, ...settings } = {},
  textInputStyleKey = 'text',
  textInputStyles,
  textInputOverrideStyles,
  error = false,
  label,
  labelStyle,
  errorMessage,
  errorMessageStyle,
  characterLimit,
  onChangeText,
  multiline = false,
  hideBorder = false,
  style,
  testID = 'text-input',
  showClearButton = true,
  readTextInputHelperMessage = false,
}: TextInputProps) {
  const { translate } = useLocale();
  const { base, singleline, multiline: boxes } = useStylesContext().styles.textFields;
  const colorAt = useFieldColors(backgroundColor, opacity, settings.editable);
  const ownRef = useRef<PlatformInput>(null);
  const input = ref ?? ownRef;
  const { isFocused, focusHandlers } = useFieldFocus(settings, settings.autoFocus);
  const [count, setCount] = useCharacterCount(settings.value?.length ?? 0, characterLimit);

  const remaining = characterLimit ? characterLimit - count : undefined;
  const isError = error || (remaining !== undefined && remaining < 0);
  const message =
    remaining === undefined
      ? errorMessage
      : translate('TextInput-CharacterCountRemaining', { characterCount: remaining });
  const isSpoken = readTextInputHelperMessage && remaining !== undefined && SPOKEN_COUNTS.includes(remaining);

  useEffect(() => {
    // iOS has no live regions, so the app announces the message itself.
    if (isSpoken && message && operatingSystem === 'ios') announce(message);
  }, [isSpoken, message]);

  const change = (text: string) => {
    setCount(text.length);
    onChangeText?.(text);
  };

  const canClear = !multiline && showClearButton && count > 0;
  const borderColor = colorAt(isFocused ? 'borderFocused' : 'borderUnfocused', isError);
  const border = [
    mode === 'outlined' ? { borderColor } : { borderBottomColor: borderColor },
    multiline && boxes[mode].container,
  ];

  return (
    <View style={[{ backgroundColor, width: '100%' }, style]}>
      {label ? (
        <Text maxFontSizeMultiplier={1.5} style={[{ color: colorAt('label') }, base.label, labelStyle]}>
          {label}
        </Text>
      ) : null}
      <View style={[base.container, hideBorder ? { borderBottomWidth: 0 } : border, textInputStyles]}>
        <View
          style={[
            { flexDirection: 'row', flexShrink: 1 },
            base.textInputWrapper,
            canClear && base.textClearWrapper,
          ]}
        >
          {prefix ? (
            <Text
              aria-hidden
              style={[base.textInput, { flexGrow: 0, alignSelf: 'center', color: colorAt() }]}
            >
              {prefix}
            </Text>
          ) : null}
          <View style={{ flex: 1 }}>
            <TextInputWrapper
              accessibilityLabel={label}
              maxFontSizeMultiplier={2}
              placeholderTextColor={colorAt('placeholderText')}
              selectionColor={colorAt('selection')}
              textAlignVertical={multiline ? 'top' : undefined}
              style={[
                base.textInput,
                multiline ? boxes[mode].textInput : singleline[textInputStyleKey].textInput,
                canClear && base.textInputWithClear,
                textInputOverrideStyles,
                { color: colorAt() },
                NO_BROWSER_OUTLINE,
              ]}
              {...settings}
              ref={input}
              testID={testID}
              multiline={multiline}
              maxLength={characterLimit ?? settings.maxLength}
              onChangeText={change}
              {...focusHandlers}
            />
          </View>
        </View>
        {canClear && isFocused && (
          <ClearButton
            color={colorAt()}
            testID={`${testID}-clear`}
            onPress={() => {
              input.current?.clear();
              change('');
            }}
          />
        )}
      </View>
      {message ? (
        <Text
          {...resolveTestId({ testID }, '-help-message')}
          aria-live={isSpoken ? 'assertive' : 'off'}
          maxFontSizeMultiplier={1.5}
          style={[
            base.errorMessage,
            multiline && mode === 'outlined' && { marginTop: 4 },
            { color: colorAt('helperMessage', isError) },
            errorMessageStyle,
          ]}
        >
          {message}
        </Text>
      ) : null}
    </View>
  );
}
