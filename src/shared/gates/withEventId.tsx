import type { ComponentType } from 'react';
import { useEventContext } from '@/database/eventContext';
import { hoistScreenStatics, mergeProps } from './hoistScreenStatics';

/** Passes the id of the open event to the screen. Only tests use this. */
export function withEventId<Props extends object>(
  Screen: ComponentType<Props>,
): ComponentType<Omit<Props, 'eventId'>> {
  return hoistScreenStatics(Screen, 'WithEventId', (props: Omit<Props, 'eventId'>) => {
    const { eventId } = useEventContext();
    return <Screen {...mergeProps<Props, { eventId: string }>(props, { eventId })} />;
  });
}
