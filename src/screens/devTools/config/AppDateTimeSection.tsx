/*
 * Lets the user set the date and time that the app works with, or go back to the automatic one.
 * The date belongs to the parent: it comes in as `date`, and changes go out through `onSetDate`.
 * Under test automation a text field takes the place of the pickers. Otherwise Android asks for
 * day and time in two dialogs, and other systems show an inline picker.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { InlineDateTimePicker, openDateTimeDialog } from '@/platform/views/dateTimePicker';
import { getContext } from '@/services/logging/logging';
import { BooleanValueEditor, ToolButton, ToolField } from '../common/controls';
import { useStyles } from '../common/useStyles';

const TITLE = 'App Date & Time';

interface Props {
  /**
   * `undefined` stands for the automatic date.
   */
  date: Date | undefined;
  onSetDate: (date: Date | undefined) => void;
}

export function AppDateTimeSection(props: Props) {
  const { styles } = useStyles();
  return (
    <View style={[styles.optionContainer, layout.section]}>
      <Text style={styles.header}>{TITLE}</Text>
      {getContext().testAutomationEnabled ? <TypedDate {...props} /> : <PickedDate {...props} />}
    </View>
  );
}

function TypedDate({ onSetDate }: Props) {
  const [text, setText] = useState('');
  // Empty or unfinished text gives an invalid date whose time is `NaN`. That disables the button,
  // so `onSetDate` never gets an invalid date from here.
  const typed = new Date(text);
  return (
    <>
      <ToolField label={TITLE} testID="sys-config-app-date-text-input" value={text} onChangeText={setText} />
      <ToolButton
        label="Set App Date"
        testID="sys-config-set-app-date-button"
        disabled={Number.isNaN(typed.getTime())}
        onPress={() => onSetDate(typed)}
      />
    </>
  );
}

function PickedDate({ date, onSetDate }: Props) {
  const { styles, theme } = useStyles();
  // The time at which the dialog opens: the moment of mounting at first, then the time picked
  // last.
  const [lastTime, setLastTime] = useState(() => new Date());
  const shown = date ?? new Date();

  const askForTime = (day: Date) =>
    openDateTimeDialog('time', {
      value: lastTime,
      onPick: (time) => {
        setLastTime(time);
        // Joins the chosen day with the chosen time: 5 March and 14:30:00 give 5 March, 14:30:00.
        // `setHours` changes its object and returns a number, hence the inner copy, which leaves
        // `day` alone, and the outer `new Date`.
        onSetDate(new Date(new Date(day).setHours(time.getHours(), time.getMinutes(), time.getSeconds())));
      },
    });

  const askForDay = () =>
    openDateTimeDialog('date', {
      value: shown,
      display: 'spinner',
      // The day is reported at once, so it stays even if the time dialog is dismissed. It is also
      // passed on directly, because `shown` in this closure is still the old date.
      onPick: (day) => {
        onSetDate(day);
        askForTime(day);
      },
      // Dismissing the day goes on to the time as well, which lets the user change only the time.
      onDismiss: () => askForTime(shown),
    });

  return (
    <>
      <BooleanValueEditor
        name="Set Automatically"
        value={!date}
        onValueChange={(isAutomatic) => onSetDate(isAutomatic ? undefined : new Date())}
      />
      {operatingSystem === 'android' ? (
        <ToolButton label="Set Date" disabled={!date} onPress={askForDay} />
      ) : (
        date && (
          <InlineDateTimePicker
            label={TITLE}
            locale="en-US"
            color={theme.colors.primary}
            value={date}
            minuteInterval={1}
            onPick={onSetDate}
          />
        )
      )}
      <Text style={[styles.plain, layout.date]}>{shown.toString()}</Text>
    </>
  );
}

const layout = StyleSheet.create({ section: { gap: 10 }, date: { textAlign: 'right' } });
