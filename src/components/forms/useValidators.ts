import { useMemo, useRef } from 'react';
import { useLocale } from '@/localization/LocaleContext';
import { createValidators } from './validators';

/** The checks of every form's fields. A message that stays under its field follows the language. */
export function useValidators() {
  const { translate } = useLocale();
  const latest = useRef(translate);
  latest.current = translate;
  return useMemo(() => createValidators((...message) => latest.current(...message)), []);
}
