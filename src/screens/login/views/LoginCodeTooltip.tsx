/*
 * Shows a button and, above it, a tooltip that fades in and out. Whether it is open is not local
 * state but the touch capturing state of `CaptureTouchesContext`, so whatever ends the capturing
 * also closes the tooltip. The button just requests a change, and an effect then reacts to
 * `isOpen` and runs the animation.
 */
import { useContext, useEffect, useRef, useState } from 'react';
import { Animated, Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { setAccessibilityFocus } from '@/components/device/accessibilityFocus';
import { Tooltip } from '@/components/overlays/Tooltip';
import { CaptureTouchesContext } from '@/components/touches/CaptureTouchesProvider';
import { useLocale } from '@/localization/LocaleContext';
import { loginTestIds } from '../testIds';
import { useLoginScreenStyles } from './useLoginScreenStyles';

const FADE_DURATION_MS = 250;

/**
 * A button with a tooltip that explains why the code may not have arrived. The next touch anywhere closes the tooltip.
 */
export function LoginCodeTooltip() {
  const { code: styles } = useLoginScreenStyles();
  const { translate } = useLocale();
  const { bottom: marginBottom } = useSafeAreaInsets();
  const { isCapturingTouches: isOpen, captureTouches } = useContext(CaptureTouchesContext);
  const tooltip = useRef<Text>(null);
  // The initializer function creates a single value for the component's lifetime, starting out
  // invisible.
  const [opacity] = useState(() => new Animated.Value(0));
  // Keeps the tooltip mounted after `isOpen` turns false. Without it, the tooltip would vanish at
  // once instead of fading out.
  const [isFading, setIsFading] = useState(false);
  const [buttonHeight, setButtonHeight] = useState(0);

  useEffect(() => {
    if (isOpen) {
      // Closing needs no such call, because the flag is still set from opening.
      setIsFading(true);
      setAccessibilityFocus(tooltip);
    }
    const fade = Animated.timing(opacity, {
      toValue: isOpen ? 1 : 0,
      duration: FADE_DURATION_MS,
      useNativeDriver: false,
    });
    // A stopped fade reports `finished` as false and changes nothing, so an interrupted fade can't
    // unmount the tooltip during the next one. A completed fade-in leaves the flag true, and a
    // completed fade-out removes the tooltip.
    fade.start(({ finished }) => finished && setIsFading(isOpen));
    // The next fade continues from the current opacity: closing at 0.4 goes from 0.4 to 0.
    return () => fade.stop();
  }, [isOpen, opacity]);

  // Stops capturing touches on unmount, since the next screen would otherwise ignore its first touch.
  useEffect(() => () => captureTouches(false), [captureTouches]);

  // Puts the tooltip above the button, whose height is measured: an offset of 8 and a button of 60
  // give 68.
  const bottom = styles.tooltipContainer.bottom + buttonHeight;
  return (
    <View style={{ marginBottom }}>
      {(isOpen || isFading) && (
        <View style={[styles.tooltipContainer, layout.tooltip, { bottom }]}>
          <Tooltip
            ref={tooltip}
            text={translate('Login-CodeFormScreen-ToolTipBody')}
            testID={loginTestIds.CODE_CHALLENGE_TOOLTIP}
            containerStyle={{ opacity }}
          />
        </View>
      )}
      <Pressable
        role="button"
        aria-expanded={isOpen}
        style={layout.button}
        testID={loginTestIds.CODE_CHALLENGE_TOOLTIP_BUTTON}
        onLayout={({ nativeEvent }) => setButtonHeight(nativeEvent.layout.height)}
        onPress={() => captureTouches(!isOpen)}
      >
        <Text maxFontSizeMultiplier={1.5} style={styles.tooltipButton}>
          {translate('Login-CodeFormScreen-ToolTipHeader')}
        </Text>
      </Pressable>
    </View>
  );
}

const layout = StyleSheet.create({
  tooltip: { position: 'absolute', paddingHorizontal: 16 },
  button: { alignSelf: 'center', padding: 20 },
});
