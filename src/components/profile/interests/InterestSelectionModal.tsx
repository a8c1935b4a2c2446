import { ScrollView, StyleSheet } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { ContainedButton } from '../../buttons/ContainedButton';
import { ChooserModal } from '../../modals/ChooserModal';
import { InterestList } from './InterestList';
import type { InterestEntry } from './interestLists';
import { useInterestChoices } from './useInterestChoices';

interface Props {
  interests: readonly InterestEntry[];
  onClose: () => void;
  onConfirm: (interests: readonly InterestEntry[]) => void;
}

/**
 * A dialog for selecting interests. The selection only counts after the user has confirmed it. Only the component
 * gallery shows this dialog.
 */
export function InterestSelectionModal({ interests, onClose, onConfirm }: Props) {
  const { translate } = useLocale();
  const { interestsWithAttendeeChoices, handleInterestPress } = useInterestChoices(interests);
  return (
    <ChooserModal
      header={translate('Profile-Interest-Header')}
      closeAccessibilityLabel={translate('Profile-Interest-Selection-Close-AccessibilityLabel')}
      onClose={onClose}
      testID="interest-selection"
    >
      <ScrollView contentContainerStyle={styles.chips}>
        <InterestList
          interestsList={interestsWithAttendeeChoices}
          onPress={handleInterestPress}
          testID="interest-selection-list"
        />
      </ScrollView>
      <ContainedButton
        label={translate('Profile-Interest-Selection-Done')}
        style={styles.confirm}
        onPress={() => onConfirm(interestsWithAttendeeChoices)}
        testID="interest-selection-confirm"
      />
    </ChooserModal>
  );
}

const styles = StyleSheet.create({
  chips: { padding: 16 },
  confirm: { minWidth: 180, alignSelf: 'center', marginVertical: 16 },
});
