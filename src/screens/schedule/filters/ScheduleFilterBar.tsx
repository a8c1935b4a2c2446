/*
 * Draws the chip row from the stored schedule filters and the filters that the event offers.
 * Pressing a chip opens its filter screen, while the icon of a selected chip clears it on the
 * spot. Both the automatic clean-up and the manual clearing go through one store callback, which
 * saves a complete new set of filters. The chip that was opened is remembered in a ref, so that
 * focus can return to it later.
 */
import { useFocusEffect } from '@react-navigation/native';
import { createRef, useCallback, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { track } from '@/account/analytics/track';
import { ChipsList } from '@/components/chips/ChipsList';
import { setAccessibilityFocusDelayed } from '@/components/device/accessibilityFocus';
import { useScreenReaderEnabled } from '@/components/device/useScreenReaderEnabled';
import { QuickLinksPlaceholder } from '@/components/placeholders/QuickLinksPlaceholder';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { localGql } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import type { ScheduleFilters } from '@/shared/sessions/scheduleFilters';
import { useStylesContext } from '@/theme';
import { type FilterChip, getFilterChips } from './filterChips';
import { clearUnavailableFilters, getAvailableFilterGroups } from './filterGroups';
import { useAvailableFilters } from './filterOptions';
import { type FilteredSchedule, useSaveScheduleFilters } from './useScheduleFilters';

const GET_REGISTRATION_TYPE = localGql(`
  query getRegistrationTypeForFilterBar($eventId: ID!) {
    event(eventId: $eventId) @client {
      id
      user @client {
        id
        profile @client { id registrationTypeId }
      }
    }
  }
`);

const ROUTES = {
  date: 'ScheduleDateFilter',
  time: 'ScheduleTimeFilter',
  other: 'ScheduleOtherFilter',
} as const;

const logger = new Logger('ScheduleFilterBar');

/** Moves the screen reader back to the chip that has opened a filter once that filter closes. */
function useChipFocus(loading: boolean) {
  // The lazy initialiser creates the refs once per mounted bar. Their stable identity keeps the
  // focus callback below from changing on renders where only other values differ.
  const [refs] = useState(() => ({
    date: createRef<View>(),
    time: createRef<View>(),
    other: createRef<View>(),
  }));
  const isScreenReaderOn = useScreenReaderEnabled();
  const opened = useRef<FilterChip['id']>(undefined);
  // Runs when the screen gains focus, and again if loading changes while it is focused. During
  // loading the chips are replaced by a placeholder, so the id is kept until the run after
  // loading. Resetting it afterwards stops a later return from an unrelated screen from moving the
  // focus again.
  useFocusEffect(
    useCallback(() => {
      if (loading || !opened.current) return;
      setAccessibilityFocusDelayed(refs[opened.current]);
      opened.current = undefined;
    }, [loading, refs]),
  );
  const remember = (id: FilterChip['id']) => {
    if (isScreenReaderOn) opened.current = id;
  };
  return { refs, remember };
}

/**
 * The filter chips above the list of all sessions. The bar also clears selected filters that the event no longer
 * offers.
 */
export function ScheduleFilterBar({ schedule, loading }: { schedule: FilteredSchedule; loading: boolean }) {
  const { filters } = schedule;
  const { eventId } = useEventContext();
  const locale = useLocale();
  const styles = useStylesContext().styles.screens.filters;
  const { refs, remember } = useChipFocus(loading);
  const { data } = useQuery(GET_REGISTRATION_TYPE, {
    variables: { eventId },
    fetchPolicy: 'cache-and-network',
  });
  const regType = data?.event?.user.profile?.registrationTypeId ?? '';
  // One option is enough to know that a group isn't empty.
  const state = useAvailableFilters(regType, 1);
  const offer = state.is === 'ready' ? state.value : undefined;

  const storeFilters = useSaveScheduleFilters();
  // A failed save is logged here and the promise still resolves, so neither the effect nor the
  // chip handlers need to handle a rejection.
  const store = useCallback(
    (next: ScheduleFilters) =>
      storeFilters(next).catch((error) => logger.error('Could not store the filters', error)),
    [storeFilters],
  );

  const settings = offer?.settings;
  // Does nothing until the settings have loaded, as otherwise every selection would look
  // withdrawn. The saved result has empty lists for the withdrawn keys, so the next run finds
  // nothing more to clear and the effect doesn't loop.
  useEffect(() => {
    const remaining = settings && clearUnavailableFilters(filters, settings);
    if (remaining) store(remaining);
  }, [filters, settings, store]);

  const open = ({ id }: FilterChip) => {
    track({ id: 'schedule_filter_selected', filterType: id, appliedFilters: {} }, eventId);
    remember(id);
    NavigationActions.openFiltersScreen(ROUTES[id], { eventId, regType });
  };
  // The "other" chip stands for many keys, including custom ones, so clearing it keeps just days
  // and times: { date: [d], category: [c] } becomes { time: [], date: [d] }. The other two chips
  // empty their own key and keep the rest.
  const clear = ({ id }: FilterChip) =>
    store(id === 'other' ? { time: filters.time ?? [], date: filters.date ?? [] } : { ...filters, [id]: [] });

  // False while the offer is loading, so until then the "other" chip depends on whether such
  // filters are selected.
  const hasOtherFilters = !!offer && getAvailableFilterGroups(offer, locale.translate).length > 0;
  return (
    <View style={styles.filterSeparator}>
      {loading ? (
        <QuickLinksPlaceholder styleOverrides={styles.filterBar} />
      ) : (
        <ChipsList
          chips={getFilterChips(schedule, hasOtherFilters, locale).map((chip) => ({
            ...chip,
            ref: refs[chip.id],
          }))}
          onPress={open}
          onIconPress={(chip) => (chip.selected ? clear(chip) : open(chip))}
          styleOverrides={styles.filterBar}
        />
      )}
    </View>
  );
}
