import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Logger } from '@/services/logging/logger';
import { CollapsibleScrollView } from '../collapsible/CollapsibleScrollView';
import type { CollapsibleProps } from '../collapsible/useCollapsibleList';
import { EmptyStateFull, type EmptyStateFullProps } from '../states/EmptyStateFull';
import { ErrorState } from '../states/ErrorState';
import { resolveTestId } from '../testIds';

// Bodies of screens and tabs that don't collapse the header. Their props include the bindings that the screen or the
// tab provides.

const logger = new Logger('ErrorBody');

type BodyProps = Pick<CollapsibleProps, 'headerHeight' | 'testID'>;
type RefreshableProps = BodyProps & Pick<CollapsibleProps, 'onRefresh'>;

/** Fills the screen below the header with content that doesn't scroll. */
export function BelowHeader({ headerHeight, testID, children }: BodyProps & { children?: ReactNode }) {
  return (
    <View {...resolveTestId({ testID })} style={{ flex: 1, marginTop: headerHeight }}>
      {children}
    </View>
  );
}

export function EmptyBody({
  headerHeight,
  onRefresh,
  testID = 'empty-state',
  ...state
}: RefreshableProps & EmptyStateFullProps) {
  return (
    <CollapsibleScrollView headerHeight={headerHeight} onRefresh={onRefresh} disableAnimations>
      <EmptyStateFull {...state} testID={testID} />
    </CollapsibleScrollView>
  );
}

/** An error message. Its button and pull-to-refresh both call `onRefresh`. */
export function ErrorBody({
  headerHeight,
  onRefresh,
  testID,
  illustrationKey,
}: RefreshableProps & { illustrationKey?: string }) {
  const retry = onRefresh && (() => onRefresh().catch((error) => logger.warn('Trying again failed', error)));
  return (
    <CollapsibleScrollView headerHeight={headerHeight} onRefresh={onRefresh} disableAnimations>
      <ErrorState testID={testID} illustrationKey={illustrationKey} onRetry={retry} />
    </CollapsibleScrollView>
  );
}
