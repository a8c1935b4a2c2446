import type { ReactElement } from 'react';
import { Logger } from '@/services/logging/logger';
import { scaleWithFontSize } from '../device/scaleWithFontSize';

/** The declaration that a component needs as its static `headerProps` to be part of a header. */
interface HeaderPartDeclaration<Props = never> {
  /** The height in points, or a function that returns it for the component's properties. */
  height: number | ((props: Props) => number);
}

export interface HeaderFooter {
  footerComp?: ReactElement | null;
  /** Whether the collapsed header keeps its title row above the footer. */
  showTitle?: boolean;
}

/** How far a list scrolls until its header has collapsed, in points. */
export const COLLAPSE_DISTANCE = 20;
/** How far a photo extends below the edge of the header, in points. */
export const PHOTO_OVERHANG = 64;

const TITLE_MARGIN = 20;
const TITLE_ROW = 60;
const PHOTO = 128;
const SUBTITLE = 52;
const EVENT_IMAGE = 100;
const EVENT_TITLE = 42;

const logger = new Logger('getHeaderComponentHeight');

interface HeaderPart {
  headerProps?: HeaderPartDeclaration<unknown>;
  /** The component that is wrapped by `memo`. */
  type?: HeaderPart;
}

export function getHeaderComponentHeight(element?: ReactElement | null): number {
  if (!element) return 0;
  const part = element.type as HeaderPart;
  const height = (part.headerProps ?? part.type?.headerProps)?.height;
  if (typeof height === 'function') return height(element.props);
  if (!height) logger.error('Header component missing valid headerProps definition');
  return height ?? 0;
}

interface AnimatedHeaderParts {
  subtitle?: string | null;
  headerImage?: string | ReactElement | null;
  headerTop?: ReactElement | null;
  footer?: HeaderFooter;
}

export function calculateAnimatedHeaderHeight({
  subtitle,
  headerImage,
  headerTop,
  footer,
}: AnimatedHeaderParts) {
  const headerTitleContainer = TITLE_MARGIN + (headerImage ? PHOTO : TITLE_ROW);
  const subTitleContainer = subtitle ? SUBTITLE : 0;
  const headerTopContainer = getHeaderComponentHeight(headerTop);
  const footerContainer = getHeaderComponentHeight(footer?.footerComp);
  return {
    headerTitleContainer,
    subTitleContainer,
    headerTopContainer,
    footerContainer,
    overallHeight: headerTitleContainer + subTitleContainer + headerTopContainer + footerContainer,
    collapsedHeaderHeight: footerContainer + (keepsTitleRow(footer) ? TITLE_ROW : 0),
  };
}

export const keepsTitleRow = (footer?: HeaderFooter): boolean => !footer?.footerComp || !!footer.showTitle;

interface EventGuideHeaderParts {
  banner?: ReactElement | null;
  headerImage?: string | null;
  title?: string | null;
}

export function calculateEventGuideHeaderHeight(parts: EventGuideHeaderParts) {
  const banner = getHeaderComponentHeight(parts.banner);
  const headerImage = parts.headerImage ? EVENT_IMAGE : 0;
  const title = parts.title ? scaleWithFontSize(EVENT_TITLE) : 0;
  return { banner, headerImage, title, overallHeight: banner + headerImage + title };
}
