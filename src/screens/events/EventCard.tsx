import { Pressable, StyleSheet, Text, View } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { Photo } from '@/components/images/Photo';
import { injectTestId } from '@/components/testIds';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/localeContext';
import type { AppTheme } from '@/theme';
import type { EventRow } from './eventRows';
import { eventsTestIds } from './testIds';

interface Props {
  event: EventRow;
  onOpen: (event: EventRow) => void;
  onDelete: (event: EventRow) => void;
}

const DAY = { day: 'numeric', month: 'short', year: 'numeric' } as const;

const themedStyles = ({ colors, text }: AppTheme) =>
  StyleSheet.create({
    card: { backgroundColor: colors.container, borderColor: colors.borderSoft },
    title: { ...text.h6, color: colors.fontBase },
    detail: { ...text.caption1, color: colors.fontSoft },
  });

export function EventCard({ event, onOpen, onDelete }: Props) {
  const themed = useThemedStyles(themedStyles);
  const { translate, formatDateRange } = useLocale();
  const { title, startDate, endDate, location, imageUrl, isMine } = event;
  const dates = startDate && endDate ? formatDateRange(startDate, endDate, DAY) : '';
  return (
    <View style={[styles.card, themed.card]}>
      <Pressable
        role="button"
        onPress={() => onOpen(event)}
        style={styles.content}
        {...injectTestId(eventsTestIds.EVENT_CARD_OPEN_BUTTON)}
      >
        <Photo uri={imageUrl} placeholderName="event_guide_placeholder" style={styles.picture} />
        <View style={styles.texts}>
          <Text style={themed.title}>{title}</Text>
          <Text style={themed.detail}>{dates}</Text>
          {location ? <Text style={themed.detail}>{location}</Text> : null}
        </View>
      </Pressable>
      {isMine ? (
        <IconButton
          iconName="trash_medium"
          accessibilityLabel={translate('EventCard-DeleteAlertButtonDelete')}
          testID={eventsTestIds.EVENT_CARD_DELETE_BUTTON}
          onPress={() => onDelete(event)}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 16,
    marginBottom: 12,
    paddingRight: 4,
    borderRadius: 12,
    borderWidth: StyleSheet.hairlineWidth,
  },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  picture: { width: 72, height: 72, borderRadius: 8 },
  texts: { flex: 1, gap: 2 },
});
