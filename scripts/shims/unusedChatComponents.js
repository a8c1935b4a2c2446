// The app has its own for these. The chat kit would draw its own with every chat, out of sight.
const Nothing = () => null;

export const AttachmentPicker = Nothing;
export const MessageOverlayHostLayer = Nothing;
export const DefaultMessageOverlayBackground = Nothing;
