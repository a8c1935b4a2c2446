export const MIN_IMAGE_HEIGHT = 100;
export const MAX_IMAGE_HEIGHT = 150;

/** Returns the size of the image at the width of the view, or at the maximum height if the image would be higher. */
export function adjustImageDimensions(sizes: { imageWidth: number; imageHeight: number; viewWidth: number }) {
  const ratio = sizes.imageWidth / (sizes.imageHeight || 1) || 1;
  const height = sizes.viewWidth / ratio;
  return height > MAX_IMAGE_HEIGHT
    ? { adjustedWidth: MAX_IMAGE_HEIGHT * ratio, adjustedHeight: MAX_IMAGE_HEIGHT }
    : { adjustedWidth: sizes.viewWidth, adjustedHeight: height };
}
