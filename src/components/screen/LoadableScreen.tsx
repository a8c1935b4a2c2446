import type { ReactNode } from 'react';
import type { Loadable } from '@/services/loadable';
import { LoadingState } from '../spinners/LoadingState';
import { LoadableContent } from '../states/LoadableContent';
import { AnimatedScreen, type HeaderBindings, type ScreenHeaderProps } from './AnimatedScreen';
import { BelowHeader, ErrorBody } from './bodies';

interface Content<Value> {
  state: Loadable<Value>;
  /** Shows while the content loads, such as a skeleton. By default a spinner. */
  placeholder?: ReactNode;
}

/**
 * Shows the placeholder, the error with a retry button, or the content, below the header of a screen or of its tabs.
 */
export function LoadableBody<Value>({
  state,
  placeholder = <LoadingState />,
  headerHeight,
  children,
}: Content<Value> & { headerHeight: number; children: (value: Value) => ReactNode }) {
  return (
    <LoadableContent
      state={state}
      placeholder={
        <BelowHeader headerHeight={headerHeight} testID="loading-state">
          {placeholder}
        </BelowHeader>
      }
      renderFailure={(retry) => <ErrorBody headerHeight={headerHeight} onRefresh={async () => retry()} />}
    >
      {children}
    </LoadableContent>
  );
}

type Props<Value> = ScreenHeaderProps &
  Content<Value> & { children: (value: Value, bindings: HeaderBindings) => ReactNode };

/**
 * A screen that loads its content. The header stays mounted in all states, so that a text field in it keeps the focus.
 */
export function LoadableScreen<Value>({ state, placeholder, children, ...header }: Props<Value>) {
  return (
    <AnimatedScreen {...header}>
      {(bindings) => (
        <LoadableBody state={state} placeholder={placeholder} headerHeight={bindings.headerHeight}>
          {(value) => children(value, bindings)}
        </LoadableBody>
      )}
    </AnimatedScreen>
  );
}
