import type { ReactElement, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useStylesContext } from '@/theme';
import { injectTestId } from '../testIds';
import type { ScrollOffset } from './scrollInterpolations';

export interface HeaderPhotoProps {
  /** A key of `placeholderImages`, an address, or an element. */
  headerImage?: string | ReactElement | null;
  headerImageAccessibilityLabel?: string;
  headerImageEditable?: boolean;
  /** Without it, a press shows the photo over the whole screen. */
  headerImageOnPress?: () => void;
  headerImagePlaceholder?: string;
  headerImageStyle?: 'profile' | 'squareProfile' | 'custom';
  showBorder?: boolean;
}

/** What a header hands to the component that draws its title. */
export interface HeaderTitleProps extends HeaderPhotoProps {
  title: string;
  scrollTitle?: string | null;
  yOffset: ScrollOffset;
  completedScrollDistance: number;
  /** The title's place between the header's buttons. */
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
