import type { ReactElement, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useStylesContext } from '@/theme';
import { injectTestId } from '../testIds';
import type { ScrollOffset } from './scrollInterpolations';

export interface HeaderPhotoProps {
  /** A key of `placeholderImages`, a URL, or an element. */
  headerImage?: string | ReactElement | null;
  headerImageAccessibilityLabel?: string;
  headerImageEditable?: boolean;
  /** By default, a press shows the photo in full screen. */
  headerImageOnPress?: () => void;
  headerImagePlaceholder?: string;
  headerImageStyle?: 'profile' | 'squareProfile' | 'custom';
  showBorder?: boolean;
}

/** The properties that a header passes to the component that renders its title. */
export interface HeaderTitleProps extends HeaderPhotoProps {
  title: string;
  scrollTitle?: string | null;
  yOffset: ScrollOffset;
  completedScrollDistance: number;
  /** The position of the title between the header's buttons. */
  style?: StyleProp<ViewStyle>;
  styleOverrideKey?: string;
}

interface Props extends Pick<HeaderTitleProps, 'style' | 'styleOverrideKey'> {
  children?: ReactNode;
}

export function HeaderTitleContainer({ style, styleOverrideKey, children }: Props) {
  const { headerTitle } = useStylesContext(styleOverrideKey).styles.navigation.animatedHeader;
  return (
    <View {...injectTestId('navigation-header')} style={[headerTitle, style]}>
      <View style={[headerTitle, StyleSheet.absoluteFill]}>{children}</View>
    </View>
  );
}
