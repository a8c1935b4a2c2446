import { translate } from '@/localization/appTranslation';
import { getMessageLine } from './previewTexts';

test.each([
  [false, { id: 'ben', name: 'Ben' }, undefined, 'Hi'],
  [true, { id: 'ben', name: 'Ben' }, undefined, 'Ben: Hi'],
  [true, { id: 'ada', name: 'Ada' }, undefined, 'You: Hi'],
  [true, { id: 'ben', name: 'Ben' }, '2030-05-01', 'Message deleted'],
])(
  'the list shows the last message of a conversation (group: %s, sender: %j, deleted: %s)',
  (isGroup, user, deleted_at, line) => {
    expect(getMessageLine({ text: 'Hi', user, deleted_at }, { isGroup, ownId: 'ada', translate })).toBe(line);
  },
);
