import { StyleSheet, View } from 'react-native';
import { ContactDetailSection } from '@/components/contactDetail/ContactDetailSection';
import { PhotoCard } from '@/components/photoCards/PhotoCard';
import { PhotoCardList } from '@/components/photoCards/PhotoCardList';
import { EmptyStateInline } from '@/components/states/EmptyStateInline';
import { injectTestId } from '@/components/testIds';
import { useLocale } from '@/localization/LocaleContext';
import { formatPerson } from '@/shared/people/formatPerson';
import type { BoothStaff } from './detailQueries';

const PLACEHOLDER = 'generic_card_placeholder';
const MAX_STACKED_CONTACTS = 2;

interface Props {
  staff: BoothStaff;
  onContactPress: (attendeeId: string) => void;
}

export function ContactDetailContacts({ staff, onContactPress }: Props) {
  const { translate } = useLocale();
  const cards = staff.map(({ attendeeId, profileImageUrl, firstName, lastName, title, company }) => ({
    id: attendeeId,
    imageURL: profileImageUrl ?? undefined,
    title: formatPerson.fullName({ person: { firstName, lastName }, translate }),
    subtitle1:
      title && company
        ? translate('ExhibitorInfoScreen-Staff-Subheading', { title, company })
        : title || company || undefined,
  }));

  return (
    <ContactDetailSection title={translate('ExhibitorDetail-Sections-Contacts')}>
      {cards.length > MAX_STACKED_CONTACTS ? (
        <PhotoCardList
          items={cards}
          horizontal
          isMiniature
          placeholderName={PLACEHOLDER}
          itemPressed={({ id }) => onContactPress(id)}
          customContentStyle={layout.row}
        />
      ) : (
        <View {...injectTestId('contact-vertical-list')} style={layout.column}>
          {cards.map((card) => (
            <PhotoCard
              key={card.id}
              {...card}
              horizontal
              isMiniature
              growsWithText
              placeholderName={PLACEHOLDER}
              onPress={({ id }) => onContactPress(id)}
            />
          ))}
        </View>
      )}
    </ContactDetailSection>
  );
}

export function LockedStaff({ onLoginPress }: { onLoginPress: () => void }) {
  const { translate } = useLocale();
  return (
    <ContactDetailSection title={translate('ExhibitorDetail-Sections-Contacts')}>
      <EmptyStateInline
        iconName="lock_medium"
        title={translate('DetailScreens-Sections-Contacts-LoginPrompt-Title')}
        subtitle={translate('ExhibitorDetail-Sections-Contacts-LoginPrompt-Body')}
        action={{
          label: translate('DetailScreens-Sections-Contacts-LoginPrompt-Link'),
          onPress: onLoginPress,
        }}
        testID="contact-detail-locked-staff"
      />
    </ContactDetailSection>
  );
}

const layout = StyleSheet.create({ row: { paddingLeft: 0 }, column: { gap: 8 } });
