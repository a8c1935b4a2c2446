// Replaces components of the chat kit for which the app has its own. The kit would render them invisibly in every
// chat.
const Nothing = () => null;

export const AttachmentPicker = Nothing;
export const MessageOverlayHostLayer = Nothing;
export const DefaultMessageOverlayBackground = Nothing;
