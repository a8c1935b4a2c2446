import type { StyleProp, ViewStyle } from 'react-native';

export interface PlayerWebViewProps {
  /** HTML of the app's page that embeds the player in a frame. */
  html: string;
  /** Whether the video may start without a tap. */
  autoplay?: boolean;
  /** Called when a link in the player asks for a new window. Browsers open a tab themselves instead. */
  onOpenWindow: (url: string) => void;
  style?: StyleProp<ViewStyle>;
}
