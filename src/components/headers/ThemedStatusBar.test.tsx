import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Button } from 'react-native';
import { createStackNavigator } from '@/app/navigators/createStackNavigator';
import { modalContentRoutes } from '@/app/navigators/modalContentRoutes';
import { readStatusBars } from '@/testing/readStatusBars';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { ConfirmationModal } from '../modals/ConfirmationModal';
import { TaskModal } from '../modals/TaskModal';
import { ThemedStatusBar } from './ThemedStatusBar';

function Page() {
  const { navigate, goBack } = useNavigation();
  const options = [{ label: 'Close', onPress: goBack }];
  const dialogs = {
    Clear: <Button title="Close" onPress={goBack} />,
    Question: <ConfirmationModal options={options} />,
    Task: <TaskModal options={options} />,
  };
  const [isVideoOpen, setIsVideoOpen] = useState(false);
  return (
    <>
      <ThemedStatusBar backgroundColor="#FFFFFF" />
      {isVideoOpen && <ThemedStatusBar backgroundColor="#1A2026" isHidden />}
      <Button title="Video" onPress={() => setIsVideoOpen(!isVideoOpen)} />
      {Object.entries(dialogs).map(([title, modalContent]) => (
        <Button key={title} title={title} onPress={() => navigate('ModalContent', { modalContent })} />
      ))}
    </>
  );
}

test('on iOS, all screens in all stacks follow the latest status bar, even below a dialog', async () => {
  const Inner = createStackNavigator({ Page: { screen: () => Page }, ...modalContentRoutes });
  const Outer = createStackNavigator({ Event: { screen: () => Inner } });
  renderWithTheme(
    <NavigationContainer>
      <Outer />
    </NavigationContainer>,
  );
  expect(readStatusBars()).toEqual(['dark', 'dark']);

  fireEvent.press(screen.getByText('Video'));
  expect(readStatusBars()).toEqual(['light, hidden', 'light, hidden']);
  fireEvent.press(screen.getByText('Video'));
  expect(readStatusBars()).toEqual(['dark', 'dark']);

  for (const [dialog, bar] of Object.entries({ Clear: 'dark', Question: 'light', Task: 'light' })) {
    fireEvent.press(screen.getByText(dialog));
    const close = await screen.findByText('Close');
    expect(readStatusBars()).toEqual([bar, bar, bar]);
    fireEvent.press(close);
    expect(readStatusBars()).toEqual(['dark', 'dark']);
  }
});
