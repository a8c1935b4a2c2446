import { type ReactNode, useContext, useMemo } from 'react';
import { type CollapsibleProps, type ListHost, ListHostContext } from '../collapsible/useCollapsibleList';
import { useCollapsibleScroll } from '../collapsible/useCollapsibleScroll';
import { AnimatedHeader, type AnimatedHeaderProps } from '../headers/AnimatedHeader';
import type { EventGuideHeader, EventGuideHeaderProps } from '../headers/EventGuideHeader';
import { calculateAnimatedHeaderHeight, calculateEventGuideHeaderHeight } from '../headers/headerHeights';
import { ScreenFrame } from './ScreenFrame';

/** Props that the body of a screen must pass to its collapsible list. */
export type HeaderBindings = Required<Pick<CollapsibleProps, 'headerHeight' | 'onScroll'>>;

type GuideHeader = { HeaderComp: typeof EventGuideHeader } & EventGuideHeaderProps;
type Header = ({ HeaderComp?: typeof AnimatedHeader } & AnimatedHeaderProps) | GuideHeader;

export type ScreenHeaderProps = Header & { showHeader?: boolean };

type Props = ScreenHeaderProps & { children: (bindings: HeaderBindings) => ReactNode };

const isGuideHeader = (header: Header): header is GuideHeader =>
  !!header.HeaderComp && header.HeaderComp !== AnimatedHeader;

/** A screen with a header that collapses while its body scrolls. */
export function AnimatedScreen({ children, showHeader = true, ...header }: Props) {
  const { yOffset, onScroll } = useCollapsibleScroll();
  const { overallHeight: headerHeight } = isGuideHeader(header)
    ? calculateEventGuideHeaderHeight(header)
    : calculateAnimatedHeaderHeight(header);
  // Expands the header when the list unmounts, since the content that replaces the list starts at its top.
  const host = useMemo((): ListHost => ({ attach: () => () => yOffset.setValue(0) }), [yOffset]);

  return (
    <ScreenFrame hasHeader={showHeader}>
      <ListHostContext value={host}>{children({ headerHeight, onScroll })}</ListHostContext>
      {showHeader &&
        (isGuideHeader(header) ? (
          <header.HeaderComp {...header} yOffset={yOffset} />
        ) : (
          <AnimatedHeader {...header} yOffset={yOffset} />
        ))}
    </ScreenFrame>
  );
}

/** Whether the calling component is in the body of a screen or of a tab. */
export const useIsUnderHeader = (): boolean => !!useContext(ListHostContext);
