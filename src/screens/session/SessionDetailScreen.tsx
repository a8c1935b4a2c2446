import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { OfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { LoadingState } from '@/components/spinners/LoadingState';
import { EmptyStateFull } from '@/components/states/EmptyStateFull';
import { injectTestId } from '@/components/testIds';
import { TruncatedRTRText } from '@/components/truncatedText/TruncatedRTRText';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { GET_SESSION_DETAIL } from '@/graphql/operations/sessions';
import { useLocale } from '@/localization/localeContext';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { useIsOffline } from '@/services/network';
import type { Session } from '@/shared/sessions/session';
import type { AppTheme } from '@/theme';
import { sessionTestIds } from './testIds';

const DAY = { weekday: 'long', month: 'long', day: 'numeric' } as const;
const TIME = { hour: 'numeric', minute: 'numeric' } as const;

const themedStyles = ({ colors, text }: AppTheme) => ({
  screen: { flex: 1, backgroundColor: colors.base },
  name: { ...text.h3, color: colors.fontBase },
  detail: { ...text.body2, color: colors.fontBase },
  icon: colors.fontSoft,
});

export function SessionDetailScreen() {
  const isOffline = useIsOffline();
  return (
    <View style={styles.screen}>
      <SessionDetail />
      <OfflineSnackbar visible={isOffline} />
    </View>
  );
}

function SessionDetail() {
  const { eventId } = useEventContext();
  const { sessionId } = useNavigationParams('SessionDetail');
  const { translate, formatDate, formatDateRange } = useLocale();
  const themed = useThemedStyles(themedStyles);
  const { data, loading } = useQuery<{ event: { session: Session | null } | null }>(GET_SESSION_DETAIL, {
    variables: { eventId, sessionId },
  });

  const session = data?.event?.session as Session | null | undefined;
  if (loading && !session) return <LoadingState />;
  if (!session) {
    return <EmptyStateFull title={translate('Schedule-SessionDetail-SessionNotAvailable')} />;
  }
  const { name, startTime, endTime, locationName, description, richTextDescription } = session;
  return (
    <ScrollView style={themed.screen} contentContainerStyle={styles.content}>
      <Text role="heading" style={themed.name} {...injectTestId(sessionTestIds.NAME)}>
        {name}
      </Text>
      <View style={styles.line}>
        <Icon name="schedule_medium" color={themed.icon} />
        <View style={styles.texts}>
          <Text style={themed.detail} {...injectTestId(sessionTestIds.START_DATE)}>
            {formatDate(startTime, DAY)}
          </Text>
          <Text style={themed.detail} {...injectTestId(sessionTestIds.TIME_RANGE)}>
            {formatDateRange(startTime, endTime, TIME)}
          </Text>
        </View>
      </View>
      {locationName ? (
        <View style={styles.line}>
          <Icon name="location_marker" color={themed.icon} style={styles.marker} />
          <Text style={[themed.detail, styles.texts]} {...injectTestId(sessionTestIds.LOCATION_NAME)}>
            {locationName}
          </Text>
        </View>
      ) : null}
      <TruncatedRTRText
        text={richTextDescription || description || ''}
        textStyle={themed.detail}
        initiallyExpanded
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { padding: 16, gap: 16 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
  marker: { width: 24, height: 24 },
});
