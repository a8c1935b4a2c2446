import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import { getTextColor, ThemeContext } from '@/theme';
import type { AvatarStyles } from './Avatar';

/**
 * Returns the styles with initials that are readable on the avatar's background. Some style tables choose the color
 * of the initials for a different background.
 */
export function useReadableAvatarStyles(styles: AvatarStyles): AvatarStyles {
  const { theme } = useContext(ThemeContext);
  const backgroundColor = StyleSheet.flatten(styles.avatarBackground)?.backgroundColor;
  return { ...styles, monogram: [styles.monogram, { color: getTextColor(theme, String(backgroundColor)) }] };
}
