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

/** Asks anonymous users to log in, with a button that opens the login. */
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

/**
 * Shows the login message in place of a screen. It adds a header with a back button, unless the screen already has a
 * header above it.
 */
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
  /** Shown to anonymous users. Null shows nothing. */
  contentIsLockedComponent?: ReactNode;
  children: ReactNode;
}

/** Shows its children only to logged-in attendees. */
export function LockedContent({
  isLoggedIn,
  contentIsLockedComponent = <LockedContentMessage />,
  children,
}: Props) {
  return isLoggedIn ? children : contentIsLockedComponent;
}
