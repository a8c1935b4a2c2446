/*
 * Drives the image picker through its iOS action sheet, with the camera, the photo library and the
 * image conversion mocked. `choose` renders the picker, opens the sheet and selects one option,
 * after which each test checks the returned pictures, the permission handling or the alert. The
 * mocked functions must get their results before `choose` is called, because the selection happens
 * while the sheet opens.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import {
  getCameraPermissionsAsync,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import { createRef } from 'react';
import * as native from 'react-native';
import type { ActionSheetHandle } from '@/components/menus/ActionSheet';
import { setUpPhone } from '@/testing/setUpPhone';
import { createTestEvent } from '../../../sandbox/testEvent';
import { ImagePicker } from './ImagePicker';

jest.mock('expo-image-picker', () => ({
  getCameraPermissionsAsync: jest.fn(),
  requestCameraPermissionsAsync: jest.fn(),
  launchCameraAsync: jest.fn(),
  launchImageLibraryAsync: jest.fn(),
}));
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: {},
  ImageManipulator: {
    // The conversion returns the URI it was given, so a photo "a" is expected back with the path
    // "a".
    manipulate: (uri: string) => ({ renderAsync: async () => ({ saveAsync: async () => ({ uri }) }) }),
  },
}));

const phone = setUpPhone(createTestEvent());
/**
 * The positions of the two options in the action sheet, as passed to its callback.
 */
const [CAMERA, LIBRARY] = [0, 1];
const onConverting = jest.fn();

async function choose(position: number): Promise<jest.Mock> {
  const onPicked = jest.fn();
  const picker = createRef<ActionSheetHandle>();
  // The mocked sheet answers immediately with the wanted position, as if the user had tapped that
  // option.
  jest
    .spyOn(native.ActionSheetIOS, 'showActionSheetWithOptions')
    .mockImplementation((_, onPress) => onPress(position));
  // One mock receives the pictures from both sources, so the tests can treat the camera and the
  // library alike.
  await phone.renderScreen(() => (
    <ImagePicker
      ref={picker}
      options={{ multiple: true, maxFiles: 2 }}
      onTakePicture={onPicked}
      onSelectedPictures={onPicked}
      onConverting={onConverting}
    />
  ));
  await act(async () => picker.current?.show());
  return onPicked;
}

test('reports that it converts the chosen photos, and returns no more than `maxFiles`', async () => {
  // The library returns three photos although `maxFiles` is 2, so "c" must be dropped. The other
  // two arrive as separate arguments, not as an array.
  const assets = ['a', 'b', 'c'].map((uri) => ({ uri, width: 10, height: 10 }));
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets });
  const onPicked = await choose(LIBRARY);
  await waitFor(() =>
    expect(onPicked).toHaveBeenCalledWith(
      { path: 'a', mime: 'image/jpeg' },
      { path: 'b', mime: 'image/jpeg' },
    ),
  );
  // The converting state must be switched on once and off once for the whole selection, not for
  // each photo.
  expect(onConverting.mock.calls).toEqual([[true], [false]]);
});

test('offers to open the system settings if the camera permission is blocked', async () => {
  // The first answer is the same as in the next test. What differs is the result of the request: a
  // refusal here leads to the offer of the settings, and the camera must not start.
  (getCameraPermissionsAsync as jest.Mock).mockResolvedValue({ granted: false, canAskAgain: false });
  (requestCameraPermissionsAsync as jest.Mock).mockResolvedValue({ granted: false });
  const openSettings = jest.spyOn(native.Linking, 'openSettings').mockResolvedValue();
  await choose(CAMERA);
  fireEvent.press(await screen.findByText('Open settings'));
  expect(openSettings).toHaveBeenCalled();
  expect(launchCameraAsync).not.toHaveBeenCalled();
});

test('requests the camera permission again after a one-time permission has expired', async () => {
  // `canAskAgain: false` alone must not count as blocked. The picker has to make the request
  // anyway, and its success opens the camera.
  (getCameraPermissionsAsync as jest.Mock).mockResolvedValue({ granted: false, canAskAgain: false });
  (requestCameraPermissionsAsync as jest.Mock).mockResolvedValue({ granted: true });
  const assets = [{ uri: 'me', width: 10, height: 10 }];
  jest.mocked(launchCameraAsync).mockResolvedValue({ canceled: false, assets });
  const onPicked = await choose(CAMERA);
  await waitFor(() => expect(onPicked).toHaveBeenCalledWith({ path: 'me', mime: 'image/jpeg' }));
});

test("shows an alert if a photo can't be loaded", async () => {
  // The library call itself rejects, and the user must get a message rather than a picker that
  // silently does nothing.
  jest.mocked(launchImageLibraryAsync).mockRejectedValue(new Error('No room'));
  await choose(LIBRARY);
  await screen.findByText('Something went wrong');
});
