import { StyleSheet, Text, View } from 'react-native';
import { injectTestId } from '@/components/testIds';
import { useLocale } from '@/localization/LocaleContext';
import type { ConversationAttendee } from '@/navigation/routeParams';
import { formatPerson } from '@/shared/people/formatPerson';
import { useStylesContext } from '@/theme';
import { ChatAvatar } from '../ChatAvatar';
import { GroupBadge } from '../GroupBadge';

interface Props {
  recipient: Omit<ConversationAttendee, 'id'>;
  /** The names of a group's members. Undefined for a conversation with one attendee. */
  groupMemberNames?: readonly string[];
}

const NAMES_SHOWN = 5;

/** The card above a conversation's first message. It shows with whom the user is talking. */
export function RecipientPreview({ recipient, groupMemberNames: group }: Props) {
  const { translate } = useLocale();
  const styles = useStylesContext().styles.messaging.recipientPreview;
  const recipientName = formatPerson.fullName({ person: recipient, translate });
  const names = group?.slice(0, NAMES_SHOWN).join(', ');
  const number = (group?.length ?? 0) - NAMES_SHOWN;

  const line = (part: 'nameText' | 'companyText' | 'helpText', text: string, numberOfLines?: number) =>
    text ? (
      <Text
        {...injectTestId(`recipient-preview-${part}`)}
        numberOfLines={numberOfLines}
        maxFontSizeMultiplier={1.5}
        style={[styles[part], layout.line]}
      >
        {text}
      </Text>
    ) : null;

  return (
    <View {...injectTestId('recipient-preview')} style={styles.container}>
      {names === undefined ? (
        <>
          <ChatAvatar person={recipient} avatarStyles={styles} testID="recipient-preview-avatar" />
          {line('nameText', recipientName)}
          {line('companyText', formatPerson.companyAndTitle(recipient))}
          {line('helpText', translate('Messages-RecipientPreview-HelpText', { recipientName }))}
        </>
      ) : (
        <>
          <GroupBadge />
          {line(
            'nameText',
            number > 0 ? translate('GroupMessaging-MessageScreen-GroupNames', { names, number }) : names,
            2,
          )}
          {line('helpText', translate('GroupMessaging-RecipientPreview-HelpText'))}
        </>
      )}
    </View>
  );
}

// Browsers break very long words only if the line has a maximum width.
const layout = StyleSheet.create({ line: { maxWidth: '100%' } });
