import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStylesContext } from '@/theme';
import { injectTestId } from '../testIds';
import { MenuCard } from './MenuCard';

export interface MenuRow extends Omit<ComponentProps<typeof MenuCard>, 'iconProps'> {
  id: string;
  /** It is over, rather than locked. */
  isClosed?: boolean;
}

interface Props {
  items: readonly MenuRow[];
  /** Locks all of them. */
  isLocked: boolean;
  /** Says what would unlock them. */
  prompt: ReactNode;
}

/** The cards of a detail page that lead further. */
export function DetailMenu({ items, isLocked, prompt }: Props) {
  const look = useStylesContext().styles.detailScreens.sessionDetail;
  return (
    <>
      {prompt ? <View style={look.menuContainer}>{prompt}</View> : null}
      <View
        {...injectTestId('SessionDetail-menu-section')}
        style={[look.menuSection, layout.cards, prompt ? layout.belowPrompt : undefined]}
      >
        {items.map(({ id, isDisabled, isClosed, ...card }) => {
          const isShut = isLocked || isDisabled;
          const iconName = isShut && !isClosed ? 'lock_medium' : 'forward_medium';
          return <MenuCard key={id} {...card} isDisabled={isShut} iconProps={{ iconName, size: 'medium' }} />;
        })}
      </View>
    </>
  );
}

const layout = StyleSheet.create({
  // The frame's sides stand outside the display.
  cards: { paddingVertical: 12, marginHorizontal: -1 },
  belowPrompt: { marginTop: 0, borderTopWidth: 0 },
});
