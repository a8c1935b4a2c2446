import dayjs from 'dayjs';
import { useContext, useMemo } from 'react';
import { Streami18n } from 'stream-chat-expo';
import { LocaleContext, useLocale } from '@/localization/LocaleContext';
import { Logger } from '@/services/logging/logger';
import { getStreamChatTranslations } from './streamChatTranslations';

const logger = new Logger('useChatLocalization');

/** Gives the kit the event's language, and the app's texts and date library. What neither has is English. */
export function useChatLocalization({ fullName }: { fullName?: string } = {}): Streami18n {
  const { stringsDictionary } = useContext(LocaleContext);
  const { locale, translate } = useLocale();
  return useMemo(
    () =>
      new Streami18n(
        {
          // Not the date library's name for it: the kit would miss texts that are filed under "pt-br".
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
