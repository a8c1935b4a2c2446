import { fireEvent, screen } from '@testing-library/react-native';
import { setUpPhone } from '@/testing/setUpPhone';
import { createTestEvent } from '../../../../sandbox/testEvent';
import { Interests } from './Interests';
import { ProfessionalInterestEdit } from './ProfessionalInterestEdit';

const phone = setUpPhone(createTestEvent());

const names = Array.from({ length: 30 }, (_, index) => `Tag ${index + 10}`);

test('common interests come first, and the last six show only after a press on "Show more"', async () => {
  const interests = names.map((text) => ({ id: text, text, commonInterest: text === 'Tag 39' })).reverse();
  await phone.renderScreen(() => <Interests attendeeInterests={interests} />);
  const shown = () => screen.getAllByText(/^Tag/).map(({ props }) => props.children);
  expect(shown()).toEqual(['Tag 39', ...names.slice(0, 23)]);
  fireEvent.press(screen.getByText('Show more'));
  expect(shown()).toHaveLength(30);
});

test('interests that are selected in the dialog count only after confirmation', async () => {
  const tags = names.map((id) => ({ id, contentTagText: id }));
  await phone.renderScreen(() => (
    <ProfessionalInterestEdit interests={tags} attendeeInterests={[{ id: 'gone' }]} />
  ));
  for (const [tag, button] of [
    ['Tag 11', 'close'],
    ['Tag 12', 'confirm'],
  ] as const) {
    fireEvent.press(await screen.findByText('Select interests'));
    fireEvent.press(await screen.findByText(tag));
    fireEvent.press(screen.getByTestId(`interest-selection-${button}`));
  }
  await screen.findByText('Edit professional interests');
  expect(screen.getByText(/^Tag/)).toHaveTextContent('Tag 12');
});
