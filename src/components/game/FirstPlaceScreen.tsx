import { useEffect, useState } from 'react';
import { Animated, Easing, useWindowDimensions } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { NATIVE_DRIVER } from '@/platform/views/nativeDriver';
import { useStylesContext } from '@/theme';
import { LightSurface } from '../blocks/LightSurface';
import { ButtonSize } from '../buttons/buttonStyles';
import { IconButton } from '../buttons/IconButton';
import { PlaceholderImage } from '../images/PlaceholderImage';
import { Snackbar } from '../snackbar/Snackbar';

/** Congratulates the leader of the game. Only the component gallery shows this screen. */
export function FirstPlaceScreen({ onClosePress }: { onClosePress: () => void }) {
  const { translate } = useLocale();
  const look = useStylesContext().styles.screens.games.firstPlace;
  const size = useWindowDimensions().width - 50;
  const [entrance] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const growing = Animated.timing(entrance, {
      toValue: 1,
      duration: 1000,
      easing: Easing.out(Easing.quad),
      ...NATIVE_DRIVER,
    });
    growing.start();
    return () => growing.stop();
  }, [entrance]);

  return (
    <LightSurface style={look.container}>
      <IconButton
        iconName="close_medium"
        size={ButtonSize.MEDIUM}
        accessibilityLabel={translate('Modal-Close-Button-Accessibility')}
        onPress={onClosePress}
        style={look.closeButton}
        testID="first-place-modal-close-button"
      />
      <Animated.View style={[look.badge, { opacity: entrance, transform: [{ scale: entrance }] }]}>
        <PlaceholderImage
          name="game_trophy"
          resizeMode="contain"
          style={[look.image, { width: size, height: size }]}
          testID="first-place-modal-graphic-trophy"
        />
      </Animated.View>
      <Snackbar
        visible
        duration="infinite"
        title={translate('FirstPlaceScreen-Notification-Title')}
        body={translate('FirstPlaceScreen-Notification-Body')}
        testID="first-place-modal-notification"
      />
    </LightSurface>
  );
}
