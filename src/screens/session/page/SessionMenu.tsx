/*
 * Renders the menu cards of a session's page below an optional prompt. The items arrive complete,
 * so all that is decided here is whether a card is disabled and which icon it has.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MenuCard } from '@/components/cards/MenuCard';
import { injectTestId } from '@/components/testIds';
import { useStylesContext } from '@/theme';
import { sessionTestIds } from '../testIds';
import type { SessionMenuItem } from './menuItems';

interface Props {
  items: SessionMenuItem[];
  /** Locks all of them. */
  isLocked: boolean;
  /** Says what would unlock them. */
  prompt: ReactNode;
}

export function SessionMenu({ items, isLocked, prompt }: Props) {
  const look = useStylesContext().styles.detailScreens.sessionDetail;
  return (
    <>
      {prompt ? <View style={look.menuContainer}>{prompt}</View> : null}
      <View
        {...injectTestId(sessionTestIds.MENU)}
        style={[look.menuSection, layout.cards, prompt ? layout.belowPrompt : undefined]}
      >
        {items.map(({ id, isDisabled, isClosed, ...card }) => {
          const isShut = isLocked || isDisabled;
          // The lock suggests that something can unlock the card, so a closed item keeps the
          // forward icon although it is disabled.
          const iconName = isShut && !isClosed ? 'lock_medium' : 'forward_medium';
          return <MenuCard key={id} {...card} isDisabled={isShut} iconProps={{ iconName, size: 'medium' }} />;
        })}
      </View>
    </>
  );
}

/**
 * belowPrompt comes last in the style array, so it overrides the section's own top margin and
 * border.
 */
const layout = StyleSheet.create({
  cards: { paddingVertical: 12 },
  belowPrompt: { marginTop: 0, borderTopWidth: 0 },
});
