export { StatusBar } from 'react-native';

/** What a screen of a native stack says about the status bar. */
export interface StatusBarOptions {
  statusBarStyle?: 'light' | 'dark';
  statusBarHidden?: boolean;
}

/** Only iOS asks the screens. */
export const useStatusBarOptions = (): StatusBarOptions => ({});
