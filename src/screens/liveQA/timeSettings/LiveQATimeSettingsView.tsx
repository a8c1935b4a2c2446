import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { LightSurfaceThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { HeaderTextButton } from '@/components/headers/HeaderButton';
import { CompactTextHeader } from '@/components/headers/TextHeader';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { BelowHeader } from '@/components/screen/bodies';
import { OfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { LiveQADateTimePicker } from './LiveQADateTimePicker';
import { moveStart, type TimeWindow, validateTimeWindow } from './timeWindow';

interface Props {
  startTime: string;
  endTime: string;
  timezone: string;
  isOnline: boolean;
  timezoneBanner?: ReactNode;
  onSave: (start: string, end: string) => void;
  onCancel: () => void;
  testID: string;
}

export function LiveQATimeSettingsView(props: Props) {
  const { startTime, endTime, timezone, isOnline, timezoneBanner, onSave, onCancel, testID } = props;
  const { translate } = useLocale();
  const { container } = useStylesContext().styles.screens.sessionQA.timeSettings;
  const saved = { start: startTime, end: endTime };
  const [times, setTimes] = useState(saved);
  const [openField, setOpenField] = useState<keyof TimeWindow>();
  const { isDateValid, isTimeValid, isChanged } = validateTimeWindow(times, saved);

  const bind = (field: keyof TimeWindow) => ({
    dateTime: times[field],
    timezone,
    isDatePickerVisible: openField === field,
    onPress: () => setOpenField(openField === field ? undefined : field),
    testID: `${testID}-${field}-datetime`,
  });

  return (
    <AnimatedScreen
      title={translate('SessionQAScreen-Moderator-Menu-Time-Settings')}
      headerTitle={CompactTextHeader}
      headerLeft={
        <HeaderTextButton
          label={translate('SessionQAScreen-EditTimeSettings-Cancel')}
          onPress={onCancel}
          testID={`${testID}-cancel`}
        />
      }
      headerRight={
        <HeaderTextButton
          label={translate('SessionQAScreen-EditTimeSettings-Save')}
          disabled={!(isChanged && isOnline && isDateValid && isTimeValid)}
          onPress={() => onSave(times.start, times.end)}
          testID={`${testID}-save`}
        />
      }
    >
      {({ headerHeight }) => (
        <BelowHeader headerHeight={headerHeight} testID={testID}>
          <LightSurfaceThemeProvider>
            <View style={container}>
              {timezoneBanner}
              <LiveQADateTimePicker
                {...bind('start')}
                title={translate('Universal-Starts')}
                onDateChange={(start) => setTimes(moveStart(times, start))}
              />
              <LiveQADateTimePicker
                {...bind('end')}
                title={translate('Universal-Ends')}
                minimumDate={times.start}
                isDateInvalid={!isDateValid}
                isTimeInvalid={!isTimeValid}
                onDateChange={(end) => setTimes({ ...times, end })}
              />
            </View>
          </LightSurfaceThemeProvider>
          <OfflineSnackbar visible={!isOnline} style={{ zIndex: 1000 }} />
        </BelowHeader>
      )}
    </AnimatedScreen>
  );
}
