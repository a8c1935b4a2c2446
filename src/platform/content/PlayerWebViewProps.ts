import type { StyleProp, ViewStyle } from 'react-native';

export interface PlayerWebViewProps {
  /** The app's own page around the frame of a player. */
  html: string;
  /** Lets the video start without a touch. */
  autoplay?: boolean;
  /** A link of the player was pressed. A browser opens a tab by itself. */
  onOpenWindow: (url: string) => void;
  style?: StyleProp<ViewStyle>;
}
