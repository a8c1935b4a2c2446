import { operatingSystem } from '@/platform/device/operatingSystem';

/** Marks the chosen one of several buttons for screen readers. Browsers know only pressed buttons. */
export const getSelectedAriaProps = (isChosen: boolean) =>
  operatingSystem === 'web' ? { 'aria-pressed': isChosen || undefined } : { 'aria-selected': isChosen };
