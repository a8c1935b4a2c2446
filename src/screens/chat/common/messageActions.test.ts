import { getMenuActions } from './messageActions';

test.each([
  ['received', true, 'Hi', ['edit', 'copy', 'delete']],
  ['received', true, '', ['edit', 'delete']],
  ['received', false, 'Hi', []],
  ['sending', true, 'Hi', ['copy']],
  ['failed', true, 'Hi', ['resend', 'copy', 'delete']],
])(
  'the menu of a message offers only possible actions (status: %s, own: %s, text: "%s")',
  (status, isMine, text, actions) => {
    const list = { own: ['edit', 'copy', 'delete'], others: [null] } as const;
    expect(getMenuActions({ status, type: 'regular', text }, isMine, list)).toEqual(actions);
  },
);
