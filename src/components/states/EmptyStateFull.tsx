/*
 * Stacks an optional picture, title, subtitle and button from the top of the available space, and
 * has screen readers announce the texts. Each part is left out if its prop is missing. Colors and
 * fonts come from the theme through `textStyles`, while sizes and spacing are in the static
 * `styles`.
 */
import { type ImageStyle, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { announce } from '@/platform/device/accessibility';
import type { AppTheme } from '@/theme';
import type { ButtonSize } from '../buttons/buttonStyles';
import { ContainedButton } from '../buttons/ContainedButton';
import { PlaceholderImage } from '../images/PlaceholderImage';
import { resolveTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';

export interface EmptyStateFullProps {
  /** A key of `placeholderImages`. */
  illustrationKey?: string;
  /**
   * An empty string counts as missing, for `subtitle` too.
   */
  title?: string;
  subtitle?: string;
  /** `size` is ignored: the button is always large. */
  action?: { label: string; onPress: () => void; size?: ButtonSize };
  style?: StyleProp<ViewStyle>;
  /** Overrides `style`. */
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Applied after the default size of 96 by 96, so it can replace it.
   */
  illustrationStyle?: StyleProp<ImageStyle>;
  /**
   * Also the prefix for the parts, such as `-title` and `-action-button`. If undefined, the button
   * gets no ID, rather than one that starts with the word "undefined".
   */
  testID?: string;
}

/**
 * Limits how far the system's font size enlarges the title and subtitle.
 */
const MAX_FONT_SCALE = 1.5;

/**
 * `as const` keeps `'center'` a literal type; as a plain string, it wouldn't fit `textAlign`.
 */
const textStyles = ({ colors, text }: AppTheme) =>
  ({
    title: { ...text.input, color: colors.fontBase, textAlign: 'center' },
    subtitle: { ...text.body2, color: colors.fontBase, textAlign: 'center' },
  }) as const;

/** Fills a screen whose content is missing, locked or couldn't be loaded. */
export function EmptyStateFull({
  illustrationKey,
  title,
  subtitle,
  action,
  style,
  containerStyle,
  illustrationStyle,
  testID,
}: EmptyStateFullProps) {
  const themed = useThemedStyles(textStyles);
  // Skips missing parts, so that no stray comma remains: "Locked" and "Log in first" give "Locked,
  // Log in first", while a title alone gives just "Locked". It is announced from `onLayout`, which
  // runs after the first layout and again whenever the view's size or position changes.
  const spokenText = [title, subtitle].filter(Boolean).join(', ');
  return (
    <View
      {...resolveTestId({ testID })}
      onLayout={() => announce(spokenText)}
      style={[styles.container, style, containerStyle]}
    >
      {illustrationKey && (
        <View style={styles.illustration}>
          <PlaceholderImage
            {...resolveTestId({ testID }, '-image')}
            name={illustrationKey}
            style={[styles.picture, illustrationStyle]}
          />
        </View>
      )}
      <View style={styles.texts}>
        {title ? (
          <Text
            {...resolveTestId({ testID }, '-title')}
            role="heading"
            maxFontSizeMultiplier={MAX_FONT_SCALE}
            style={[themed.title, styles.title]}
          >
            {title}
          </Text>
        ) : null}
        {subtitle ? (
          <Text
            {...resolveTestId({ testID }, '-subtitle')}
            maxFontSizeMultiplier={MAX_FONT_SCALE}
            style={[themed.subtitle, styles.subtitle]}
          >
            {subtitle}
          </Text>
        ) : null}
      </View>
      {action && (
        <ContainedButton
          label={action.label}
          multiline
          onPress={action.onPress}
          style={styles.button}
          testID={testID && `${testID}-action-button`}
        />
      )}
    </View>
  );
}

/**
 * `flex: 1` fills the parent only if the parent itself has a height to share. The subtitle's
 * bottom margin is what separates the texts from the button.
 */
const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', paddingTop: 40 },
  illustration: { alignItems: 'center', marginBottom: 24 },
  picture: { width: 96, height: 96 },
  texts: { width: '100%', paddingHorizontal: 56 },
  title: { marginBottom: 8 },
  subtitle: { marginBottom: 24 },
  button: { marginHorizontal: 24 },
});
