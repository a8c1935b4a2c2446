import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import { getTextColor, ThemeContext } from '@/theme';
import type { AvatarStyles } from './Avatar';

/** Some of the style tables color the initials for another ground than they give them. */
export function useReadableAvatarStyles(look: AvatarStyles): AvatarStyles {
  const { theme } = useContext(ThemeContext);
  const ground = StyleSheet.flatten(look.avatarBackground)?.backgroundColor;
  return { ...look, monogram: [look.monogram, { color: getTextColor(theme, String(ground)) }] };
}
