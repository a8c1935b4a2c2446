import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStylesContext } from '@/theme';
import { injectTestId } from '../testIds';
import { MenuCard } from './MenuCard';

export interface MenuRow extends Omit<ComponentProps<typeof MenuCard>, 'iconProps'> {
  id: string;
  /** Whether the card is disabled because its content is over. Other disabled cards show a lock. */
  isClosed?: boolean;
}

interface Props {
  items: readonly MenuRow[];
  /** Locks all cards. */
  isLocked: boolean;
  /** Tells the user how to unlock the cards. */
  prompt: ReactNode;
}

/** The cards of a detail page that open further pages. */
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
  // Moves the left and right border out of the screen.
  cards: { paddingVertical: 12, marginHorizontal: -1 },
  belowPrompt: { marginTop: 0, borderTopWidth: 0 },
});
