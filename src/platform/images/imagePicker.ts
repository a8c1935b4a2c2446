import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  getCameraPermissionsAsync,
  type ImagePickerAsset,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import { deleteFile } from '../storage/deleteFile';

export type ImageKind = 'CAMERA' | 'PHOTO_LIBRARY';

export interface ImagePickerOptions {
  /** Maximum width and height in pixels. */
  width: number;
  height: number;
  /** From 0 to 1. */
  compressImageQuality: number;
  /** Whether the user can crop the photo to the aspect ratio of `width` and `height`. */
  cropping: boolean;
  /** Whether the user can choose up to `maxFiles` photos from the library. */
  multiple: boolean;
  maxFiles: number;
}

export interface PickedImage {
  /** URI of the file. */
  path: string;
  mime: string;
}

async function toJpeg(photo: ImagePickerAsset, options: ImagePickerOptions): Promise<PickedImage> {
  const scale = Math.min(options.width / photo.width, options.height / photo.height);
  const editor = ImageManipulator.manipulate(photo.uri);
  if (scale < 1) editor.resize({ width: Math.round(photo.width * scale) });
  const image = await editor.renderAsync();
  const { uri } = await image.saveAsync({ format: SaveFormat.JPEG, compress: options.compressImageQuality });
  // Deletes the picker's copy of the photo. If expo-image-picker 57 can't tell the type on Android, it returns the URI
  // of the original photo, which has to stay.
  if (photo.type) deleteFile(photo.uri);
  return { path: uri, mime: 'image/jpeg' };
}

/**
 * Lets the user take a photo or choose some from the library, and returns them as JPEGs. Returns none if the user
 * cancels, and 'blocked' if the system no longer asks for access to the camera. The library needs no permission,
 * because the system shows it.
 *
 * Converting takes a moment after the system's screens have closed. `onConvert` is called when it begins.
 */
export async function pickImages(
  kind: ImageKind,
  options: ImagePickerOptions,
  onConvert: () => void,
): Promise<PickedImage[] | 'blocked'> {
  if (kind === 'CAMERA') {
    const { granted, canAskAgain } = await getCameraPermissionsAsync();
    // Requests access even if `canAskAgain` is false. Android reports that after a one-time permission has expired,
    // although it would ask again.
    if (!granted && !(await requestCameraPermissionsAsync()).granted) return canAskAgain ? [] : 'blocked';
  }
  const limit = options.multiple ? options.maxFiles : 1;
  const launch = kind === 'CAMERA' ? launchCameraAsync : launchImageLibraryAsync;
  const { assets } = await launch({
    mediaTypes: 'images',
    allowsEditing: options.cropping,
    aspect: [options.width, options.height],
    allowsMultipleSelection: options.multiple,
    selectionLimit: limit,
  });
  if (assets) onConvert();
  const images: PickedImage[] = [];
  // Applies the limit again, because browsers ignore it. Converts one photo after another, because a large one takes
  // much of a phone's memory.
  for (const photo of (assets ?? []).slice(0, limit)) images.push(await toJpeg(photo, options));
  return images;
}
