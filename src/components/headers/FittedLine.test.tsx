import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { FittedLine } from './FittedLine';

test.each([
  [200, 120, 34, 1],
  [200, 250, 34, 0.8],
  // On phones, the width of two lines is that of the wider one.
  [200, 190, 68, 0.75],
  // A screen that isn't visible has no width.
  [0, 250, 34, 1],
])('in a width of %i points, a text of %i by %i points is scaled by %f', (room, width, height, scale) => {
  render(
    <FittedLine>
      <Text>Scheduling Conflicts</Text>
    </FittedLine>,
  );
  const layOut = (layout: { width: number; height: number }) => ({ nativeEvent: { layout } });
  fireEvent(screen.getByText('Scheduling Conflicts'), 'layout', layOut({ width, height }));
  fireEvent(screen.root, 'layout', layOut({ width: room, height }));
  expect(screen.UNSAFE_getAllByType(View)[1]?.props.style).toContainEqual({ transform: [{ scale }] });
});
