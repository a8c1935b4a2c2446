import { Alert } from 'react-native';

/** A notice that people have to close. */
export function showAlert(title: string, message?: string): void {
  Alert.alert(title, message);
}
