import { createContext, type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import type { BlockThemes } from '@/theme';

export interface BlockContextValue {
  /** The position of the block on its screen, from 0. */
  index: number;
  /** Empty outside blocks. */
  blockColorKey: keyof BlockThemes | '';
  baseColor: string;
}

const BlockContext = createContext<BlockContextValue>({ index: 0, blockColorKey: '', baseColor: '#ffffff' });

/** Returns the context of the block that contains the caller. */
export const useBlockContext = (): BlockContextValue => useContext(BlockContext);

interface Props {
  context: BlockContextValue;
  children?: ReactNode;
}

export function BlockProvider({ context, children }: Props) {
  return (
    <BlockContext value={context}>
      <View style={{ flex: 1, backgroundColor: context.baseColor }}>{children}</View>
    </BlockContext>
  );
}
