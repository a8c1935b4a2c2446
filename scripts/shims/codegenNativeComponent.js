import { View } from 'react-native';

// A browser has no native views: a plain one takes the place of each.
export default () => View;
