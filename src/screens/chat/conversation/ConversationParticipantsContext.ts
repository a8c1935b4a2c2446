import { createContext } from 'react';
import type { ConversationAttendee } from '@/navigation/routeParams';
import type { AvatarPerson } from '../ChatAvatar';

/** The participants of a conversation, for components that stream-chat-expo renders. */
export const ConversationParticipantsContext = createContext<{
  sender: AvatarPerson;
  /** The other attendee. Has no photo if the attendee's profile is hidden. */
  recipient: Omit<ConversationAttendee, 'id'>;
  recipientName: string;
}>({ sender: {}, recipient: {}, recipientName: '' });
