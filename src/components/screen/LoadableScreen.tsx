import type { ReactNode } from 'react';
import type { Loadable } from '@/services/loadable';
import { LoadingState } from '../spinners/LoadingState';
import { LoadableContent } from '../states/LoadableContent';
import { AnimatedScreen, type HeaderBindings, type ScreenHeaderProps } from './AnimatedScreen';
import { BelowHeader, ErrorBody } from './bodies';

interface Content<Value> {
  state: Loadable<Value>;
  /** Shows while there is nothing yet: a skeleton of the content, where it has one. */
  placeholder?: ReactNode;
}

/** The wait, the failure with its retry, or the content, below the header of a screen or of its tabs. */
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

/** A screen that waits for its content. The header is one through all states, so a field in it keeps the focus. */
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
