import type { ReactNode } from 'react';

/** Marks contents that screen readers go through one by one, which they do without help. */
export const AccessibilityNavigationWrapper = ({ children }: { children?: ReactNode }) => children;
