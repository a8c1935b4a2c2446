import { NavigationContext, useIsFocused } from '@react-navigation/native';
import { useContext } from 'react';
import { StatusBar } from 'react-native';
import { isColorLight, useStylesContext } from '@/theme';

export interface ThemedStatusBarProps {
  styleOverrideKey?: string;
  isHidden?: boolean;
}

function FocusedStatusBar({ styleOverrideKey, isHidden = false }: ThemedStatusBarProps) {
  const { backgroundColor } = useStylesContext(styleOverrideKey).styles.navigation.header.background;
  if (!useIsFocused()) return null;
  return (
    <StatusBar
      backgroundColor={backgroundColor}
      barStyle={isColorLight(backgroundColor) ? 'dark-content' : 'light-content'}
      hidden={isHidden}
    />
  );
}

/** Keeps the phone's status bar readable on the header, as long as its screen has the focus. */
export function ThemedStatusBar(props: ThemedStatusBarProps) {
  return useContext(NavigationContext) ? <FocusedStatusBar {...props} /> : null;
}
