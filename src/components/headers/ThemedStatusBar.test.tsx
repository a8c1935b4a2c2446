import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Button, Text } from 'react-native';
import { createStackNavigator } from '@/app/navigators/createStackNavigator';
import { modalContentRoutes } from '@/app/navigators/modalContentRoutes';
import { readStatusBars } from '@/testing/readStatusBars';
import { showThemed } from '@/testing/showThemed';
import { ThemedStatusBar } from './ThemedStatusBar';

function Page() {
  const { navigate } = useNavigation();
  const [isVideoOpen, setIsVideoOpen] = useState(false);
  return (
    <>
      <ThemedStatusBar ground="#FFFFFF" />
      {isVideoOpen && <ThemedStatusBar ground="#1A2026" isHidden />}
      <Button title="Video" onPress={() => setIsVideoOpen(!isVideoOpen)} />
      <Button
        title="Question"
        onPress={() => navigate('ModalContent', { modalContent: <Text>Sure?</Text> })}
      />
    </>
  );
}

test('on iOS all screens in all stacks follow the last status bar, also beneath a dialog', () => {
  const Inner = createStackNavigator({ Page: { screen: () => Page }, ...modalContentRoutes });
  const Outer = createStackNavigator({ Event: { screen: () => Inner } });
  showThemed(
    <NavigationContainer>
      <Outer />
    </NavigationContainer>,
  );
  expect(readStatusBars()).toEqual(['dark', 'dark']);

  fireEvent.press(screen.getByText('Video'));
  expect(readStatusBars()).toEqual(['light, hidden', 'light, hidden']);
  fireEvent.press(screen.getByText('Video'));
  expect(readStatusBars()).toEqual(['dark', 'dark']);

  fireEvent.press(screen.getByText('Question'));
  expect(screen.getByText('Sure?')).toBeOnTheScreen();
  expect(readStatusBars()).toEqual(['dark', 'dark', 'dark']);
});
