import type { HeaderBindings } from '@/components/screen/AnimatedScreen';
import { EmptyBody } from '@/components/screen/bodies';
import { OfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { EmptyStateFull } from '@/components/states/EmptyStateFull';
import { useLocale } from '@/localization/LocaleContext';
import { useIsOffline } from '@/services/network';

export function NoPollQuestions({ testID }: { testID: string }) {
  const { translate } = useLocale();
  return (
    <EmptyStateFull
      illustrationKey="message_placeholder"
      title={translate('PollDetailScreen-Empty-Questions-List-Title')}
      subtitle={translate('PollDetailScreen-Empty-Questions-List-Subtitle')}
      testID={`${testID}-no-data`}
    />
  );
}

/** Shown if a link has opened the polls, since links contain neither the session nor the poll. */
export function PollNotFound({ headerHeight }: Pick<HeaderBindings, 'headerHeight'>) {
  const { translate } = useLocale();
  return (
    <EmptyBody
      headerHeight={headerHeight}
      illustrationKey="empty_state_looking"
      subtitle={translate('Generic-Web-Error-Body')}
    />
  );
}

/**
 * The offline snackbar. It appears only once the phone is known to be offline, since it would otherwise flash whenever
 * a screen opens.
 */
export function PollsOfflineNotice() {
  const isOffline = useIsOffline();
  return <OfflineSnackbar visible={isOffline} style={{ zIndex: 1000 }} />;
}
