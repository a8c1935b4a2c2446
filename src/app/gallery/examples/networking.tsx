/*
 * Shows the cards and menus for meeting other attendees: invitations, connections, recommendations
 * and prompts about one's profile. The cards that need a full attendee record get it from toItem,
 * while others take the sample person directly. Callbacks are stubs that do nothing or report
 * success, so pressing a button reaches no server. The invitation alone keeps state, which brings
 * the card back after it has been answered.
 */
import { useState } from 'react';
import { ConnectionCard } from '@/components/connectionCards/ConnectionCard';
import { NoMoreConnectionsCard, NoMorePendingCard } from '@/components/connectionCards/LastCarouselCard';
import { PendingConnectionCard } from '@/components/connectionCards/PendingConnectionCard';
import { Icon } from '@/components/icons/Icon';
import { BottomSheetModal } from '@/components/menus/BottomSheetModal';
import { BriefProfileCard } from '@/components/profileBlockCards/BriefProfileCard';
import { HiddenAttendeeCard } from '@/components/profileBlockCards/HiddenAttendeeCard';
import { IncompleteProfileCard } from '@/components/profileBlockCards/IncompleteProfileCard';
import { AttendeeCarousel } from '@/components/recommendationCards/AttendeeCarousel';
import { ProfileBlock } from '@/screens/community/blocks/ProfileBlock';
import type { Examples } from '../example';
import type { SampleTexts } from '../sampleTexts';

/**
 * Passed as the full list of field groups to the incomplete profile card, next to an attendee
 * whose bio is blank.
 */
const FIELD_GROUPS = ['firstName', 'lastName', 'company', 'title', 'headline', 'socialMedia', 'location'];

const nothing = () => undefined;
/**
 * Has the asynchronous shape of a request and resolves at once with success, so accepting and
 * denying both take the successful path and onError is not needed.
 */
const succeed = async () => ({ success: true });

/**
 * The spread comes first so that the fixed ids and the joined fullName win over fields of the same
 * name in person. Every item gets the same ids, so two of them can't be told apart by id in one
 * list.
 */
const toItem = ({ person }: SampleTexts) => ({
  ...person,
  id: 'attendee',
  contactId: 'contact',
  fullName: `${person.firstName} ${person.lastName}`,
});

/**
 * The carousel needs several people from a single sample person, so it uses each option as an id
 * and as a subtitle and repeats the same full name as the title. The options must differ for those
 * ids to be unique.
 */
export const networking: Examples = {
  'A menu of actions': ({ texts }) => (
    <BottomSheetModal
      sourceItem={<Icon name="connected" useOriginalColor />}
      menuItems={texts.options.map((text) => ({ id: text, text, icon: 'profile_medium' as const }))}
    />
  ),
  'An invitation': function Invitation({ texts }) {
    // Counts the answers and serves as the card's key. When the card asks to be removed, the key
    // goes from 0 to 1, and React discards the old card with its state and mounts a fresh one.
    // Without the changing key the card would stay in its answered state.
    const [answered, setAnswered] = useState(0);
    return (
      <PendingConnectionCard
        key={answered}
        item={toItem(texts)}
        onItemPress={nothing}
        onAcceptRequest={succeed}
        onDenyRequest={succeed}
        onError={nothing}
        removeItemFromArray={() => setAnswered(answered + 1)}
        setConnectToastVisible={nothing}
      />
    );
  },
  'A connection': ({ texts }) => (
    <ConnectionCard
      item={toItem(texts)}
      onItemPress={nothing}
      buttonActions={{ onPressAppointment: nothing, onPressMessage: nothing }}
      messageEnabled
    />
  ),
  'After the invitations': () => <NoMorePendingCard onViewConnectionsPress={nothing} />,
  'After the connections': () => <NoMoreConnectionsCard onViewConnectionsPress={nothing} />,
  'People to meet': ({ texts }) => (
    <AttendeeCarousel
      attendeeList={texts.options.map((id) => ({ id, title: toItem(texts).fullName, subtitle1: id }))}
    />
  ),
  'The prompt about the own profile': ({ texts }) => (
    <ProfileBlock
      viewed
      animationEnabled={false}
      attendee={toItem(texts)}
      isAttendeeHidden={false}
      openProfile={nothing}
      openEditProfile={nothing}
      editProfileVisibility={nothing}
    />
  ),
  'A hidden profile': ({ texts }) => <HiddenAttendeeCard attendee={texts.person} />,
  'A profile without a photo': ({ texts }) => <BriefProfileCard item={toItem(texts)} onItemPress={nothing} />,
  'An incomplete profile': ({ texts }) => (
    <IncompleteProfileCard
      attendee={{ ...texts.person, bio: '' }}
      allFieldGroupNames={FIELD_GROUPS}
      viewed
      onItemPress={nothing}
    />
  ),
};
