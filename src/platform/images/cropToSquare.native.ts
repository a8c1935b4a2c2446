import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { deleteFile } from '../storage/deleteFile';

/** Returns the centre of an image as a square JPEG with sides of `side` pixels. Takes and returns data URLs. */
export async function cropToSquare(dataUrl: string, side: number): Promise<string> {
  const original = await ImageManipulator.manipulate(dataUrl).renderAsync();
  const { width, height } = original;
  const shortSide = Math.min(width, height);
  const square = await ImageManipulator.manipulate(original)
    .crop({
      originX: (width - shortSide) / 2,
      originY: (height - shortSide) / 2,
      width: shortSide,
      height: shortSide,
    })
    .resize({ width: side, height: side })
    .renderAsync();
  const { uri, base64 } = await square.saveAsync({ format: SaveFormat.JPEG, compress: 1, base64: true });
  deleteFile(uri);
  return `data:image/jpeg;base64,${base64}`;
}
