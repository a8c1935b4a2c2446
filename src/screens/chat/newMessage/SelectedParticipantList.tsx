import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { injectTestId } from '@/components/testIds';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import type { AttendeeRow } from '@/shared/attendeeSearch/attendeeRows';
import { type AppTheme, getTextColorOnDarkOrLight, useStylesContext } from '@/theme';
import { ChatAvatar } from '../ChatAvatar';
import { GROUP_PARTICIPANT_LIMIT } from '../channelMembers';

interface Props {
  participants: readonly AttendeeRow[];
  onDismissParticipant: (id: string) => void;
}

const themedStyles = (theme: AppTheme) => {
  const { platform } = theme.colors;
  return StyleSheet.create({
    strip: { minHeight: 130, backgroundColor: platform.background2 },
    counter: {
      ...theme.text.caption1,
      marginHorizontal: 16,
      marginTop: 8,
      color: getTextColorOnDarkOrLight(theme, false, 70),
    },
    cell: { width: 85, minHeight: 100, alignItems: 'center', gap: 4, paddingTop: 8, paddingHorizontal: 4 },
    name: { ...theme.text.caption1, textAlign: 'center', color: platform.onLight },
    remove: {
      position: 'absolute',
      top: 4,
      right: 12,
      width: 20,
      height: 20,
      borderRadius: 10,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: platform.surface2,
    },
    cross: { width: 12, height: 12, tintColor: platform.onDark },
  });
};

function SelectedParticipant({
  participant,
  onDismiss,
}: {
  participant: AttendeeRow;
  onDismiss: () => void;
}) {
  const { translate } = useLocale();
  const styles = useThemedStyles(themedStyles);
  const avatarStyles = useStylesContext().styles.messaging.recipientPreview;
  return (
    <View {...injectTestId('selected-participant')} style={styles.cell}>
      <ChatAvatar
        person={participant}
        avatarStyles={avatarStyles}
        showBorder={participant.connectionStatus === 'CONNECTED'}
      />
      <Text numberOfLines={2} maxFontSizeMultiplier={1.5} style={styles.name}>
        {participant.fullName}
      </Text>
      <Pressable
        role="button"
        aria-label={translate('Modal-Close-Button-Accessibility')}
        hitSlop={12}
        onPress={onDismiss}
        style={styles.remove}
      >
        <Icon name="close_medium" style={styles.cross} />
      </Pressable>
    </View>
  );
}

/** The participants that the user has chosen for a group. */
export function SelectedParticipantList({ participants, onDismissParticipant }: Props) {
  const { translate } = useLocale();
  const styles = useThemedStyles(themedStyles);
  return (
    <View {...injectTestId('selected-participant-list')} style={styles.strip}>
      <Text style={styles.counter}>
        {translate('GroupMessaging-NewMessage-Counter', {
          selectedNumber: participants.length,
          totalNumber: GROUP_PARTICIPANT_LIMIT,
        })}
      </Text>
      <ScrollView horizontal scrollsToTop={false} keyboardShouldPersistTaps="handled">
        {participants.map((participant) => (
          <SelectedParticipant
            key={participant.id}
            participant={participant}
            onDismiss={() => onDismissParticipant(participant.id)}
          />
        ))}
      </ScrollView>
    </View>
  );
}
