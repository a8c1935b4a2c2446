import { ICONS } from './banner';

export const LOGO_SIZE = 70;
export const LOGO_GAP = 12;
const LOGOS_PER_PAGE = 12;

export interface LogoItem {
  id: string;
  name?: string | null;
}

export interface Logo extends LogoItem {
  logoUrl?: string;
}

export interface IconPage {
  template: typeof ICONS;
  icons: Logo[];
  numRows: number;
}

export const countColumns = (narrow: boolean) => (narrow ? 3 : 4);

/** Whether a row has no room for a fourth logo. */
export const isNarrow = (width: number) => width < 4 * LOGO_SIZE + 3 * LOGO_GAP;

/** Divides the logos into pages of twelve. All pages have as many rows as the first. */
export function createItemsForIconCarousel<Item extends LogoItem>(
  items: readonly Item[],
  logoUrlKey: keyof Item | undefined,
  narrow: boolean,
): IconPage[] {
  if (!logoUrlKey) return [];
  const logos = items.map((item): Logo => {
    const logoUrl = item[logoUrlKey];
    return { id: item.id, name: item.name, logoUrl: typeof logoUrl === 'string' ? logoUrl : undefined };
  });
  const numRows = Math.ceil(Math.min(logos.length, LOGOS_PER_PAGE) / countColumns(narrow));
  return Array.from({ length: Math.ceil(logos.length / LOGOS_PER_PAGE) }, (_, page) => ({
    template: ICONS,
    icons: logos.slice(page * LOGOS_PER_PAGE, (page + 1) * LOGOS_PER_PAGE),
    numRows,
  }));
}
