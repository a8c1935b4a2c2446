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
  /** Of the blocks after the first, over and over. */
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

/** A page of sections under a collapsing header, each in the next of the event's block colors. */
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
      {/* What shows when the list is pulled past either end. */}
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
        // No block is recycled as another.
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
