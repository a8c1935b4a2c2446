import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { AnimatedScreen, useIsUnderHeader } from '@/components/screen/AnimatedScreen';
import { BelowHeader } from '@/components/screen/bodies';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/localeContext';
import type { AppTheme } from '@/theme';

const getMessageStyle = ({ text, colors }: AppTheme) => ({
  ...text.body2,
  color: colors.primary,
  marginBottom: 10,
});

function LockedContentMessage() {
  const { translate } = useLocale();
  return (
    <Text style={useThemedStyles(getMessageStyle)}>{translate('ListScreens-Login-Required-Message')}</Text>
  );
}

/** The message in place of a screen: under a header with the way back, unless it stands under one already. */
export function LockedScreen() {
  if (useIsUnderHeader()) return <LockedContentMessage />;
  return (
    <AnimatedScreen>
      {(bindings) => (
        <BelowHeader {...bindings}>
          <LockedContentMessage />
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
