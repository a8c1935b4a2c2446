import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { launchCameraAsync, launchImageLibraryAsync, requestCameraPermissionsAsync } from 'expo-image-picker';

export type ImageKind = 'CAMERA' | 'PHOTO_LIBRARY';

export interface ImagePickerOptions {
  /** The most, in pixels. */
  width: number;
  height: number;
  /** From 0 to 1. */
  compressImageQuality: number;
  /** Lets people choose a part of the photo. */
  cropping: boolean;
}

export interface PickedImage {
  /** The file's address. */
  path: string;
  mime: string;
}

/** A photo as a JPEG. The library is shown by the system, which needs no permission for that. */
export async function pickImage(
  kind: ImageKind,
  { width, height, compressImageQuality, cropping }: ImagePickerOptions,
): Promise<PickedImage | 'cancelled' | 'blocked'> {
  if (kind === 'CAMERA') {
    const { granted, canAskAgain } = await requestCameraPermissionsAsync();
    if (!granted) return canAskAgain ? 'cancelled' : 'blocked';
  }
  const launch = kind === 'CAMERA' ? launchCameraAsync : launchImageLibraryAsync;
  const { assets } = await launch({ mediaTypes: 'images', allowsEditing: cropping, aspect: [width, height] });
  const photo = assets?.[0];
  if (!photo) return 'cancelled';

  const scale = Math.min(width / photo.width, height / photo.height);
  const editor = ImageManipulator.manipulate(photo.uri);
  if (scale < 1) editor.resize({ width: Math.round(photo.width * scale) });
  const image = await editor.renderAsync();
  const { uri } = await image.saveAsync({ format: SaveFormat.JPEG, compress: compressImageQuality });
  return { path: uri, mime: 'image/jpeg' };
}
