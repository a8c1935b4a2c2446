import dayjs from 'dayjs';
import { useContext, useMemo } from 'react';
import { Streami18n } from 'stream-chat-expo';
import { LocaleContext, useLocale } from '@/localization/LocaleContext';
import { Logger } from '@/services/logging/logger';
import { getStreamChatTranslations } from './streamChatTranslations';

const logger = new Logger('useChatLocalization');

/**
 * Returns the translator for stream-chat-expo, with the event's language, the app's texts and its date library. Texts
 * that neither the app nor the library has in that language are English.
 */
export function useChatLocalization({ fullName }: { fullName?: string } = {}): Streami18n {
  const { stringsDictionary } = useContext(LocaleContext);
  const { locale, translate } = useLocale();
  return useMemo(
    () =>
      new Streami18n(
        {
          // Not the date library's code, such as "pt-br": the translator looks for texts under "pt-BR", and would miss
          // those of the app.
          language: locale,
          translationsForLanguage: getStreamChatTranslations(stringsDictionary ?? {}, translate, fullName),
          DateTimeParser: dayjs,
          logger: (line = '') => logger.info(line),
        },
        { fallbackLng: 'en' },
      ),
    [locale, stringsDictionary, translate, fullName],
  );
}
