import { useContext, useMemo } from 'react';
import { Streami18n } from 'stream-chat-expo';
import { chatDateSettings } from '@/localization/appTranslation';
import { LocaleContext, useLocale } from '@/localization/localeContext';
import { Logger } from '@/services/logging/logger';
import { getKitTexts } from './chatTexts';

const logger = new Logger('useChatLocalization');

/** Gives the kit the app's texts, language and date library. What neither has is English. */
export function useChatLocalization({ fullName }: { fullName?: string } = {}): Streami18n {
  const { stringsDictionary } = useContext(LocaleContext);
  const { translate } = useLocale();
  return useMemo(
    () =>
      new Streami18n(
        {
          language: chatDateSettings.globalLocale,
          translationsForLanguage: getKitTexts(stringsDictionary ?? {}, translate, fullName),
          DateTimeParser: chatDateSettings.globalMoment,
          logger: (line = '') => logger.info(line),
        },
        { fallbackLng: 'en' },
      ),
    [stringsDictionary, translate, fullName],
  );
}
