import { StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { ATTENDEE_CONNECTION_STATUS } from '@/services/connectionStatus';
import type { AppTheme } from '@/theme';
import { Badge } from '../badges/Badge';
import { ButtonSize } from '../buttons/buttonStyles';
import { TextButton } from '../buttons/TextButton';
import { getCardContainerStyles, getCardTextColor } from '../cards/cardStyles';
import { Icon } from '../icons/Icon';
import { isAccidentalRepeatPress } from '../touches/repeatPress';
import { useThemedStyles } from '../useThemedStyles';

const { CONNECTED, PENDING, AWAITING_RESPONSE } = ATTENDEE_CONNECTION_STATUS;

function noticeStyles(theme: AppTheme) {
  const { colors, text } = theme;
  const row = { flexDirection: 'row', alignItems: 'center', marginBottom: 24 } as const;
  const card = { ...getCardContainerStyles(theme), ...row, borderRadius: 12, paddingVertical: 16 };
  const message = { ...text.body2, color: getCardTextColor(theme) };
  return StyleSheet.create({
    connected: { ...row, justifyContent: 'center' },
    circle: { padding: 8, borderRadius: 16, backgroundColor: colors.container },
    connectedIcon: { width: 16, height: 16 },
    connectedText: { ...text.caption1Active, color: colors.fontBase, marginLeft: 8 },
    invitation: { ...card, paddingHorizontal: 24 },
    invitationText: { ...message, flex: 1, marginRight: 32 },
    pill: {
      backgroundColor: colors.accent,
      borderRadius: 25,
      paddingVertical: 4,
      paddingHorizontal: 10,
      marginVertical: 12,
    },
    pillText: { ...text.body2, color: colors.fontBase },
    match: card,
    matchIcon: { width: 40, height: 30, marginRight: 16 },
    matchText: { ...message, flexShrink: 1, paddingRight: 16 },
  });
}

interface StatusProps {
  connectionStatus?: string | null;
  onPressAccept?: () => void;
  loading?: boolean;
  testID: string;
}

/** The state of the connection between the user and the attendee, with a button to accept an invitation. */
export function ConnectionStatus({ connectionStatus, onPressAccept, loading, testID }: StatusProps) {
  const { translate } = useLocale();
  const look = useThemedStyles(noticeStyles);
  switch (connectionStatus) {
    case CONNECTED:
      return (
        <View style={look.connected}>
          <View style={look.circle}>
            <Icon
              name="connected"
              color={look.connectedText.color}
              style={look.connectedIcon}
              testID="connected-icon"
            />
          </View>
          <Text style={look.connectedText} testID={`${testID}-connected-connection`}>
            {translate('Connection-Connected')}
          </Text>
        </View>
      );
    case PENDING:
      return (
        <View style={look.invitation}>
          <Text style={look.invitationText}>{translate('Connection-Accept')}</Text>
          <TextButton
            size={ButtonSize.LARGE}
            label={translate('Universal-Accept')}
            loading={loading}
            onPress={() => {
              if (!isAccidentalRepeatPress()) onPressAccept?.();
            }}
            testID={`${testID}-accept-connect`}
          />
        </View>
      );
    case AWAITING_RESPONSE:
      return (
        <View style={look.invitation}>
          <Text style={look.invitationText}>{translate('Connection-Pending')}</Text>
          <Badge
            styles={{ default: { container: look.pill, text: look.pillText }, secondary: {} }}
            numberOfLines={1}
            testID={`${testID}-pending-connection`}
          >
            {translate('Connection-Pending-Pill')}
          </Badge>
        </View>
      );
    default:
      return null;
  }
}

/** A notice on the profile of an attendee who is recommended to the user. */
export function NetworkMatch() {
  const { translate } = useLocale();
  const look = useThemedStyles(noticeStyles);
  return (
    <View style={look.match} testID="networking-match-container">
      <Icon name="reception" color={look.matchText.color} style={look.matchIcon} />
      <Text style={look.matchText} testID="networking-match-text">
        {translate('Attendee-network-match')}
      </Text>
    </View>
  );
}
