import { useContext } from 'react';
import { Animated, Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { announce } from '@/platform/device/accessibility';
import { applyColorManipulations, blendOver, getTextColor, ThemeContext } from '@/theme';
import { SystemTextButton } from '../buttons/SystemTextButton';
import { scaleWithFontSize } from '../device/scaleWithFontSize';
import { Icon, type IconName } from '../icons/Icon';
import { injectTestId } from '../testIds';
import { type SnackbarDuration, useToastFade } from './useToastFade';

export interface SnackbarProps {
  visible: boolean;
  title: string;
  body?: string;
  icon?: IconName;
  action?: { label: string; onPress: () => void; testID?: string };
  /** Called when the snackbar has disappeared. May be called again after `visible` has turned false. */
  onDismiss?: () => void;
  duration?: SnackbarDuration;
  /** How far the snackbar moves up, in points. */
  verticalOffset?: number;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

const MAX_FONT_SCALE = 2;

/** A brief message near the bottom of the view that contains it. */
export function Snackbar({
  visible,
  title,
  body,
  icon,
  action,
  onDismiss = () => undefined,
  duration = 'medium',
  verticalOffset,
  testID = 'snackbar-toast',
  style,
}: SnackbarProps) {
  const { theme } = useContext(ThemeContext);
  const { opacity, isClosedByTouch } = useToastFade(visible, duration, onDismiss);
  if (!visible) return null;

  const { base, fontBase } = theme.colors;
  // Opaque, since the texts of the screen would otherwise show through.
  const backgroundColor = blendOver(base, applyColorManipulations(fontBase, { opacity: 80 }));
  const color = getTextColor(theme, fontBase);
  const spokenText = `${title}, ${body ?? ''}`;
  const TitleBox = isClosedByTouch ? Pressable : View;
  return (
    <Animated.View
      // A new text mounts a new view. React Native may not call `onLayout` again for the old one, and screen readers
      // wouldn't announce the text.
      key={spokenText}
      role="alert"
      onLayout={() => announce(spokenText)}
      style={[
        styles.bar,
        { opacity, backgroundColor },
        verticalOffset ? { bottom: 16 + verticalOffset } : undefined,
        style,
      ]}
      {...injectTestId(testID)}
    >
      {icon ? (
        <Icon name={icon} color={color} style={styles.icon} {...injectTestId(`${testID}-icon`)} />
      ) : null}
      <View style={styles.texts}>
        <View style={styles.header}>
          <TitleBox
            accessible
            aria-label={spokenText}
            {...(isClosedByTouch && { role: 'button', onPress: onDismiss })}
            style={[styles.title, body ? undefined : styles.titleAlone]}
          >
            <Text
              numberOfLines={2}
              maxFontSizeMultiplier={MAX_FONT_SCALE}
              style={[theme.text.h5, { color }]}
              {...injectTestId(`${testID}-title`)}
            >
              {title}
            </Text>
          </TitleBox>
          {action ? (
            <View style={[styles.action, body ? styles.actionOverBody : undefined]}>
              <SystemTextButton
                label={action.label}
                uppercase
                multiline
                backgroundColor={fontBase}
                maxFontSizeMultiplier={MAX_FONT_SCALE}
                contentStyle={styles.actionContent}
                testID={action.testID}
                onPress={() => {
                  action.onPress();
                  onDismiss();
                }}
              />
            </View>
          ) : null}
        </View>
        {body ? (
          <Text
            accessible={false}
            importantForAccessibility="no"
            numberOfLines={2}
            maxFontSizeMultiplier={MAX_FONT_SCALE}
            style={[theme.text.body2, styles.body, { color }]}
            {...injectTestId(`${testID}-body`)}
          >
            {body}
          </Text>
        ) : null}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: 32,
    left: 8,
    right: 8,
    padding: 16,
    borderRadius: 8,
    flexDirection: 'row',
    alignItems: 'center',
  },
  icon: { marginRight: 16 },
  texts: { flex: 1 },
  header: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 16 },
  title: { flex: 1 },
  // If the action leaves less width than this for the title, it wraps below the title.
  titleAlone: { flexShrink: 1, flexBasis: scaleWithFontSize(190, MAX_FONT_SCALE) },
  action: { flexShrink: 1, marginLeft: 'auto', marginVertical: -16 },
  actionOverBody: { maxWidth: '50%' },
  actionContent: { marginHorizontal: 0 },
  body: { marginTop: 2 },
});
