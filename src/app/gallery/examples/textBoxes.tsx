/*
 * Shows text fields in two gallery examples. Fields stacks underlined, number and box inputs that
 * share a background color and a label, and keeps the text of one box in state. Task places a
 * multiline input inside a modal, where both buttons call the onDismiss that the surrounding demo
 * hands to its child function.
 */
import { useContext, useState } from 'react';
import { View } from 'react-native';
import {
  NewUnderlinedNumberInput,
  TextBox,
  TextInput,
  ThemeContext,
  UnderlinedNumberInput,
  UnderlinedTextInput,
} from '@/components';
import { TaskModal } from '@/components/modals/TaskModal';
import type { Examples } from '../example';
import { OverlayDemo } from '../OverlayDemo';

export const textBoxes: Examples = {
  Fields: function Fields({ texts: { person, place, sentence, paragraph } }) {
    const field = { backgroundColor: useContext(ThemeContext).theme.colors.base, label: person.title };
    // The paragraph only seeds the state: a later change of the prop doesn't replace what has been
    // typed. The normal English sample has 82 characters and stays below the box's limit of 120,
    // while the long one starts far above it with 6 × 82 + 5 = 497.
    const [value, setValue] = useState(paragraph);
    const code = { editable: true, placeholder: '000000', accessibilityLabel: place };
    return (
      <View style={{ paddingHorizontal: 16, gap: 24 }}>
        <UnderlinedTextInput
          {...field}
          error
          errorMessage={sentence}
          textInput={{ editable: true, label: '@' }}
        />
        <UnderlinedNumberInput {...field} textInput={code} />
        <NewUnderlinedNumberInput {...field} textInput={code} />
        <TextBox
          {...field}
          mode="outlined"
          characterLimit={120}
          textInput={{ value }}
          onChangeText={setValue}
        />
        <TextBox {...field} helperText={sentence} textInput={{ placeholder: place }} />
      </View>
    );
  },
  Task: function Task({ texts }) {
    const { surface1 } = useContext(ThemeContext).theme.colors.platform;
    return (
      <OverlayDemo texts={texts} height={400}>
        {({ onDismiss }) => (
          <View style={{ position: 'absolute', inset: 0 }}>
            <TaskModal
              options={[
                { label: texts.cancel, onPress: onDismiss },
                { label: texts.action, mode: 'contained', onPress: onDismiss },
              ]}
            >
              <TextInput
                multiline
                mode="outlined"
                label={texts.session}
                characterLimit={200}
                backgroundColor={surface1}
                textInput={{ editable: true }}
                style={{ flex: 1, padding: 16 }}
              />
            </TaskModal>
          </View>
        )}
      </OverlayDemo>
    );
  },
};
