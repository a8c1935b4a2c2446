import type { ReactNode } from 'react';
import { AnimatedScreen, useIsUnderHeader } from '@/components/screen/AnimatedScreen';
import { BelowHeader } from '@/components/screen/bodies';
import { EmptyStateFull } from '@/components/states/EmptyStateFull';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import type { TextKey } from '@/localization/textKey';
import { NavigationActions } from '@/navigation/navigationActions';

interface MessageProps {
  text?: TextKey;
  link?: TextKey;
  testID?: string;
}

/** Asks people to log in, and leads them there. */
export function LockedContentMessage({
  text = 'ListScreens-Login-Required-Message',
  link = 'Login-Log-In',
  testID,
}: MessageProps) {
  const { environment, eventId } = useEventContext();
  const { translate } = useLocale();
  return (
    <EmptyStateFull
      testID={testID}
      illustrationKey="locked_placeholder"
      subtitle={translate(text)}
      action={{
        label: translate(link),
        onPress: () => NavigationActions.openLogin(environment, eventId),
      }}
    />
  );
}

/** The message in place of a screen: under a header with the way back, unless it stands under one already. */
export function LockedScreen({ title, ...message }: MessageProps & { title?: TextKey }) {
  const { translate } = useLocale();
  if (useIsUnderHeader()) return <LockedContentMessage {...message} />;
  return (
    <AnimatedScreen title={title && translate(title)}>
      {(bindings) => (
        <BelowHeader {...bindings}>
          <LockedContentMessage {...message} />
        </BelowHeader>
      )}
    </AnimatedScreen>
  );
}

interface Props {
  isLoggedIn: boolean;
  /** What people see who are not logged in; null for nothing. */
  contentIsLockedComponent?: ReactNode;
  children: ReactNode;
}

/** Keeps its children for attendees who are logged in. */
export function LockedContent({
  isLoggedIn,
  contentIsLockedComponent = <LockedContentMessage />,
  children,
}: Props) {
  return isLoggedIn ? children : contentIsLockedComponent;
}
