import type { ReactNode } from 'react';

/** The place of the live streams' status, which is not followed yet. */
export const WebcastStreamStatusProvider = ({ children }: { children: ReactNode }) => children;
