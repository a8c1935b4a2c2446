/*
 * Wraps a small search button in an animated container. It keeps no state: whether and where it is
 * visible is up to the parent, through `containerStyle`.
 */
import type { ComponentProps } from 'react';
import { Animated } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { ButtonSize } from '../../buttons/buttonStyles';
import { FAB } from '../../buttons/FAB';
import { useEventDiscoveryStyles } from '../useEventDiscoveryStyles';

interface Props {
  containerStyle?: ComponentProps<typeof Animated.View>['style'];
  onPress: () => void;
}

/** Leads back to the search field after the field has scrolled out of view. */
export function FloatingEventSearchButton({ containerStyle, onPress }: Props) {
  const { fab } = useEventDiscoveryStyles();
  // The label below reuses the accessibility hint of the search field, so a change to that text
  // affects both.
  const { translate } = useLocale();
  return (
    <Animated.View style={[fab.container, containerStyle]}>
      <FAB
        size={ButtonSize.SMALL}
        iconName="search_medium"
        accessibilityLabel={translate('EventSearch-SearchInputAccessibilityHint')}
        backgroundColor={fab.button.backgroundColor}
        style={fab.button}
        onPress={onPress}
        testID="event-search-fab"
      />
    </Animated.View>
  );
}
