import { StyleSheet } from 'react-native';
import type { AppTheme } from '@/theme';

export const interestStyles = ({ text, colors }: AppTheme) =>
  StyleSheet.create({
    box: { width: '100%', padding: 16, gap: 8, borderRadius: 12, backgroundColor: colors.container },
    caption: { ...text.caption1, color: colors.fontBase },
    title: { ...text.h4, fontWeight: 'bold', color: colors.fontBase },
    soft: { color: colors.fontSoft },
    description: { ...text.body2, color: colors.fontSoft },
    link: { ...text.h6, paddingVertical: 12, fontWeight: 'bold', textAlign: 'center', color: colors.action },
  });
