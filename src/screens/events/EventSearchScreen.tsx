import { useFocusEffect } from '@react-navigation/native';
import { type ComponentProps, useCallback, useContext, useEffect, useRef, useState } from 'react';
import { type Animated, Dimensions, Keyboard, StyleSheet, type TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useBackHandler } from '@/components/device/useBackHandler';
import { LandingPageBackground } from '@/components/eventDiscovery/LandingPageBackground';
import { LandingPageHelpText } from '@/components/eventDiscovery/LandingPageHelpText';
import { EventSearchHeader } from '@/components/eventDiscovery/search/EventSearchHeader';
import { EventSearchTextInput } from '@/components/eventDiscovery/search/EventSearchTextInput';
import { useEntryColors } from '@/components/eventDiscovery/useEntryColors';
import { useEventDiscoveryStyles } from '@/components/eventDiscovery/useEventDiscoveryStyles';
import { useSearchInputState } from '@/components/forms/useSearchInputState';
import { ThemedStatusBar } from '@/components/headers/ThemedStatusBar';
import { useSettledHeader } from '@/components/headers/useSettledHeader';
import { OfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { useScrollableHeader } from '@/components/useScrollableHeader';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { getDateTimeOverride } from '@/services/dates';
import { useIsOffline } from '@/services/network';
import { buildConfig } from '@/services/settings/configuration';
import { useConfig } from '@/shared/event/ConfigContext';
import { isColorLight, LocaleContext, setMomentLocale } from '@/theme';
import { openListedEvent } from './cardActions';
import { EventSearchList, HEADER_HEIGHT } from './EventSearchList';
import { MyEventsList } from './MyEventsList';
import { useListedEvents } from './useListedEvents';

/** The app's first screen. It lists the events on the phone, and searches for all others. */
export function EventSearchScreen() {
  const styles = useEventDiscoveryStyles();
  const { top } = useSafeAreaInsets();
  const { isDefaultApp = true } = useConfig();
  const isOffline = useIsOffline();
  const timeOverride = useDateSettings();

  const input = useRef<TextInput>(null);
  const { isSearchFocused, submissions, onClearText: _onClearText, ...field } = useSearchInputState();
  const isSearchActive = isSearchFocused || field.value !== '';
  useEffect(() => {
    // On Android, the back button hides the keyboard, but the input keeps the focus.
    if (operatingSystem !== 'android') return;
    return Keyboard.addListener('keyboardDidHide', () => input.current?.blur()).remove;
  }, []);
  useBackHandler(() => {
    if (isSearchActive) field.onClearSearch();
    return isSearchActive;
  });
  const { myEvents, ...listed } = useListedEvents(isDefaultApp, isSearchActive);
  const isLanding = !myEvents && !isSearchActive;
  const statusBarColor = useEntryColors(isDefaultApp || isLanding).statusBar;
  const isOnLight = isColorLight(statusBarColor);

  const { yOffset, headerOpacity, translateY, onScroll, resetHeaderAnimation } =
    useScrollableHeader(HEADER_HEIGHT);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each list begins at its top
  useEffect(resetHeaderAnimation, [isSearchActive, isLanding]);

  const list = { openEvent: openListedEvent, onScroll, timeOverride };
  return (
    <View style={styles.eventSearch.container}>
      <ThemedStatusBar backgroundColor={statusBarColor} />
      {isLanding ? (
        <LandingPageBackground isDefault={isDefaultApp} style={styles.eventSearch.landingPageBackground} />
      ) : (
        <View style={[layout.lists, { paddingTop: top }]}>
          <EventSearchHeader
            type={isDefaultApp ? 'zozira' : buildConfig.EVENT_SEARCH_HEADER_TYPE || 'standard'}
            style={{ opacity: headerOpacity }}
          />
          {isSearchActive ? (
            <EventSearchList
              {...list}
              searchTerm={field.value}
              submissions={submissions}
              refetchEvents={listed.refetchEvents}
              searchInputRef={input}
              yOffset={yOffset.current}
              resetHeaderAnimation={resetHeaderAnimation}
            />
          ) : (
            myEvents && <MyEventsList {...list} {...listed} myEvents={myEvents} />
          )}
        </View>
      )}
      {/* Both layouts share this input. Focusing it changes the layout, and a separate input would lose the focus. */}
      <View style={[layout.field, { top }]}>
        <SearchField
          {...field}
          yOffset={yOffset.current}
          ref={input}
          onDark={!isOnLight}
          containerStyle={[
            { opacity: headerOpacity, transform: [{ translateY }] },
            isLanding && [styles.searchInput.containerLandingPage, layout.landingField],
          ]}
        />
      </View>
      {isLanding ? <LandingPageHelpText /> : null}
      <OfflineSnackbar visible={isOffline} />
    </View>
  );
}

/** The search input. A separate component, so that `useSettledHeader` doesn't render the lists. */
function SearchField({
  yOffset,
  ...input
}: ComponentProps<typeof EventSearchTextInput> & { yOffset: Animated.Value }) {
  useSettledHeader(yOffset, HEADER_HEIGHT);
  return <EventSearchTextInput {...input} />;
}

/**
 * Formats dates in the app's language again, since an open event changes that. Returns the time that a developer may
 * have set meanwhile.
 */
function useDateSettings(): Date | undefined {
  const { locale } = useContext(LocaleContext);
  const [timeOverride, setTimeOverride] = useState(getDateTimeOverride);
  useFocusEffect(
    useCallback(() => {
      if (locale) setMomentLocale(locale);
      setTimeOverride(getDateTimeOverride());
    }, [locale]),
  );
  return timeOverride;
}

const layout = StyleSheet.create({
  lists: { flex: 1 },
  field: { position: 'absolute', left: 0, right: 0, pointerEvents: 'box-none' },
  landingField: { backgroundColor: 'rgba(0,0,0,0.3)', marginTop: Dimensions.get('window').height * 0.33 },
});
