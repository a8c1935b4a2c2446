/*
 * Shows BaseTextInput in several states and SearchInput on two backgrounds. Field supplies the
 * props that the base input needs and holds its text, so that the examples pass only what differs
 * between them. The search example passes no value and leaves the text to SearchInput.
 */
import { useContext, useState } from 'react';
import { View } from 'react-native';
import { SearchInput, ThemeContext, useStylesContext } from '@/components';
import { BaseTextInput, type BaseTextInputProps } from '@/components/textInputs/BaseTextInput';
import type { Examples } from '../example';

function Field(props: Partial<BaseTextInputProps> & { text?: string }) {
  const { colors } = useContext(ThemeContext).theme;
  const { singleline } = useStylesContext().styles.textFields;
  const [value, setValue] = useState(props.text ?? '');
  // The order of the spreads matters. Props of the caller replace the defaults above them, but
  // textInput is merged after them, with value and onChange last, so that the text stays bound to
  // the state. For example, { editable: false } overrides the default of true, and the field still
  // shows its value.
  return (
    <BaseTextInput
      backgroundColor={colors.base}
      nativeTextInputStyles={singleline.text.textInput}
      getContainerStyle={(borderBottomColor) => ({ borderBottomColor })}
      {...props}
      textInput={{ editable: true, ...props.textInput, value, onChange: setValue }}
    />
  );
}

export const textInputs: Examples = {
  Fields: ({ texts: { person, sentence } }) => (
    <View style={{ paddingHorizontal: 16, gap: 24 }}>
      <Field label={person.title} textInput={{ placeholder: person.company }} />
      <Field label={person.title} text={person.company} showClearButtonWithoutFocus />
      <Field label={person.title} text={person.company} helperMessage={sentence} errorMessage={sentence} />
      <Field label={person.title} text={person.company} textInput={{ editable: false }} />
    </View>
  ),
  Search: function Search({ texts: { place } }) {
    const { colors } = useContext(ThemeContext).theme;
    // The color is also the key, so the two must differ.
    return (
      <View>
        {[colors.platform.surface1, colors.primary].map((backgroundColor) => (
          <View key={backgroundColor} style={{ padding: 16, backgroundColor }}>
            <SearchInput
              backgroundColor={backgroundColor}
              textInput={{ placeholder: place, autoFocus: false }}
              closeButtonAccessibilityLabel={place}
            />
          </View>
        ))}
      </View>
    );
  },
};
