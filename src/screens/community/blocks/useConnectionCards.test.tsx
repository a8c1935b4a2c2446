import { renderHook } from '@testing-library/react-native';
import { useConnectionCards } from './useConnectionCards';

test('cards keep their order, but show the current data of the list', () => {
  const ben = { contactId: 'ben', fullName: 'Ben Okoro' };
  const cleo = { contactId: 'cleo', fullName: 'Cleo Okoro' };
  const { result, rerender } = renderHook((list: (typeof ben)[]) => useConnectionCards(list), {
    initialProps: [ben, cleo],
  });
  rerender([cleo, { ...ben, fullName: 'Okoro Ben' }]);
  expect(result.current.cards.map(({ fullName }) => fullName)).toEqual(['Okoro Ben', 'Cleo Okoro']);
});
