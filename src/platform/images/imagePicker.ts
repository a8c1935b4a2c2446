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
  /** The most, in pixels. */
  width: number;
  height: number;
  /** From 0 to 1. */
  compressImageQuality: number;
  /** Lets people choose a part of the photo, in the shape of `width` and `height`. */
  cropping: boolean;
  /** Lets people choose up to `maxFiles` photos of the library. */
  multiple: boolean;
  maxFiles: number;
}

export interface PickedImage {
  /** The file's address. */
  path: string;
  mime: string;
}

async function toJpeg(photo: ImagePickerAsset, options: ImagePickerOptions): Promise<PickedImage> {
  const scale = Math.min(options.width / photo.width, options.height / photo.height);
  const editor = ImageManipulator.manipulate(photo.uri);
  if (scale < 1) editor.resize({ width: Math.round(photo.width * scale) });
  const image = await editor.renderAsync();
  const { uri } = await image.saveAsync({ format: SaveFormat.JPEG, compress: options.compressImageQuality });
  // The picker's copy. Without a type, Android hands out the photo itself.
  if (photo.type) deleteFile(photo.uri);
  return { path: uri, mime: 'image/jpeg' };
}

/**
 * Photos as JPEGs, and none when the user backs out. It is blocked once the system no longer asks for the
 * permission. The library is shown by the system, which needs none for that.
 */
export async function pickImages(
  kind: ImageKind,
  options: ImagePickerOptions,
): Promise<PickedImage[] | 'blocked'> {
  if (kind === 'CAMERA') {
    const { granted, canAskAgain } = await getCameraPermissionsAsync();
    // Android reports a lapsed "only this time" as refused for good, though it would ask again.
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
  const images: PickedImage[] = [];
  // A browser knows no limit. One after the other, as a large photo takes much of a phone's memory.
  for (const photo of (assets ?? []).slice(0, limit)) images.push(await toJpeg(photo, options));
  return images;
}
