import { StyleSheet, View } from 'react-native';

/** The empty screen behind the native splash while the app starts. */
export function Loading() {
  return <View style={StyleSheet.absoluteFill} />;
}
