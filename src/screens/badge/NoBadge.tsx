/*
 * Explains why there is no QR code: visitors see the message for locked content, and everyone else
 * gets an error with a retry.
 */
import type { HeaderBindings } from '@/components/screen/AnimatedScreen';
import { BelowHeader, EmptyBody } from '@/components/screen/bodies';
import { useLocale } from '@/localization/LocaleContext';
import { LockedContentMessage } from '@/shared/gates/LockedContent';
import { tryFetch } from '@/shared/refetch/tryFetch';

interface Props extends HeaderBindings {
  isVisitor: boolean;
  onRefresh: () => Promise<unknown>;
}

export function NoBadge(props: Props) {
  const { translate } = useLocale();
  // Checked first, since loading again can't produce a badge for someone without an attendee ID.
  if (props.isVisitor) {
    return (
      <BelowHeader headerHeight={props.headerHeight}>
        <LockedContentMessage />
      </BelowHeader>
    );
  }
  // The same refresh function serves the body and the retry button.
  return (
    <EmptyBody
      headerHeight={props.headerHeight}
      onRefresh={props.onRefresh}
      illustrationKey="badge_error"
      title={translate('Universal-Error-Header')}
      subtitle={translate('Universal-Error-Body')}
      action={{ label: translate('Universal-Error-Retry'), onPress: () => tryFetch(props.onRefresh) }}
    />
  );
}
