import type { ReactNode } from 'react';

/**
 * Marks content that screen readers go through element by element. They do so by default, so the component only renders
 * its children.
 */
export const AccessibilityNavigationWrapper = ({ children }: { children?: ReactNode }) => children;
