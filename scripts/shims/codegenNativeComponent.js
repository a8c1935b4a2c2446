import { View } from 'react-native';

// Browsers have no native views, so a plain `View` replaces each of them.
export default () => View;
