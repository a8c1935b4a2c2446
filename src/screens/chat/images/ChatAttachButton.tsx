import { useRef } from 'react';
import { useMessageInputContext } from 'stream-chat-expo';
import { IconButton } from '@/components/buttons/IconButton';
import type { ActionSheetHandle } from '@/components/menus/ActionSheet';
import { useLocale } from '@/localization/LocaleContext';
import type { PickedImage } from '@/platform/images/imagePicker';
import { ImagePicker } from '@/shared/people/ImagePicker';
import { chatTestIds } from '../testIds';
import { getFilename } from './chatImages';

const PHOTOS = { compressImageQuality: 0.8, multiple: true, maxFiles: 6 };
const TOUCH_AREA = { top: 15, bottom: 15, left: 15, right: 5 };

/** The button that attaches pictures from the camera or the library to the message in the input. */
export function ChatAttachButton() {
  const { translate } = useLocale();
  const { uploadNewFile } = useMessageInputContext();
  const picker = useRef<ActionSheetHandle>(null);

  function attach(...pictures: PickedImage[]): void {
    for (const { path, mime } of pictures) {
      void uploadNewFile({ uri: path, name: getFilename(undefined, path), type: mime, size: 0 });
    }
  }

  return (
    <>
      <IconButton
        iconName="photo_album_medium"
        accessibilityLabel={translate('Chat-Gallery-Icon-Button-Accessibility')}
        hitSlop={TOUCH_AREA}
        onPress={() => picker.current?.show()}
        testID={chatTestIds.ATTACH_BUTTON}
      />
      <ImagePicker ref={picker} options={PHOTOS} onTakePicture={attach} onSelectedPictures={attach} />
    </>
  );
}
