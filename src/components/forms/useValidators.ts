import { useMemo, useRef } from 'react';
import { useLocale } from '@/localization/LocaleContext';
import { createValidators } from './validators';

/**
 * Returns the validators for the fields of all forms. When the language changes, messages that are already visible
 * change as well.
 */
export function useValidators() {
  const { translate } = useLocale();
  const latest = useRef(translate);
  latest.current = translate;
  return useMemo(() => createValidators((...message) => latest.current(...message)), []);
}
