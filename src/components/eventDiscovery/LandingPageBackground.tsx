/*
 * Stacks a frame in the primary color, then the waves or the blurred mark under a translucent
 * shade, then the children, which therefore lie in front. `EventSplash` uses it as the placeholder
 * beneath the event's picture.
 */
import { Image } from 'expo-image';
import { type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ThemeContext } from '@/theme';
import { WavesBackdrop } from './backdrops';

interface Props {
  isDefault?: boolean;
  /**
   * The frame sets no size and its backdrops are positioned absolutely, so the size has to come
   * from this style or from the children. Being last, it can also override the primary color.
   */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * The background of the app's messages outside events. The default app shows waves, a branded app its blurred splash
 * image.
 */
export function LandingPageBackground({ isDefault = true, style, children }: Props) {
  const { colors } = useContext(ThemeContext).theme;
  return (
    <View style={[styles.frame, { backgroundColor: colors.primary }, style]}>
      {isDefault ? (
        <WavesBackdrop />
      ) : (
        <>
          <Image
            source={require('../../../assets/mark.png')}
            accessibilityLabel=""
            blurRadius={81.548}
            contentFit="contain"
            style={StyleSheet.absoluteFill}
          />
          <View style={[StyleSheet.absoluteFill, styles.shade]} />
        </>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  shade: { backgroundColor: 'rgba(26, 32, 38, 0.5)' },
});
