import type { ComponentProps, ReactNode } from 'react';
import type { AnimatedHeaderProps } from '../headers/AnimatedHeader';
import { LoadingState } from '../spinners/LoadingState';
import { AnimatedScreen } from './AnimatedScreen';
import { BelowHeader, EmptyBody, ErrorBody } from './bodies';

// Whole screens that are loading, empty or have failed to load. Each of them has its own header. A screen that changes
// between these states uses `LoadableScreen`, whose header stays mounted.

interface WithHeader {
  headerProps?: AnimatedHeaderProps;
}

type ScreenProps<BodyProps> = Omit<BodyProps, 'headerHeight'> & WithHeader;

const titled = (header?: AnimatedHeaderProps) => ({ ...header, title: header?.title || ' ' });

export function ApolloErrorScreen({ headerProps, ...body }: ScreenProps<ComponentProps<typeof ErrorBody>>) {
  return (
    <AnimatedScreen {...titled(headerProps)}>
      {({ headerHeight }) => <ErrorBody {...body} headerHeight={headerHeight} />}
    </AnimatedScreen>
  );
}

export function ApolloEmptyScreen({ headerProps, ...body }: ScreenProps<ComponentProps<typeof EmptyBody>>) {
  return (
    <AnimatedScreen {...titled(headerProps)}>
      {({ headerHeight }) => <EmptyBody {...body} headerHeight={headerHeight} />}
    </AnimatedScreen>
  );
}

export function ApolloLoadingScreen({
  headerProps,
  testID = 'loading-state',
  children,
}: WithHeader & { testID?: string; children?: ReactNode }) {
  return (
    <AnimatedScreen {...titled(headerProps)}>
      {({ headerHeight }) => (
        <BelowHeader headerHeight={headerHeight} testID={testID}>
          {children ?? <LoadingState backgroundColor="#ffffff" />}
        </BelowHeader>
      )}
    </AnimatedScreen>
  );
}
