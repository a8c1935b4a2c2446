import type { ReactNode } from 'react';

/** The place of push messages, which are not received yet. */
export const NotificationProvider = ({ children }: { children: ReactNode }) => children;
