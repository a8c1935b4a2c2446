export { StatusBar } from 'react-native';

/** Options of a native stack's screens for the status bar. */
export interface StatusBarOptions {
  statusBarStyle?: 'light' | 'dark';
  statusBarHidden?: boolean;
}

/** Returns no options, because only iOS asks the screens for them. */
export const useStatusBarOptions = (): StatusBarOptions => ({});
