import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { injectTestId } from '@/components/testIds';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/localeContext';
import type { AppTheme } from '@/theme';
import type { Session } from './session';
import { sessionListTestIds } from './testIds';

interface Props {
  session: Session;
  onPress: (sessionId: string) => void;
}

const TIME = { hour: 'numeric', minute: 'numeric' } as const;

const themedStyles = ({ colors, text }: AppTheme) => ({
  row: { backgroundColor: colors.base, borderBottomColor: colors.borderSoft },
  name: { ...text.h6, color: colors.fontBase },
  detail: { ...text.caption1, color: colors.fontSoft },
  action: colors.action,
});

export const SessionRow = memo(function SessionRow({ session, onPress }: Props) {
  const themed = useThemedStyles(themedStyles);
  const { formatDateRange, translate } = useLocale();
  const { id, name, startTime, endTime, locationName, isInSchedule } = session;
  return (
    <Pressable
      role="button"
      onPress={() => onPress(id)}
      style={[styles.row, themed.row]}
      {...injectTestId(sessionListTestIds.SESSION_CONTAINER)}
    >
      <View style={styles.texts}>
        {startTime && endTime ? (
          <Text style={themed.detail}>{formatDateRange(startTime, endTime, TIME)}</Text>
        ) : null}
        <Text style={themed.name}>{name}</Text>
        {locationName ? <Text style={themed.detail}>{locationName}</Text> : null}
      </View>
      {isInSchedule ? (
        <Icon
          name="checkmark_medium"
          color={themed.action}
          aria-label={translate('SessionListItem-Accessibility')}
        />
      ) : null}
    </Pressable>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  texts: { flex: 1, gap: 2 },
});
