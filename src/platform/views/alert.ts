import { Alert } from 'react-native';

/** Shows a message that the user has to close. */
export function showAlert(title: string, message?: string): void {
  Alert.alert(title, message);
}
