import { EmptyStateFull } from '@/components/states/EmptyStateFull';
import { useLocale } from '@/localization/LocaleContext';

/** Shown in place of the list to attendees who have no conversations yet. */
export function MessagesScreenView({ onPress }: { onPress: () => void }) {
  const { translate } = useLocale();
  return (
    <EmptyStateFull
      illustrationKey="messages_placeholder"
      title={translate('Messages-EmptyState-Title')}
      subtitle={translate('Messages-EmptyState-Body')}
      action={{ label: translate('Messages-EmptyState-ButtonText'), onPress }}
      testID="messages-empty-state"
    />
  );
}
