import { useCallback } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { IconButton } from '@/components/buttons/IconButton';
import { useNavigation } from '@/components/navigationAccessors';
import { LoadingState } from '@/components/spinners/LoadingState';
import { ErrorState } from '@/components/states/ErrorState';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { GET_EVENT_GUIDE } from '@/graphql/operations/sessions';
import { useLocale } from '@/localization/localeContext';
import { eventScreenRoutes } from '@/navigation/routes';
import { formatDate as formatInstant, getDateTimeOverride, getDeviceTimezone } from '@/services/dates';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { toDayRows } from '@/shared/sessions/dayRows';
import { SessionRow } from '@/shared/sessions/SessionRow';
import type { Session } from '@/shared/sessions/session';
import { useExitEvent } from '@/shared/useExitEvent';
import type { AppTheme } from '@/theme';

const DAY = { day: 'numeric', month: 'long', year: 'numeric' } as const;

const WEEKDAY = { weekday: 'long', month: 'long', day: 'numeric' } as const;

/** What is on now comes first. */
function stillToCome(sessions: readonly Session[]): Session[] {
  const now = formatInstant(getDateTimeOverride() ?? Date.now());
  return sessions
    .filter(({ endTime }) => endTime && endTime > now)
    .sort((one, other) => (one.startTime ?? '').localeCompare(other.startTime ?? ''));
}

const themedStyles = ({ colors, text }: AppTheme) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.base },
    title: { ...text.h2, color: colors.fontBase },
    detail: { ...text.body2, color: colors.fontSoft },
    section: { ...text.h4, color: colors.fontBase, paddingHorizontal: 16, paddingTop: 24 },
    day: { ...text.body1, color: colors.fontSoft, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 4 },
  });

/** The event in a few words, and what is on. */
export function EventGuideScreen() {
  const { eventId } = useEventContext();
  const { translate, formatDate, formatDateRange, eventTimezone, locale } = useLocale();
  const { navigate } = useNavigation();
  const { exitEvent } = useExitEvent();
  const themed = useThemedStyles(themedStyles);
  const { data, loading, refetch } = useQuery(GET_EVENT_GUIDE, {
    variables: { eventId, locale, timezone: eventTimezone ?? getDeviceTimezone() },
  });
  useRefetch(refetch);

  const open = useCallback(
    (sessionId: string) => navigate(eventScreenRoutes.SessionDetail.name, { sessionId }),
    [navigate],
  );

  const event = data?.event;
  if (loading && !event) return <LoadingState />;
  if (!event) return <ErrorState onRetry={refetch} />;
  const { title, startDate, endDate, location, eventGuideSessions } = event;
  const rows = toDayRows(stillToCome(eventGuideSessions), (startTime) => formatDate(startTime, WEEKDAY));
  return (
    <SafeAreaView edges={['top']} style={themed.screen}>
      <ScrollView>
        <View style={styles.header}>
          <View style={styles.texts}>
            <Text role="heading" style={themed.title}>
              {title}
            </Text>
            {startDate && endDate ? (
              <Text style={themed.detail}>{formatDateRange(startDate, endDate, DAY)}</Text>
            ) : null}
            {location ? <Text style={themed.detail}>{location}</Text> : null}
          </View>
          <IconButton
            iconName="close_medium"
            accessibilityLabel={translate('Login-MagicLink-To-Directory-Button')}
            testID="exit-event"
            onPress={exitEvent}
          />
        </View>
        {rows.length ? (
          <Text role="heading" style={themed.section}>
            {translate('EventGuideScreen-PlanYourDay')}
          </Text>
        ) : null}
        {rows.map((row) =>
          row.kind === 'day' ? (
            <Text key={row.key} role="heading" style={themed.day}>
              {row.key}
            </Text>
          ) : (
            <SessionRow key={row.key} session={row.session} onPress={open} />
          ),
        )}
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', padding: 16 },
  texts: { flex: 1, gap: 4 },
});
