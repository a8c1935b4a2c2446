import { downloadFile, openShareSheet } from '@/platform/storage/files';
import { openInNewScreen, shareFileAndroid, shareFileIOS } from './fileSharing';

jest.mock('@/platform/storage/files');

const file = {
  uri: 'file:///a',
  copyForOthers: async () => 'file:///copy',
  openInOtherApp: jest.fn(),
  delete: jest.fn(),
};
beforeEach(() => {
  jest.resetAllMocks();
  jest.mocked(downloadFile).mockResolvedValue(file);
});

test.each([
  ['completed', async () => true, 1],
  ['dismissed', async () => false, 0],
  ['failed', () => Promise.reject(new Error('busy')), 0],
])('the downloaded copy is deleted after a %s share', async (_, sheet, downloads) => {
  jest.mocked(openShareSheet).mockImplementation(() => {
    expect(file.delete).not.toHaveBeenCalled();
    return sheet();
  });
  const onComplete = jest.fn();
  await shareFileAndroid('https://a.b/c', 'Plan', 'PDF', () => true, onComplete);
  const content = { url: 'file:///copy', type: 'application/pdf', filename: 'Plan' };
  expect(openShareSheet).toHaveBeenCalledWith(content);
  expect(onComplete).toHaveBeenCalledTimes(downloads);
  expect(file.delete).toHaveBeenCalledTimes(1);
});

test('a file is not opened if the user has left it before the download ends', async () => {
  expect(await shareFileAndroid('https://a.b/c', 'Plan', 'PDF', () => false)).toBe(true);
  expect(await openInNewScreen('https://a.b/c', 'Plan', 'PDF', () => false)).toBe(true);
  expect(openShareSheet).not.toHaveBeenCalled();
  expect(file.openInOtherApp).not.toHaveBeenCalled();
});

test("a file's name can't lead to another folder, and contains nothing that Android refuses in URLs", async () => {
  expect(await openInNewScreen('https://a.b/c', '../../event [EN]', '/db', () => true)).toBe(true);
  expect(downloadFile).toHaveBeenCalledWith('https://a.b/c', '____event _EN_._db');
});

test('only files with a web URL are downloaded', async () => {
  expect(await shareFileIOS('file:///data/event.db', 'Plan', 'pdf', () => true)).toBe(false);
  expect(downloadFile).not.toHaveBeenCalled();
});

test('a name that is too long for phones is shortened', async () => {
  await openInNewScreen('https://a.b/c', 'แผนที่'.repeat(20), 'docx', () => true);
  expect(downloadFile).toHaveBeenCalledWith('https://a.b/c', `${'แผนที่'.repeat(13)}แผ.docx`);
});
