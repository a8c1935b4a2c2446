import { useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { isColorLight, useStylesContext } from '@/theme';
import { Button } from '../buttons/Button';
import { ButtonMode, ButtonSize } from '../buttons/buttonStyles';
import { useDebounceValue } from '../forms/useDebounceValue';
import { Icon } from '../icons/Icon';
import { resolveTestId } from '../testIds';
import { BaseTextInput, type TextInputSettings } from './BaseTextInput';
import { VERTICALLY_CENTERED } from './textInputStyles';

export interface SearchInputProps {
  /** The color behind the field, which decides its own. */
  backgroundColor: string;
  /** Its `value` is only the text to start with. */
  textInput?: TextInputSettings;
  showCloseButton?: boolean;
  onClose?: () => void;
  closeButtonAccessibilityLabel?: string;
  accessibilityLabel?: string;
  /** Receives the text once typing pauses, and the first text at once. */
  onChangeText?: (text: string) => void;
  debounceMs?: number;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

/** A rounded search field with a button that ends the search. */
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
  // Only stored styles have this entry.
  const inputRow = search.textInputContainer as { borderBottom?: ViewStyle };
  const [text, setText] = useState(textInput?.value ?? '');
  const settledText = useDebounceValue(text, debounceMs);
  const color = isColorLight(backgroundColor) ? 'black' : 'white';

  useEffect(() => {
    onChangeText?.(settledText);
  }, [onChangeText, settledText]);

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
          onPress={() => {
            if (!onClose) return;
            onClose();
            setText('');
          }}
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
            // iPhones would write another word than the searched name as soon as the found list is dragged.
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
