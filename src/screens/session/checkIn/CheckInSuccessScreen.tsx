/*
 * Confirms the check-in with a heading and a picture that fade in, then calls `onDone` without any
 * action by the user. The frame gets no `onClose`, so there is no close button.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, StyleSheet, Text } from 'react-native';
import { setAccessibilityFocus } from '@/components/device/accessibilityFocus';
import { Icon } from '@/components/icons/Icon';
import { injectTestId } from '@/components/testIds';
import { useLocale } from '@/localization/LocaleContext';
import { checkInTestIds } from '../testIds';
import { CheckInFrame, useCheckInStyles } from './CheckInFrame';

const FADE_TIME = 500;
/**
 * Runs from mounting, like the fade, and so includes it: 1500 ms less 500 ms leaves one second at
 * full opacity.
 */
const STAY_TIME = 1500;

export function CheckInSuccessScreen({ onDone }: { onDone: () => void }) {
  const { translate } = useLocale();
  const { successBodyContainer, formHeaderText, readableText } = useCheckInStyles();
  const [opacity] = useState(() => new Animated.Value(0));
  const header = useRef<Text>(null);
  // Calls the latest `onDone` without being a dependency of the effect. Otherwise a new function
  // from the parent would restart the timer.
  const finish = useEffectEvent(onDone);

  useEffect(() => {
    setAccessibilityFocus(header);
    Animated.timing(opacity, { toValue: 1, duration: FADE_TIME, useNativeDriver: false }).start();
    const timer = setTimeout(() => finish(), STAY_TIME);
    // If the screen goes away early, `onDone` must not fire later and navigate back a second time.
    return () => {
      clearTimeout(timer);
      opacity.stopAnimation();
    };
  }, [opacity]);

  return (
    <CheckInFrame>
      <Animated.View style={[successBodyContainer, { opacity }]}>
        <Text
          ref={header}
          role="heading"
          aria-live="polite"
          {...injectTestId(checkInTestIds.SUCCESS)}
          style={[formHeaderText, readableText, layout.header]}
        >
          {translate('SessionCheckIn-CheckIn-Modal-Success')}
        </Text>
        <Icon name="success-large" color={readableText.color} style={layout.picture} />
      </Animated.View>
    </CheckInFrame>
  );
}

const layout = StyleSheet.create({
  header: { marginHorizontal: 24, marginBottom: 40, textAlign: 'center' },
  picture: { width: 120, height: 120 },
});
