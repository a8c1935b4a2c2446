import { type Ref, useImperativeHandle } from 'react';
import { useLocale } from '@/localization/localeContext';
import { deviceInfo } from '@/platform/deviceInfo';
import { type ImageKind, type ImagePickerOptions, type PickedImage, pickImage } from '@/platform/imagePicker';
import { Logger } from '@/services/logging/logger';
import { useShowAlert } from './useShowAlert';

export interface ImagePickerHandle {
  show: () => void;
}

interface Props {
  ref: Ref<ImagePickerHandle>;
  options: ImagePickerOptions;
  onTakePicture: (image: PickedImage) => void;
  onSelectedPictures: (image: PickedImage) => void;
}

const KINDS: ImageKind[] = ['CAMERA', 'PHOTO_LIBRARY'];

const logger = new Logger('ImagePicker');

/** Asks where a photo is to come from, and gets it there. */
export function ImagePicker({ ref, options, onTakePicture, onSelectedPictures }: Props) {
  const { translate } = useLocale();
  const { showAlert, showErrorAlert, dismissAlert } = useShowAlert();

  async function pick(kind: ImageKind): Promise<void> {
    try {
      // iOS presents nothing over a dialog that is on its way out.
      const result = await pickImage(kind, options).finally(dismissAlert);
      if (result === 'blocked') {
        showErrorAlert({
          headerText: translate('Image-Picker-Title-Camera-Permissions', { appName: deviceInfo.appName }),
          bodyText: translate('Image-Picker-Message-Camera-Permissions'),
        });
      } else if (result !== 'cancelled') (kind === 'CAMERA' ? onTakePicture : onSelectedPictures)(result);
    } catch (error) {
      logger.error('Could not get a photo', error);
    }
  }

  useImperativeHandle(ref, () => ({
    show: () =>
      showAlert({
        headerText: translate('Profile-Photo-Selector-Title'),
        options: [
          { label: translate('Profile-Photo-Selector-Take-Photo') },
          { label: translate('Profile-Photo-Selector-Choose') },
          { label: translate('Universal-Cancel') },
        ],
        onOptionSelected: (index) => {
          const kind = KINDS[index];
          if (kind) void pick(kind);
          else dismissAlert();
        },
      }),
  }));

  return null;
}
