import { useRef } from 'react';
import { useMessageInputContext } from 'stream-chat-expo';
import { IconButton } from '@/components/buttons/IconButton';
import { useLocale } from '@/localization/localeContext';
import type { PickedImage } from '@/platform/imagePicker';
import { ImagePicker, type ImagePickerHandle } from '@/shared/ImagePicker';
import { chatTestIds } from '../testIds';
import { getFilename } from './chatPictures';

const PHOTOS = { width: 1280, height: 1280, compressImageQuality: 0.8, cropping: false };
const TOUCH_AREA = { top: 15, bottom: 15, left: 15, right: 5 };

/** Adds pictures from the camera or the library to the message that is being written. */
export function ChatAttachButton({ disabled }: { disabled?: boolean }) {
  const { translate } = useLocale();
  const { uploadNewFile } = useMessageInputContext();
  const picker = useRef<ImagePickerHandle>(null);

  function attach(picked: PickedImage | PickedImage[]): void {
    for (const { path, mime } of [picked].flat()) {
      void uploadNewFile({ uri: path, name: getFilename(undefined, path), type: mime, size: 0 });
    }
  }

  return (
    <>
      <IconButton
        iconName="photo_album_medium"
        accessibilityLabel={translate('Chat-Gallery-Icon-Button-Accessibility')}
        disabled={disabled}
        hitSlop={TOUCH_AREA}
        onPress={() => picker.current?.show()}
        testID={chatTestIds.ATTACH_BUTTON}
      />
      <ImagePicker ref={picker} options={PHOTOS} onTakePicture={attach} onSelectedPictures={attach} />
    </>
  );
}
