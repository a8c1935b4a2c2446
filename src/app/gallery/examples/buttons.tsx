/*
 * Shows the buttons, check boxes, radio buttons and social network buttons of the library in their
 * variants. The labels come from the sample texts, and presses lead to empty handlers or none. The
 * radio buttons are the exception: they keep a choice in state, so they respond to a press.
 */
import { useState } from 'react';
import { View } from 'react-native';
import {
  Button,
  CheckBox,
  ContainedButton,
  IconButton,
  OutlinedButton,
  RadioButtonGroup,
  SOCIAL_ICON_TYPES,
  SocialMediaButtonGroup,
  TextButton,
} from '@/components';
import type { Examples } from '../example';

/**
 * Without flex-start the buttons would stretch to the width of the column, and their natural
 * widths would not show.
 */
const column = { gap: 12, paddingHorizontal: 16, alignItems: 'flex-start' } as const;
/**
 * Wrapping moves the buttons that do not fit to another line on a narrow screen.
 */
const row = { flexDirection: 'row', flexWrap: 'wrap', gap: 12, paddingHorizontal: 16 } as const;
const nothing = () => undefined;

/**
 * For the social networks, a variant is spread into the items of its group and its JSON text is
 * the key. The empty object therefore gives the plain group under the key "{}".
 */
export const buttons: Examples = {
  // The same label runs through plain, with icon, loading and disabled, so a difference in size or
  // colour comes from the state and not from the text.
  Contained: ({ texts: { action } }) => (
    <View style={column}>
      <ContainedButton label={action} onPress={nothing} />
      <ContainedButton label={action} rightIconName="submit_medium" onPress={nothing} />
      <ContainedButton label={action} loading onPress={nothing} />
      <ContainedButton label={action} disabled onPress={nothing} />
    </View>
  ),
  // The session title goes to the multiline button, where a longer text can show how it wraps.
  Outlined: ({ texts: { action, session } }) => (
    <View style={column}>
      <OutlinedButton label={action} iconName="schedule_medium" onPress={nothing} />
      <OutlinedButton label={session} multiline onPress={nothing} />
      <OutlinedButton label={action} disabled onPress={nothing} />
    </View>
  ),
  Text: ({ texts: { action } }) => (
    <View style={column}>
      <TextButton size="small" label={action} onPress={nothing} />
      <TextButton size="medium" label={action} iconName="schedule_medium" onPress={nothing} />
      <TextButton size="large" label={action} onPress={nothing} />
      <TextButton size="large" label={action} leftAlign uppercase onPress={nothing} />
      <TextButton label={action} disabled onPress={nothing} />
    </View>
  ),
  'Icon and floating': ({ texts: { action } }) => (
    <View style={row}>
      <IconButton iconName="expand_small" size="small" aria-label={action} />
      <IconButton iconName="trash_medium" aria-label={action} />
      <IconButton iconName="settings_large" size="large" aria-label={action} />
      <IconButton iconName="trash_medium" disabled backgroundColor="#FFFFFF" aria-label={action} />
      <Button mode="fab" size="small" iconName="add_2" aria-label={action} />
      <Button mode="fab" size="medium" iconName="add_2" label={action} />
    </View>
  ),
  'Check boxes': ({ texts: { sentence } }) => (
    <View>
      <CheckBox label={sentence} />
      <CheckBox label={sentence} value />
      <CheckBox label={sentence} value disabled />
      <CheckBox label={sentence} disabled />
    </View>
  ),
  'Radio buttons': function RadioButtons({ texts: { options } }) {
    // One state serves the three groups. A choice in the row also moves the mark in the column,
    // and in the disabled group, which follows although it is not meant to be pressed. The first
    // option is chosen at the start.
    const [value, setValue] = useState(options[0]);
    // The label doubles as the value, so two equal options could not be told apart.
    const choices = options.map((label) => ({ label, value: label }));
    return (
      <View style={{ gap: 12, paddingHorizontal: 16 }}>
        <RadioButtonGroup options={choices} selectedValue={value} onSelect={setValue} />
        <RadioButtonGroup options={choices} selectedValue={value} onSelect={setValue} column />
        <RadioButtonGroup options={choices} selectedValue={value} onSelect={setValue} column disabled />
      </View>
    );
  },
  'Social networks': () => (
    <View>
      {[{}, { attached: true }, { disabled: true }].map((variant) => (
        <SocialMediaButtonGroup
          key={JSON.stringify(variant)}
          items={SOCIAL_ICON_TYPES.map((type) => ({ type, accessibilityLabel: type, ...variant }))}
        />
      ))}
    </View>
  ),
};
