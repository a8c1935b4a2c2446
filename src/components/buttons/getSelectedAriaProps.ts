import { operatingSystem } from '@/platform/device/operatingSystem';

/**
 * Returns the properties that tell screen readers which of several buttons is selected. In browsers, buttons can't be
 * selected, only pressed.
 */
export const getSelectedAriaProps = (isChosen: boolean) =>
  operatingSystem === 'web' ? { 'aria-pressed': isChosen || undefined } : { 'aria-selected': isChosen };
