import { fireEvent, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { setUpPhone } from '@/testing/setUpPhone';
import { createTestEvent } from '../../../sandbox/testEvent';
import { GameStats, Headline, PrimaryAddress } from './profileBlocks';

const phone = setUpPhone(createTestEvent());

test('a truncated headline has a button that shows the rest', async () => {
  await phone.renderScreen(() => <Headline headlineText={'a'.repeat(221)} />);
  const views = screen.getByTestId('headline-description').findAllByType(View);
  for (const [position, copy] of views.filter(({ props }) => props.onLayout).entries()) {
    fireEvent(copy, 'layout', { nativeEvent: { layout: { height: 234 + position * 26 } } });
  }
  expect(await screen.findByText('Show more')).toBeOnTheScreen();
});

test.each([
  [{ city: 'Bergen', state: 'Vestland', country: 'Norway' }, 'Bergen, Vestland, \nNorway'],
  [{ state: 'Vestland', country: 'Norway' }, 'Vestland, \nNorway'],
  [{ city: '', country: 'Norway' }, 'Norway'],
])('the address %j is shown as %j', async (address, shown) => {
  await phone.renderScreen(() => <PrimaryAddress {...address} />);
  expect(screen.getByText(/Norway/).props.children).toBe(shown);
});

test.each([
  [3, '3rd place / 1 pt'],
  [0, '1 pt'],
])('for rank %i, the game record shows "%s"', async (rank, shown) => {
  await phone.renderScreen(() => <GameStats rank={rank} totalPoints={1} playerAchievementStickerInfo={[]} />);
  expect(screen.getByTestId('game-stats-rank')).toHaveTextContent(shown);
});
