import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { FittedLine } from './FittedLine';

test.each([
  [200, 120, 1],
  [200, 250, 0.8],
  // A screen that is out of sight has no width.
  [0, 250, 1],
])('in %i points, a line of %i is drawn at %f of its size', (room, line, scale) => {
  render(
    <FittedLine>
      <Text>Scheduling Conflicts</Text>
    </FittedLine>,
  );
  const layOut = (width: number) => ({ nativeEvent: { layout: { width } } });
  fireEvent(screen.getByText('Scheduling Conflicts'), 'layout', layOut(line));
  fireEvent(screen.root, 'layout', layOut(room));
  expect(screen.UNSAFE_getAllByType(View)[1]?.props.style).toContainEqual({ transform: [{ scale }] });
});
