import { type ComponentProps, type ReactNode, useEffect } from 'react';
import { Animated, FlatList, type FlatListProps, StyleSheet, Text, View } from 'react-native';
import { useBlockContext } from '@/components/blocks/BlockContext';
import { useBlockAnimation } from '@/components/blocks/useBlockAnimation';
import { OutlinedButton } from '@/components/buttons/OutlinedButton';
import { useReducedMotion } from '@/components/device/useReducedMotion';
import { injectTestId } from '@/components/testIds';
import { recordMissedTouch } from '@/components/touches/repeatPress';
import { useThemedStyles } from '@/components/useThemedStyles';
import type { AppTheme } from '@/theme';

export interface BlockProps {
  /** Whether the block has been visible. */
  viewed: boolean;
  animationEnabled: boolean;
}

/**
 * Returns the style for content that stays invisible until its block is visible. It then fades in, and also slides in
 * if `slide` is given.
 */
export function useBlockEntryAnimation(
  { viewed, animationEnabled }: BlockProps,
  slide?: 'sideways' | 'upwards',
) {
  const { fadeAnim, slideAnim, fadeIn, fadeInSlide } = useBlockAnimation();
  const enter = slide ? fadeInSlide : fadeIn;
  useEffect(() => {
    if (viewed) enter();
  }, [viewed, enter]);

  if (!animationEnabled) return undefined;
  if (!slide) return { opacity: fadeAnim };
  const offset = slide === 'sideways' ? { translateX: slideAnim } : { translateY: slideAnim };
  return { opacity: fadeAnim, transform: [offset] };
}

export function AnimationViewWrapper({
  style,
  children,
}: {
  style: ReturnType<typeof useBlockEntryAnimation>;
  children: ReactNode;
}) {
  return useReducedMotion() ? (
    <View>{children}</View>
  ) : (
    <Animated.View style={style}>{children}</Animated.View>
  );
}

export const blockTextStyles = ({ text, colors }: AppTheme) =>
  StyleSheet.create({
    title: { ...text.h1, color: colors.fontBase, fontWeight: '700', marginHorizontal: 24 },
    body: { ...text.body1, color: colors.fontBase, marginHorizontal: 24, marginTop: 12 },
    largeBody: { ...text.h4, color: colors.fontBase, marginHorizontal: 24, marginTop: 12 },
  });

interface TextProps {
  children: string;
  testID: string;
}

/** The title of a block. It is larger in the first block of the page. */
export function BlockTitle({ children, testID, isAiry }: TextProps & { isAiry?: boolean }) {
  const themed = useThemedStyles(blockTextStyles);
  const isFirst = useBlockContext().index === 0;
  return (
    <Text
      {...injectTestId(testID)}
      role="heading"
      maxFontSizeMultiplier={1.5}
      style={[
        themed.title,
        blockLayout.title,
        isAiry && blockLayout.airyTitle,
        isFirst && blockLayout.firstTitle,
      ]}
    >
      {children}
    </Text>
  );
}

export function BlockBody({ children, testID, isLarge }: TextProps & { isLarge?: boolean }) {
  const themed = useThemedStyles(blockTextStyles);
  return (
    <Text {...injectTestId(testID)} style={isLarge ? themed.largeBody : [themed.body, blockLayout.body]}>
      {children}
    </Text>
  );
}

type ButtonProps = Pick<ComponentProps<typeof OutlinedButton>, 'label' | 'testID'>;

export function BlockButton({
  onPress,
  isCentered,
  ...button
}: ButtonProps & { onPress: () => void; isCentered?: boolean }) {
  return (
    <View style={[blockLayout.button, isCentered && blockLayout.centered]}>
      <OutlinedButton {...button} multiline onPress={() => onPress()} />
    </View>
  );
}

/** A horizontal list of a few cards, all with the height of the highest one. */
export function CardCarousel<Item>(list: FlatListProps<Item>) {
  return (
    <FlatList
      {...list}
      horizontal
      scrollsToTop={false}
      onResponderGrant={recordMissedTouch}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={blockLayout.cards}
      ListFooterComponentStyle={blockLayout.lastCard}
    />
  );
}

export const blockLayout = StyleSheet.create({
  block: { paddingVertical: 56, overflow: 'hidden' },
  title: { fontSize: 28, lineHeight: 30 },
  airyTitle: { lineHeight: 34, letterSpacing: 0.13 },
  firstTitle: { fontSize: 40, lineHeight: 44 },
  body: { letterSpacing: -0.24 },
  button: { marginHorizontal: 24, marginTop: 24, alignItems: 'flex-start' },
  centered: { alignItems: 'center' },
  cards: { gap: 16, paddingHorizontal: 24, paddingTop: 24 },
  lastCard: { flexDirection: 'row' },
});
