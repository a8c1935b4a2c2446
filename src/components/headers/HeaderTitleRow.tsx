import { NavigationRouteContext } from '@react-navigation/native';
import { Children, type ComponentType, memo, type ReactNode, useContext, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollToTopGuard } from '@/platform/views/ScrollToTopGuard';
import { useStylesContext } from '@/theme';
import { useIsFirstRouteInParent } from '../navigationHooks';
import { injectTestId } from '../testIds';
import { NavigationBackButton } from './HeaderButton';
import type { HeaderPhotoProps, HeaderTitleProps } from './HeaderTitleContainer';
import { COLLAPSE_DISTANCE } from './headerHeights';
import { PhotoHeader } from './PhotoHeader';
import type { ScrollOffset } from './scrollInterpolations';
import { TextHeader } from './TextHeader';
import { useGoBack } from './useGoBack';

export interface HeaderTitleRowProps extends HeaderPhotoProps {
  title?: string | null;
  /** Replaces the title when the header collapses. */
  scrollTitle?: string | null;
  /** Renders the title, in place of the header's own text or photo. */
  headerTitle?: ComponentType<HeaderTitleProps>;
  /** Replaces the back button. */
  headerLeft?: ReactNode;
  headerLeftHidden?: boolean;
  /** A button, or a list of them. */
  headerRight?: ReactNode;
  styleOverrideKey?: string;
}

const DefaultBackButton = memo(function DefaultBackButton({
  styleOverrideKey,
}: {
  styleOverrideKey?: string;
}) {
  const goBack = useGoBack();
  if (useIsFirstRouteInParent()) return null;
  return <NavigationBackButton onPress={goBack} styleOverrideKey={styleOverrideKey} />;
});

/** The buttons of a header, and its title centered between them. */
export function HeaderTitleRow({
  title,
  headerTitle,
  headerLeft,
  headerLeftHidden,
  headerRight,
  ...titleProps
}: HeaderTitleRowProps & { yOffset: ScrollOffset }) {
  const { styleOverrideKey, headerImage } = titleProps;
  const look = useStylesContext(styleOverrideKey).styles.navigation.animatedHeader;
  const isOnRoute = !!useContext(NavigationRouteContext);
  const [leftWidth, setLeftWidth] = useState(0);
  const [rightWidth, setRightWidth] = useState(0);

  const { width: buttonWidth, height } = look.headerButtonSize;
  const hasRight = Children.toArray(headerRight).length > 0;
  const inset = Math.max(headerLeftHidden ? 0 : leftWidth, hasRight ? rightWidth : 0, buttonWidth);
  const titlePosition = useMemo(() => ({ left: inset, right: inset, zIndex: 1 }), [inset]);
  const Title = headerTitle ?? (headerImage ? PhotoHeader : TextHeader);

  return (
    <>
      {!headerLeftHidden && (
        <ScrollToTopGuard
          style={[look.headerLeft, { height }]}
          onLayout={({ nativeEvent }) => setLeftWidth(nativeEvent.layout.width)}
        >
          {headerLeft || (isOnRoute && <DefaultBackButton styleOverrideKey={styleOverrideKey} />)}
        </ScrollToTopGuard>
      )}
      <Title
        {...titleProps}
        title={title ?? ''}
        completedScrollDistance={COLLAPSE_DISTANCE}
        style={titlePosition}
      />
      {hasRight && (
        <ScrollToTopGuard
          {...injectTestId('header-right')}
          style={[look.headerRight, { height }]}
          onLayout={({ nativeEvent }) => setRightWidth(nativeEvent.layout.width)}
        >
          {Children.map(
            headerRight,
            (button) =>
              button && (
                <View {...injectTestId('header-right-button')} style={styles.row}>
                  {button}
                </View>
              ),
          )}
        </ScrollToTopGuard>
      )}
    </>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
