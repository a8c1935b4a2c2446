import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { LocaleContext } from '@/localization/LocaleContext';
import { strings } from '@/localization/strings';
import { useChatLocalization } from './useChatLocalization';

// In Jest, only the translator of stream-chat-expo loads.
jest.mock('stream-chat-expo', () => {
  const { dirname } = require('node:path');
  const paths = [dirname(require.resolve('stream-chat-expo/package.json'))];
  const core = dirname(require.resolve('stream-chat-react-native-core/package.json', { paths }));
  return require(`${core}/lib/commonjs/utils/i18n/Streami18n`);
});

// The translator logs an advertisement.
jest.spyOn(console, 'info').mockImplementation();

test.each([
  ['de-DE', 'Nachricht', 'Loading...'],
  ['fr-CA', 'Message', 'Chargement...'],
  ['pt-BR', 'Mensagem', 'Carregando...'],
  ['zh-Hant', '訊息', 'Loading...'],
])(
  "the chat has the app's texts in %s, and those of stream-chat-expo where the app has none",
  async (locale, ...texts) => {
    const state = { locale, stringsDictionary: strings[locale]?.() };
    const wrapper = ({ children }: { children: ReactNode }) => (
      <LocaleContext value={state}>{children}</LocaleContext>
    );
    const { t } = await renderHook(useChatLocalization, { wrapper }).result.current.getTranslators();
    expect([t('Send a message'), t('Loading...')]).toEqual(texts);
  },
);
