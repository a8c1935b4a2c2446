import { createContext } from 'react';
import type { ConversationAttendee } from '@/navigation/routeParams';
import type { AvatarPerson } from '../ChatAvatar';

/** Who talks, for the parts that the kit places. */
export const ConversationParticipantsContext = createContext<{
  sender: AvatarPerson;
  /** Without a photo if hidden. */
  recipient: Omit<ConversationAttendee, 'id'>;
  recipientName: string;
}>({ sender: {}, recipient: {}, recipientName: '' });
