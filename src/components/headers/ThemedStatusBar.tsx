import { NavigationContext, useIsFocused } from '@react-navigation/native';
import { useContext } from 'react';
import { StatusBar } from '@/platform/shell/statusBar';
import { isColorLight, useStylesContext } from '@/theme';

export interface ThemedStatusBarProps {
  styleOverrideKey?: string;
  /** The color behind the status bar, on a screen that doesn't have the usual header. */
  backgroundColor?: string;
  isHidden?: boolean;
}

function FocusedStatusBar({
  styleOverrideKey,
  backgroundColor: screenColor,
  isHidden = false,
}: ThemedStatusBarProps) {
  const { background } = useStylesContext(styleOverrideKey).styles.navigation.header;
  const backgroundColor = screenColor ?? background.backgroundColor;
  if (!useIsFocused()) return null;
  return (
    <StatusBar
      backgroundColor={backgroundColor}
      barStyle={isColorLight(backgroundColor) ? 'dark-content' : 'light-content'}
      hidden={isHidden}
    />
  );
}

/** Keeps the text of the status bar readable on the header, while the screen has the focus. */
export function ThemedStatusBar(props: ThemedStatusBarProps) {
  return useContext(NavigationContext) ? <FocusedStatusBar {...props} /> : null;
}
