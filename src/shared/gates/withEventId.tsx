import type { ComponentType } from 'react';
import { useEventContext } from '@/database/eventContext';
import { complete, standInFor } from './standInFor';

/** Tells the screen which event it stands in. */
export function withEventId<Props extends object>(
  Screen: ComponentType<Props>,
): ComponentType<Omit<Props, 'eventId'>> {
  return standInFor(Screen, 'WithEventId', (props: Omit<Props, 'eventId'>) => {
    const { eventId } = useEventContext();
    return <Screen {...complete<Props, { eventId: string }>(props, { eventId })} />;
  });
}
