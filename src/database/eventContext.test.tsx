/*
 * Checks that useEventContext hands out the provided value and refuses to work without a provider.
 */
import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { EventContext, useEventContext } from './eventContext';
import { EventDatabase } from './eventDatabase';

test('`useEventContext` returns the open event, and throws an error outside of one', () => {
  const context = {
    environment: 'production',
    eventId: 'a',
    eventDatabase: new EventDatabase('production', 'a'),
  };
  const wrapper = ({ children }: { children: ReactNode }) => (
    <EventContext.Provider value={context}>{children}</EventContext.Provider>
  );
  // Identity matters here: the hook must return the provided object itself, not a copy.
  expect(renderHook(useEventContext, { wrapper }).result.current).toBe(context);
  expect(() => renderHook(useEventContext)).toThrow('Context not set');
});
