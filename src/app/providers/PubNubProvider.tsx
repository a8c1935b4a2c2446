import type { ReactNode } from 'react';

/** The place of the announcement channels, which are not connected yet. */
export const PubNubProvider = ({ children }: { children: ReactNode }) => children;
