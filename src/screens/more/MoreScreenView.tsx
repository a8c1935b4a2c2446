/*
 * Draws the More tab from data that is already filtered: one menu list for each group, then the
 * about section. It decides nothing about visibility or navigation, and only reports the ID of the
 * pressed row to its parent.
 */
import { isIconName } from '@/components/icons/Icon';
import { CollapsibleMenuList } from '@/components/menus/CollapsibleMenuList';
import { useLocale } from '@/localization/LocaleContext';
import { MoreAboutSection, type MoreAboutSectionProps } from './MoreAboutSection';
import type { MoreGroup, PageEntry } from './morePages';
import { moreTestIds } from './testIds';

interface Props extends MoreAboutSectionProps {
  pageGroups: MoreGroup[];
  isProtected: (page: PageEntry) => boolean;
  onPagePress: (pageId: string) => void;
}

/** The ID of the group that the organiser hasn't named. It has no header, so it can't be collapsed. */
const DEFAULT_GROUP_ID = '00000000-0000-0000-0000-000000000000';

export function MoreScreenView({ pageGroups, isProtected, onPagePress, ...about }: Props) {
  const { translate } = useLocale();

  // `pageIcon` is free text on custom pages, so a name that isn't a known icon becomes undefined
  // and the row goes without it.
  const toRow = (page: PageEntry) => {
    const { pageId: id, cardTitle, name, pageIcon } = page;
    // A translated title wins over `name`. A page with neither still gets a row, with empty text.
    const text = cardTitle ? translate(cardTitle) : (name ?? '');
    return {
      id,
      text,
      icon: pageIcon && isIconName(pageIcon) ? pageIcon : undefined,
      data: { id, isProtected: isProtected(page) },
    };
  };

  return (
    <>
      {pageGroups.map(({ id, name, pages }) => (
        <CollapsibleMenuList
          key={id}
          testID={`${moreTestIds.GROUP}${id}`}
          listTitle={name}
          notCollapsible={id === DEFAULT_GROUP_ID}
          data={pages.map(toRow)}
          onPress={(row) => onPagePress(row.id)}
        />
      ))}
      <MoreAboutSection {...about} />
    </>
  );
}
