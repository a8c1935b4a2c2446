import { File } from 'expo-file-system';
import { download } from './download';

jest.mock('expo-file-system', () => ({
  File: { createDownloadTask: jest.fn(() => ({ downloadAsync: async () => null })) },
}));

test.each([
  ['https://a.b/Agenda [EN] 100%.pdf?x=a|b', 'https://a.b/Agenda%20%5BEN%5D%20100%25.pdf?x=a%7Cb'],
  ['https://ä.b/a%20b,ü.pdf?sign=%2F+x&y[]=1', 'https://ä.b/a%20b,%C3%BC.pdf?sign=%2F+x&y%5B%5D=1'],
])('%s is requested as %s', async (url, requested) => {
  await download(url, {} as File);
  expect(jest.mocked(File.createDownloadTask).mock.lastCall?.[0]).toBe(requested);
});
