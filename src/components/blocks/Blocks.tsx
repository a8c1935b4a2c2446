import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import {
  Children,
  type ComponentType,
  isValidElement,
  type ReactElement,
  type ReactNode,
  useContext,
  useMemo,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { BlockThemeTemplatesContext, ThemeContext } from '@/theme';
import { CollapsibleFlatList } from '../collapsible/CollapsibleFlatList';
import { useScrollToTopRef } from '../navigationHooks';
import type { HeaderBindings } from '../screen/AnimatedScreen';
import { BlockProvider } from './BlockContext';
import { type BlockColorKey, BlockThemeProvider } from './BlockThemeProvider';

interface Props
  extends Pick<
    FlashListProps<ReactElement>,
    'drawDistance' | 'viewabilityConfig' | 'onViewableItemsChanged'
  > {
  children?: ReactNode;
  headerBindings: HeaderBindings;
  /** Whether the list bounces at its ends. */
  enableAnimation?: boolean;
  isLoading?: boolean;
  LoadingPlaceholder?: ComponentType<{ headerBindings: HeaderBindings }>;
  /** The colors of the blocks after the first one, repeated as needed. */
  blockColorOrder?: readonly BlockColorKey[];
}

const DEFAULT_ORDER = ['mood', 'background', 'mood', 'secondary'] as const;

const colorKeyAt = (index: number, order: readonly BlockColorKey[]): BlockColorKey =>
  (index > 0 && order[(index - 1) % order.length]) || 'primary';

function useBaseColor(key: BlockColorKey): string {
  const { theme } = useContext(ThemeContext);
  return (useContext(BlockThemeTemplatesContext)?.[key] ?? theme).colors.base;
}

function ColoredBlock({
  index,
  blockColorKey,
  children,
}: {
  index: number;
  blockColorKey: BlockColorKey;
  children?: ReactNode;
}) {
  const baseColor = useBaseColor(blockColorKey);
  const context = useMemo(() => ({ index, blockColorKey, baseColor }), [index, blockColorKey, baseColor]);
  return (
    <BlockThemeProvider blockColorKey={blockColorKey}>
      <BlockProvider context={context}>{children}</BlockProvider>
    </BlockThemeProvider>
  );
}

/** Marks one block among the children of `Blocks`. */
export const Block = ({ children }: { children?: ReactNode }) => children;

/** A scrolling page of sections below a collapsing header. The sections take the event's block colors in turn. */
export function Blocks({
  children,
  headerBindings,
  enableAnimation = false,
  isLoading,
  LoadingPlaceholder,
  blockColorOrder = DEFAULT_ORDER,
  ...listProps
}: Props) {
  const list = useScrollToTopRef<FlashListRef<ReactElement>>();
  const blocks: ReactElement[] = Children.toArray(children).filter(isValidElement);
  const firstColor = useBaseColor('primary');
  const lastColor = useBaseColor(colorKeyAt(blocks.length - 1, blockColorOrder));

  if (isLoading) {
    return (
      <ColoredBlock index={0} blockColorKey="primary">
        {LoadingPlaceholder && <LoadingPlaceholder headerBindings={headerBindings} />}
      </ColoredBlock>
    );
  }
  return (
    <>
      {/* Visible when the user pulls the list past its start or end. */}
      <View style={StyleSheet.absoluteFill}>
        <View style={{ flex: 1, backgroundColor: firstColor }} />
        <View style={{ flex: 1, backgroundColor: lastColor }} />
      </View>
      <CollapsibleFlatList
        {...headerBindings}
        {...listProps}
        ref={list}
        testID="blocks-scroll-view"
        bounces={enableAnimation}
        data={blocks}
        keyExtractor={keyOf}
        // Each block is a type of its own, so that FlashList doesn't recycle its view for another block.
        getItemType={keyOf}
        renderItem={({ item, index }) => (
          <ColoredBlock index={index} blockColorKey={colorKeyAt(index, blockColorOrder)}>
            {item}
          </ColoredBlock>
        )}
      />
    </>
  );
}

const keyOf = (block: ReactElement) => String(block.key);
