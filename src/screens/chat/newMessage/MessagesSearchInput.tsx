import { type Ref, useContext, useState } from 'react';
import { Text, TextInput, View } from 'react-native';
import { injectTestId } from '@/components/testIds';
import { useLocale } from '@/localization/LocaleContext';
import { getTextColorOnDarkOrLight, ThemeContext, useStylesContext } from '@/theme';

interface Props {
  ref?: Ref<TextInput>;
  value: string;
  onChangeText: (text: string) => void;
  testID: string;
}

/** Opacities of the text and the border, in percent. */
const defaultOpacity = {
  borderFocused: 20,
  borderUnfocused: 10,
  textFocused: 100,
  textUnfocused: 70,
  placeholder: 60,
};

/** The input for the recipient of a new message. */
export function MessagesSearchInput({ testID, ...field }: Props) {
  const { translate } = useLocale();
  const { theme } = useContext(ThemeContext);
  const styles = useStylesContext().styles.messaging.searchInput;
  const [isFocused, setIsFocused] = useState(false);
  const shade = (part: keyof typeof defaultOpacity) =>
    getTextColorOnDarkOrLight(theme, false, defaultOpacity[part]);
  const label = translate('Messages-SearchInput-Label');
  return (
    <View
      style={[
        styles.container,
        { borderBottomColor: shade(isFocused ? 'borderFocused' : 'borderUnfocused') },
      ]}
    >
      <Text maxFontSizeMultiplier={2} style={[styles.label, { flexShrink: 0 }]}>
        {label}
      </Text>
      <TextInput
        {...field}
        {...injectTestId(`${testID}-search-input`)}
        aria-label={label}
        placeholder={translate('Messages-SearchPlaceholder')}
        placeholderTextColor={shade('placeholder')}
        autoCorrect={false}
        autoCapitalize="words"
        selectTextOnFocus
        maxFontSizeMultiplier={2}
        numberOfLines={1}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={[
          styles.textInput,
          { alignSelf: 'stretch', color: shade(isFocused ? 'textFocused' : 'textUnfocused') },
        ]}
      />
    </View>
  );
}
