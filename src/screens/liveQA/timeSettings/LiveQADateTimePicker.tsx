import { useContext } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { TextButton } from '@/components/buttons/TextButton';
import { Collapsible } from '@/components/collapsible/Collapsible';
import { scaleWithFontSize } from '@/components/device/scaleWithFontSize';
import { injectTestId } from '@/components/testIds';
import { useLocale } from '@/localization/LocaleContext';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { InlineDateTimePicker, openDateTimeDialog } from '@/platform/views/dateTimePicker';
import { isColorLight, ThemeContext, useStylesContext } from '@/theme';
import { applyPickedDate, toPickerDate } from './timeWindow';

interface Props {
  title: string;
  dateTime: string;
  minimumDate?: string;
  /** The time zone in which the date and time are shown and picked. */
  timezone: string;
  onDateChange: (dateTime: string) => void;
  isDateInvalid?: boolean;
  isTimeInvalid?: boolean;
  /** Whether the inline picker is open. Unused on Android, like `onPress`, since the pickers are dialogs there. */
  isDatePickerVisible: boolean;
  onPress: () => void;
  testID: string;
}

function useField({ dateTime, minimumDate, timezone, onDateChange, isDateInvalid, isTimeInvalid }: Props) {
  const { formatDate, formatTime } = useLocale();
  const styles = useStylesContext().styles.screens.sessionQA.timeSettings.dateTimePicker;
  return {
    styles,
    parts: [
      {
        mode: 'date',
        text: formatDate(dateTime, { year: 'numeric', month: 'long', day: 'numeric' }),
        mark: isDateInvalid && styles.common.strikeThrough,
      },
      {
        mode: 'time',
        text: formatTime(dateTime, { hour: 'numeric', minute: '2-digit' }, { ignoreTimeZoneHandling: true }),
        mark: isTimeInvalid && styles.common.strikeThrough,
      },
    ] as const,
    choose: (mode: Parameters<typeof applyPickedDate>[2]) => ({
      value: toPickerDate(dateTime, timezone),
      minimumDate: minimumDate ? toPickerDate(minimumDate, timezone) : undefined,
      onPick: (picked: Date) => onDateChange(applyPickedDate(dateTime, picked, mode, timezone)),
    }),
  };
}

function FieldWithDialogs(props: Props) {
  const { title, testID } = props;
  const { translate } = useLocale();
  const { styles, parts, choose } = useField(props);
  return (
    <View style={[styles.common.container, styles.android.container]}>
      <Text {...injectTestId(`${testID}-title`)} style={styles.android.title}>
        {title}
      </Text>
      <View style={[styles.android.date.container, layout.buttons]}>
        {parts.map(({ mode, text, mark }) => (
          <TextButton
            key={mode}
            leftAlign
            label={text}
            accessibilityLabel={`${text}, ${translate(`SessionQAScreen-EditTimeSettings-change-${mode}`)}`}
            textCustomStyle={mark}
            onPress={() => openDateTimeDialog(mode, choose(mode))}
            testID={`${testID}-${mode}`}
          />
        ))}
      </View>
    </View>
  );
}

function FieldWithInlinePicker(props: Props) {
  const { title, isDatePickerVisible, onPress, testID } = props;
  const { locale } = useLocale();
  const { styles, parts, choose } = useField(props);
  const { container, highlighted } = styles.iOS;
  const { action } = useContext(ThemeContext).theme.colors;
  // In dark themes the highlight colour is light, which would be unreadable on this light background.
  const chosen = isColorLight(highlighted.color) ? action : highlighted.color;
  return (
    <View style={styles.common.container}>
      <Pressable
        {...injectTestId(`${testID}-button`)}
        role="button"
        aria-expanded={isDatePickerVisible}
        onPress={onPress}
        style={[container, layout.row]}
      >
        <Text {...injectTestId(`${testID}-title`)} numberOfLines={1} style={[styles.iOS.title, layout.title]}>
          {title}
        </Text>
        <View style={layout.moment}>
          {parts.map(({ mode, text, mark }) => (
            <Text
              key={mode}
              {...injectTestId(`${testID}-${mode}`)}
              numberOfLines={1}
              style={[styles.iOS[mode], layout[mode], isDatePickerVisible && { color: chosen }, mark]}
            >
              {text}
            </Text>
          ))}
        </View>
      </Pressable>
      <Collapsible isCollapsed={!isDatePickerVisible} animationDuration={200}>
        <View style={layout.picker}>
          <InlineDateTimePicker
            {...choose('datetime')}
            minuteInterval={5}
            label={title}
            locale={locale}
            color={chosen}
          />
        </View>
      </Collapsible>
    </View>
  );
}

export const LiveQADateTimePicker = operatingSystem === 'android' ? FieldWithDialogs : FieldWithInlinePicker;

const layout = StyleSheet.create({
  buttons: { justifyContent: 'space-between', flexWrap: 'wrap' },
  // On narrow phones the date and time wrap below the title, and with large fonts also below each other.
  row: { minHeight: 44, flexWrap: 'wrap', alignContent: 'center', rowGap: 4 },
  // As wide as its text. `flex: 0` overrides the default styles' `flex`, with which phones ignore `flexBasis: 'auto'`.
  title: {
    flex: 0,
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 'auto',
    minWidth: scaleWithFontSize(72, 2),
    paddingRight: 8,
  },
  moment: { flexGrow: 3, flexShrink: 1, minWidth: 252, flexDirection: 'row', flexWrap: 'wrap' },
  date: { minWidth: scaleWithFontSize(150, 2), textAlign: 'left' },
  time: { minWidth: scaleWithFontSize(84, 2) },
  picker: { alignItems: 'flex-end', paddingVertical: 8 },
});
