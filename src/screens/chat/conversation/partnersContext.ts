import { createContext } from 'react';
import type { ConversationAttendee } from '@/navigation/routeParams';
import type { Pictured } from '../ChatAvatar';

/** Who talks, for the parts that the kit places. */
export const PartnersContext = createContext<{
  sender: Pictured;
  /** Without a photo if hidden. */
  recipient: Omit<ConversationAttendee, 'id'>;
  recipientName: string;
}>({ sender: {}, recipient: {}, recipientName: '' });
