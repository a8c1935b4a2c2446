import { screen } from '@testing-library/react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { QACurrentQuestion } from './QACurrentQuestion';
import { QAQuestionCard } from './QAQuestionCard';
import type { QAQuestion } from './question';

const question = { id: 'why', text: 'Why?', firstName: 'Bo', lastName: 'Lund', attendeeName: 'Bo Lund' };

test('an anonymous question never shows a name, even if its record contains one', () => {
  renderWithTheme(
    <>
      <QACurrentQuestion {...question} isAnonymous />
      <QAQuestionCard question={{ ...question, isAnonymous: true }} isModeratorView />
    </>,
  );
  expect(screen.getAllByText('Why?')).toHaveLength(2);
  expect(screen.queryByText(/Lund/)).toBeNull();
});

test.each<[Partial<QAQuestion>, string[]]>([
  [{ status: 'pending' }, ['Approve', 'Decline']],
  [{ status: 'approved' }, ['Decline', 'Write response', 'Display question']],
  [{ status: 'approved', displayDateTime: '10:00' }, ['Decline', 'Edit response', 'Display question']],
  [{ status: 'declined' }, ['Move to approved']],
  [{ status: 'declined', displayDateTime: '10:00' }, ['Move to answered']],
])('for the question %j, a moderator has the buttons %j', (state, actions) => {
  renderWithTheme(<QAQuestionCard question={{ id: 'why', text: 'Why?', ...state }} isModeratorView />);
  expect(screen.getAllByRole('button')).toEqual(actions.map((name) => screen.getByRole('button', { name })));
});
