import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/localeContext';
import type { AppTheme } from '@/theme';

const getMessageStyle = ({ text, colors }: AppTheme) => ({
  ...text.body2,
  color: colors.primary,
  marginBottom: 10,
});

export function LockedContentMessage() {
  const { translate } = useLocale();
  return (
    <Text style={useThemedStyles(getMessageStyle)}>{translate('ListScreens-Login-Required-Message')}</Text>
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
