import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import { getTextColor, ThemeContext } from '@/theme';
import type { AvatarStyles } from './Avatar';

/** Some of the style tables color the initials for another ground than they give them. */
export function useReadableAvatarStyles(styles: AvatarStyles): AvatarStyles {
  const { theme } = useContext(ThemeContext);
  const backgroundColor = StyleSheet.flatten(styles.avatarBackground)?.backgroundColor;
  return { ...styles, monogram: [styles.monogram, { color: getTextColor(theme, String(backgroundColor)) }] };
}
