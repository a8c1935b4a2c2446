import { OfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { EmptyStateFull } from '@/components/states/EmptyStateFull';
import { useLocale } from '@/localization/localeContext';
import { useIsOffline } from '@/services/network';

export function NoQuestions({ testID }: { testID: string }) {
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

/** Waits until the network is known to be gone, or it would flash up with every screen. */
export const OfflineNotice = () => <OfflineSnackbar visible={useIsOffline()} style={{ zIndex: 1000 }} />;
