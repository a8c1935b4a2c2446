import { useMemo, useState } from 'react';
import { HeaderTextButton } from '@/components/headers/HeaderButton';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { BelowHeader, EmptyBody } from '@/components/screen/bodies';
import { useLocale } from '@/localization/LocaleContext';
import type { AttendeeRow } from '@/shared/attendeeSearch/attendeeRows';
import { GROUP_PARTICIPANT_LIMIT } from '../channelMembers';
import { withMessagingAccess } from '../withMessagingAccess';
import { MessagesSearchInput } from './MessagesSearchInput';
import { RecipientResults } from './RecipientResults';
import { SelectedParticipantList } from './SelectedParticipantList';
import { useRecipientSearch } from './useRecipientSearch';

const TEST_ID = 'new-message';

function GroupPicker() {
  const { translate } = useLocale();
  const [term, setTerm] = useState('');
  const [participants, setParticipants] = useState<AttendeeRow[]>([]);
  const chosenIds = useMemo(() => new Set(participants.map(({ id }) => id)), [participants]);
  const search = useRecipientSearch(term, chosenIds);
  const hasChosen = participants.length > 0;

  const add = (attendee: AttendeeRow) =>
    setParticipants((chosen) =>
      chosen.some(({ id }) => id === attendee.id) ? chosen : [...chosen, attendee],
    );
  const remove = (id: string) => setParticipants((chosen) => chosen.filter((other) => other.id !== id));

  return (
    <AnimatedScreen
      title={translate('Profile-Menu-Messages-NewMessage')}
      // The button does nothing, because the service has no way to create a group.
      headerRight={
        hasChosen ? (
          <HeaderTextButton label={translate('Universal-Next')} testID="new-message-next-button" />
        ) : undefined
      }
    >
      {({ headerHeight }) => (
        <BelowHeader headerHeight={headerHeight}>
          <MessagesSearchInput value={term} onChangeText={setTerm} testID={TEST_ID} />
          {hasChosen && <SelectedParticipantList participants={participants} onDismissParticipant={remove} />}
          {participants.length >= GROUP_PARTICIPANT_LIMIT ? (
            <EmptyBody
              headerHeight={0}
              title={translate('GroupMessaging-LimitReached-Title')}
              subtitle={translate('GroupMessaging-LimitReached-Subtitle')}
            />
          ) : (
            <RecipientResults term={term} search={search} onSelect={add} testID={TEST_ID} />
          )}
        </BelowHeader>
      )}
    </AnimatedScreen>
  );
}

/**
 * Collects the participants of a new group. The list of messages opens this screen only if groups are switched on in
 * the developer tools.
 */
export const NewMessageScreenV2 = withMessagingAccess(GroupPicker);
