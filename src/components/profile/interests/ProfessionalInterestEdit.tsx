import { StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { OutlinedButton } from '../../buttons/OutlinedButton';
import { TextButton } from '../../buttons/TextButton';
import { useModalContent } from '../../overlays/useModalContent';
import { useThemedStyles } from '../../useThemedStyles';
import { InterestList } from './InterestList';
import { InterestSelectionModal } from './InterestSelectionModal';
import {
  getInterestsWithAttendeeChoices,
  type InterestTag,
  MAXIMUM_INTERESTS_TO_DISPLAY_COLLAPSED,
} from './interestLists';
import { interestStyles } from './interestStyles';
import { useInterestChoices } from './useInterestChoices';

interface Props {
  interests?: readonly InterestTag[];
  attendeeInterests?: readonly { id: string }[];
  readOnly?: boolean;
}

/**
 * Lets attendees select their interests: in place if there are only a few, or in a dialog. Only the component gallery
 * shows this component.
 */
export function ProfessionalInterestEdit({ interests, attendeeInterests, readOnly }: Props) {
  const { translate } = useLocale();
  const themed = useThemedStyles(interestStyles);
  const modal = useModalContent();
  const choices = useInterestChoices(getInterestsWithAttendeeChoices(interests, attendeeInterests));
  const { interestsWithAttendeeChoices: all, selectedInterests } = choices;
  const areMany = all.length > MAXIMUM_INTERESTS_TO_DISPLAY_COLLAPSED;
  const isChosenInPlace = !areMany && !readOnly;

  const openChooser = () =>
    modal.open(
      <InterestSelectionModal
        interests={all}
        onClose={modal.close}
        onConfirm={(chosen) => {
          choices.setInterestsWithAttendeeChoices(chosen);
          modal.close();
        }}
      />,
    );
  const chooserButton =
    selectedInterests.length > 0 ? (
      <TextButton
        label={translate('Profile-Interest-Edit-Button')}
        style={styles.edit}
        onPress={openChooser}
        testID="interest-selection-edit"
      />
    ) : (
      <OutlinedButton
        label={translate('Profile-Interest-Select-Button')}
        style={styles.select}
        onPress={openChooser}
        testID="interest-selection-select"
      />
    );

  return (
    <View style={themed.box}>
      <Text style={[themed.title, readOnly && themed.soft]} testID="profile-interest-header">
        {translate('Profile-Interest-Header')}
      </Text>
      <Text style={themed.description} testID="profile-interest-description">
        {translate('Profile-Interest-Description')}
      </Text>
      <InterestList
        interestsList={isChosenInPlace ? all : selectedInterests}
        onPress={isChosenInPlace ? choices.handleInterestPress : undefined}
        testID="profile-interest-list"
      />
      {areMany && !readOnly && chooserButton}
    </View>
  );
}

const styles = StyleSheet.create({ edit: { alignSelf: 'flex-start' }, select: { alignSelf: 'center' } });
