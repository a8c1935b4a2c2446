import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LightSurfaceThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { CloseScreenButton } from '@/components/buttons/CloseScreenButton';
import { ThemedStatusBar } from '@/components/headers/ThemedStatusBar';
import { SessionListPlaceholder } from '@/components/placeholders/sessionPlaceholders';
import { EmptyStateFull } from '@/components/states/EmptyStateFull';
import { LoadableContent } from '@/components/states/LoadableContent';
import { useLocale } from '@/localization/LocaleContext';
import type { Loadable } from '@/services/loadable';
import { useStylesContext } from '@/theme';
import type { Choice } from './useSessionSwitch';

interface Props {
  /** If it is ready without a value, the selected session no longer exists. */
  state: Loadable<Choice | undefined>;
  variant: 'sessionConflict' | 'sessionGroupSelect';
  onClosePress: () => void;
  children: (choice: Choice) => ReactNode;
}

export function SessionSwitchModal({ state, variant, onClosePress, children }: Props) {
  const { translate } = useLocale();
  const { common, sessionGroupSelect } = useStylesContext().styles.screens.sessionEnrollmentScreen;
  const { mainContainer } = variant === 'sessionGroupSelect' ? sessionGroupSelect : common;
  const { top } = useSafeAreaInsets();
  const apology = { illustrationKey: 'calendar_placeholder', testID: 'ScheduleScreen-Error' };

  return (
    <LightSurfaceThemeProvider>
      <View style={[mainContainer, { paddingTop: top }]}>
        <ThemedStatusBar backgroundColor={String(mainContainer.backgroundColor)} />
        <View style={layout.header}>
          <CloseScreenButton color={String(common.closeButton.color)} onPress={onClosePress} />
        </View>
        <LoadableContent
          state={state}
          placeholder={<SessionListPlaceholder itemCount={10} />}
          renderFailure={(onPress) => (
            <EmptyStateFull
              {...apology}
              subtitle={translate('Generic-ErrorAlert-Body')}
              action={{ label: translate('Universal-Error-Retry'), onPress }}
            />
          )}
        >
          {(choice) =>
            choice ? (
              <ScrollView contentContainerStyle={layout.content}>{children(choice)}</ScrollView>
            ) : (
              <EmptyStateFull
                {...apology}
                subtitle={translate('Schedule-SessionDetail-SessionNotAvailable')}
              />
            )
          }
        </LoadableContent>
      </View>
    </LightSurfaceThemeProvider>
  );
}

const layout = StyleSheet.create({
  header: { alignItems: 'flex-end', paddingHorizontal: 16, paddingTop: 16 },
  content: { flexGrow: 1 },
});
