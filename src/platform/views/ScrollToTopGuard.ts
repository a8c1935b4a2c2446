import { View } from 'react-native';

/** A view for buttons near the top of the screen. On iOS, it keeps presses on them from scrolling a list to its top. */
export const ScrollToTopGuard = View;
