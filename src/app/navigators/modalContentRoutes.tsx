import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ReactNode, useEffect, useId, useState } from 'react';
import { Animated, Modal, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ModalShownContext } from '@/components/overlays/ModalShownContext';
import { InModalContext } from '@/components/overlays/useDialogRole';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { operatingSystem } from '@/platform/device/operatingSystem';
import type { RouteMap } from './createStackNavigator';
import { useMayOpenDialog } from './useMayOpenDialog';

// These screens show the element in their parameter `modalContent`, on top of the screen that has opened them.

const SLIDE_DURATION_MS = 500;

function Overlay({ animation = 'none', children }: { animation?: 'fade' | 'none'; children: ReactNode }) {
  const navigation = useNavigation();
  const contentId = useId();
  const [isShown, setIsShown] = useState(operatingSystem !== 'android');
  const mayOpenDialog = useMayOpenDialog();
  return (
    <Modal
      aria-labelledby={contentId}
      // Hidden while another screen is in front, because a native modal would cover that, too.
      visible={mayOpenDialog}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={animation}
      onShow={() => setIsShown(true)}
      // Called for Android's back button. In a browser, the content handles the Escape key itself.
      onRequestClose={operatingSystem === 'web' ? undefined : () => navigation.goBack()}
    >
      <View id={contentId} style={StyleSheet.absoluteFill}>
        <InModalContext value>
          <ModalShownContext value={isShown}>{children}</ModalShownContext>
        </InModalContext>
      </View>
    </Modal>
  );
}

function ModalContent() {
  const { modalContent } = useNavigationParams('FadeInContent', 'FadeInContentWithoutTabBar');
  return <Overlay animation="fade">{modalContent}</Overlay>;
}

export function DefaultModalContent() {
  const { modalContent } = useNavigationParams('ModalContent', 'TermsOrConsentModalContent');
  return <Overlay>{modalContent}</Overlay>;
}

const slide = (offset: Animated.Value, toValue: number) =>
  Animated.timing(offset, { toValue, duration: SLIDE_DURATION_MS, useNativeDriver: false });

function FromTopModalContent() {
  const { modalContent, disableSlideOutAnimation } = useNavigationParams('FromTopModalContent');
  const navigation = useNavigation();
  const above = -useWindowDimensions().height / 2;
  const [offset] = useState(() => new Animated.Value(above));

  useEffect(() => {
    slide(offset, 0).start();
    return () => offset.stopAnimation();
  }, [offset]);

  useEffect(() => {
    if (disableSlideOutAnimation) return;
    let isOut = false;
    return navigation.addListener('beforeRemove', (event) => {
      if (isOut) return;
      event.preventDefault();
      // If the user goes back again during the animation, a new one replaces it. The old one then ends without
      // `finished`.
      slide(offset, above).start(({ finished }) => {
        isOut = finished;
        if (finished) navigation.dispatch(event.data.action);
      });
    });
  }, [navigation, offset, above, disableSlideOutAnimation]);

  return (
    <Overlay>
      <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ translateY: offset }] }]}>
        {modalContent}
      </Animated.View>
    </Overlay>
  );
}

const options: NativeStackNavigationOptions = {
  presentation: 'containedTransparentModal',
  animation: 'none',
  contentStyle: { backgroundColor: 'transparent' },
};

/** Routes for modals. Every stack needs them whose screens open modals. */
export const modalContentRoutes: RouteMap = {
  FromTopModalContent: { screen: () => FromTopModalContent, options },
  FadeInContentWithoutTabBar: { screen: () => ModalContent, options },
  FadeInContent: { screen: () => ModalContent, options },
  ModalContent: { screen: () => DefaultModalContent, options },
};
