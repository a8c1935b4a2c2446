import { type Ref, useImperativeHandle, useRef } from 'react';
// biome-ignore lint/correctness/useReactNativePlatformComponents: it is called on iOS only
import { ActionSheetIOS } from 'react-native';
import { ActionSheet, type ActionSheetHandle } from '@/components/menus/ActionSheet';
import { useLocale } from '@/localization/LocaleContext';
import { deviceInfo } from '@/platform/device/deviceInfo';
import { operatingSystem } from '@/platform/device/operatingSystem';
import {
  type ImageKind,
  type ImagePickerOptions,
  type PickedImage,
  pickImages,
} from '@/platform/images/imagePicker';
import { Logger } from '@/services/logging/logger';
import { useFailureAlert } from '../alerts/useFailureAlert';
import { useShowAlert } from '../alerts/useShowAlert';
import { openSystemSettings } from '../openSystemSettings';

interface Props {
  ref: Ref<ActionSheetHandle>;
  options?: Partial<ImagePickerOptions>;
  onTakePicture: (image: PickedImage) => void;
  onSelectedPictures: (image: PickedImage, ...more: PickedImage[]) => void;
  /** Called with true when the user has chosen photos that still have to be converted, and with false at the end. */
  onConverting?: (isConverting: boolean) => void;
}

const DEFAULTS: ImagePickerOptions = {
  width: 1280,
  height: 1280,
  compressImageQuality: 1,
  cropping: false,
  multiple: false,
  maxFiles: 8,
};

export const PROFILE_PHOTO = { compressImageQuality: 0.8, cropping: true };

const logger = new Logger('ImagePicker');

/**
 * Returns a function that shows an alert about the blocked camera permission, with a button that opens the system
 * settings.
 */
function usePermissionAlert(): () => void {
  const { translate } = useLocale();
  const { showAlert, dismissAlert } = useShowAlert({ withTabBar: false });

  function openSettings(): void {
    dismissAlert();
    openSystemSettings?.();
  }

  return () =>
    showAlert({
      headerText: translate('Image-Picker-Title-Camera-Permissions', { appName: deviceInfo.appName }),
      bodyText: translate('Image-Picker-Message-Camera-Permissions'),
      options: [
        {
          label: translate('Universal-Cancel'),
          testID: 'image-picker-permissions-cancel-button',
          onPress: dismissAlert,
        },
        {
          label: translate('Image-Picker-Button-Open-Settings'),
          testID: 'image-picker-permissions-go-settings-button',
          onPress: openSettings,
        },
      ],
    });
}

/** A menu from which the user takes a photo, or selects some from the library. */
export function ImagePicker({ ref, options, onTakePicture, onSelectedPictures, onConverting }: Props) {
  const { translate } = useLocale();
  const showPermissionAlert = usePermissionAlert();
  const showFailure = useFailureAlert({ withTabBar: false });
  const sheet = useRef<ActionSheetHandle>(null);
  const title = translate('Profile-Photo-Selector-Title');
  const choices: { id: ImageKind; text: string }[] = [
    { id: 'CAMERA', text: translate('Profile-Photo-Selector-Take-Photo') },
    { id: 'PHOTO_LIBRARY', text: translate('Profile-Photo-Selector-Choose') },
  ];

  async function pick(kind: ImageKind): Promise<void> {
    try {
      const result = await pickImages(kind, { ...DEFAULTS, ...options }, () => onConverting?.(true));
      if (result === 'blocked') return showPermissionAlert();
      const [image, ...more] = result;
      if (!image) return;
      if (kind === 'CAMERA') onTakePicture(image);
      else onSelectedPictures(image, ...more);
    } catch (error) {
      logger.error(`ImagePicker ${kind === 'CAMERA' ? 'Camera' : 'PhotoGallery'} error:`, error);
      showFailure();
    } finally {
      onConverting?.(false);
    }
  }

  // iOS can't open the camera or the library while a dialog is closing. Only the system's own action sheet calls back
  // after it has closed.
  function showSystemSheet(): void {
    const labels = [...choices.map(({ text }) => text), translate('Universal-Cancel')];
    ActionSheetIOS.showActionSheetWithOptions(
      { title, options: labels, cancelButtonIndex: choices.length },
      (position) => {
        const choice = choices[position];
        if (choice) void pick(choice.id);
      },
    );
  }

  useImperativeHandle(ref, () => ({
    show: () => (operatingSystem === 'ios' ? showSystemSheet() : sheet.current?.show()),
  }));

  return (
    <ActionSheet
      ref={sheet}
      title={title}
      menuItems={choices}
      onSelect={({ id }) => pick(id)}
      testID="image-picker"
    />
  );
}
