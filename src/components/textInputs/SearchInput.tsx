import { useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { isColorLight, useStylesContext } from '@/theme';
import { Button } from '../buttons/Button';
import { ButtonMode, ButtonSize } from '../buttons/buttonStyles';
import { useBackHandler } from '../device/useBackHandler';
import { useDebounceValue } from '../forms/useDebounceValue';
import { Icon } from '../icons/Icon';
import { resolveTestId } from '../testIds';
import { BaseTextInput, type TextInputSettings } from './BaseTextInput';
import { VERTICALLY_CENTERED } from './textInputStyles';

export interface SearchInputProps {
  /** The color behind the field, which decides the field's own colors. */
  backgroundColor: string;
  /** `value` is only the initial text. */
  textInput?: TextInputSettings;
  showCloseButton?: boolean;
  onClose?: () => void;
  closeButtonAccessibilityLabel?: string;
  accessibilityLabel?: string;
  /** Called with the initial text at once, and later with the current text after each pause in typing. */
  onChangeText?: (text: string) => void;
  debounceMs?: number;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

/** A rounded search field with a button that closes the search. */
export function SearchInput({
  backgroundColor,
  textInput,
  showCloseButton = true,
  onClose,
  closeButtonAccessibilityLabel,
  accessibilityLabel,
  onChangeText,
  debounceMs = 200,
  testID = 'search-input',
  style,
}: SearchInputProps) {
  const { search, singleline } = useStylesContext().styles.textFields;
  // Only an event's own styles may contain `borderBottom`; the default ones don't.
  const inputRow = search.textInputContainer as { borderBottom?: ViewStyle };
  const [text, setText] = useState(textInput?.value ?? '');
  const settledText = useDebounceValue(text, debounceMs);
  const color = isColorLight(backgroundColor) ? 'black' : 'white';

  useEffect(() => {
    onChangeText?.(settledText);
  }, [onChangeText, settledText]);

  function close(): boolean {
    if (!onClose) return false;
    onClose();
    setText('');
    return true;
  }
  useBackHandler(() => showCloseButton && close());

  return (
    <View style={[search.container, style]}>
      {showCloseButton && (
        <Button
          mode={ButtonMode.ICON}
          size={ButtonSize.MEDIUM}
          iconName="close_medium"
          textColor={color}
          accessibilityLabel={closeButtonAccessibilityLabel}
          testID={`${testID}-closeButton`}
          onPress={close}
        />
      )}
      <View style={[search.roundContainer, { flexShrink: 1, borderColor: color }]}>
        <BaseTextInput
          backgroundColor={backgroundColor}
          showUnderline={false}
          showClearButtonWithoutFocus
          nativeTextInputStyles={singleline.text.textInput}
          getContainerStyle={() => inputRow.borderBottom}
          textInputStyles={search.textInput}
          textInputOverrideStyles={{ paddingRight: 16 }}
          accessibilityLabel={accessibilityLabel}
          testID={`${testID}-text-input`}
          textInput={{
            editable: true,
            autoFocus: true,
            // iOS would replace a searched name with another word as soon as the user scrolls the results.
            autoCorrect: false,
            role: 'searchbox',
            ...textInput,
            value: text,
            onChange: setText,
          }}
        />
        <View
          {...resolveTestId({ testID }, '-icon')}
          pointerEvents="none"
          style={[search.icon, VERTICALLY_CENTERED]}
        >
          <Icon name="search_medium" color={color} />
        </View>
      </View>
    </View>
  );
}
