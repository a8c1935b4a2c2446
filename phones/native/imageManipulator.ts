const picture = {
  width: 320,
  height: 240,
  saveAsync: async () => ({ uri: 'file:///picture.jpg', base64: '' }),
};

/** Takes every step, and always comes out with the same picture. */
const steps = { crop: () => steps, resize: () => steps, renderAsync: async () => picture };

export const ImageManipulator = { manipulate: () => steps };

export const SaveFormat = { JPEG: 'jpeg' };
