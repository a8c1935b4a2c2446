/*
 * Turns the two flags from summarizeRules, plus the guest state, into one message with a lock
 * icon, or into nothing.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';

type Props = Record<'allFieldsReadOnly' | 'allFieldsAreEditable' | 'isGuest', boolean>;

/** Tells the attendee that the organiser has locked some or all of the fields. */
export function FieldControlIndicator({ allFieldsReadOnly, allFieldsAreEditable, isGuest }: Props) {
  const { translate } = useLocale();
  const { container, description } = useStylesContext().styles.profiles.headlineEdit;
  // Without rules no group is locked, so allFieldsAreEditable is true; guests must still get the
  // read-only message. With one of two counted groups locked, both flags are false and the partial
  // message appears.
  if (allFieldsAreEditable && !isGuest) return null;
  return (
    <View style={[container, styles.row]} testID="field-control-indicator-message">
      <Icon name="lock_medium" color={description.color} />
      <Text style={[description, styles.text]}>
        {translate(
          allFieldsReadOnly || isGuest
            ? 'Profile-Edit-Field-Control-Readonly-Msg'
            : 'Profile-Edit-Field-Control-Partial-Readonly-Msg',
        )}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, borderRadius: 12 },
  text: { flex: 1 },
});
