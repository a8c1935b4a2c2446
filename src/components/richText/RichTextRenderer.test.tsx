import { act, fireEvent, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import * as alert from '@/platform/views/alert';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { handleRTRLink } from './handleRTRLink';
import { RichTextRenderer } from './RichTextRenderer';

const openURL = jest.spyOn(Linking, 'openURL');
const showAlert = jest.spyOn(alert, 'showAlert').mockReturnValue();

const pressLink = async (data: object) => {
  renderWithTheme(
    <RichTextRenderer
      editorData={{
        version: 1,
        content: {
          blocks: [{ type: 'unstyled', text: 'Press me', entityRanges: [{ offset: 0, length: 8, key: 0 }] }],
          entityMap: { 0: { type: 'LINK', data } },
        },
      }}
      handleEntity={handleRTRLink}
    />,
  );
  await act(async () => fireEvent.press(screen.getByText('Press me'), { preventDefault: () => undefined }));
};

beforeEach(() => jest.clearAllMocks());

const mail = { type: 'EMAIL_ADDRESS', subjectLine: 'Q&A cc=all' };

test.each([
  [{ type: 'WEB_ADDRESS', url: 'https://a.b/c?d' }, 'https://a.b/c?d'],
  [{ type: 'WEB_ADDRESS', url: ' a.b:80/c?d=https://e' }, 'https://a.b:80/c?d=https://e'],
  [{ ...mail, url: 'mailto:a@b.c' }, 'mailto:a@b.c?subject=Q%26A%20cc%3Dall'],
  [{ ...mail, url: 'mailto:a@b.c?cc=d@e.f' }, 'mailto:a@b.c?cc=d@e.f&subject=Q%26A%20cc%3Dall'],
  [{ type: 'EMAIL_ADDRESS', url: 'mailto:a@b.c' }, 'mailto:a@b.c'],
])('the link %j opens "%s"', async (data, url) => {
  openURL.mockResolvedValueOnce(undefined);
  await pressLink(data);
  expect(openURL.mock.calls).toEqual([[url]]);
  expect(showAlert).not.toHaveBeenCalled();
});

test.each(['intent://a#Intent;end', 'javascript:steal()', ''])('the link "%s" is refused', async (url) => {
  await pressLink({ type: 'WEB_ADDRESS', url });
  expect(openURL).not.toHaveBeenCalled();
  expect(showAlert).toHaveBeenCalledTimes(1);
});

test('an alert shows if no app on the phone can open a link', async () => {
  openURL.mockRejectedValueOnce(new Error('No app'));
  await pressLink({ type: 'WEB_ADDRESS', url: 'https://a.b' });
  expect(showAlert).toHaveBeenCalledTimes(1);
});

const blocks = [{ type: 'unstyled', text: 'House rules', inlineStyleRanges: 7 }, null, { text: {} }];

test.each([{ version: 1, content: { blocks } }, { blocks }])(
  'the text of malformed editor data is still shown',
  (data) => {
    renderWithTheme(<RichTextRenderer editorData={data} />);
    expect(screen.getByText('House rules')).toBeOnTheScreen();
  },
);

test.each([
  ['#123456', '#FFFFFF'],
  ['#FFFF00', 'rgba(26,32,38,0.7)'],
  ['transparent', 'rgba(26,32,38,0.7)'],
])('text with the background color %s is readable', (background, color) => {
  const inlineStyleRanges = [{ offset: 0, length: 4, style: `bgcolor-${background}` }];
  const content = { blocks: [{ type: 'unstyled', text: 'Note', inlineStyleRanges }], entityMap: {} };
  renderWithTheme(<RichTextRenderer editorData={{ version: 1, content }} />);
  expect(screen.getByText('Note')).toHaveStyle({ backgroundColor: background, color });
});
