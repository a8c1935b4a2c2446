import { COLLAPSE_DISTANCE } from '../headers/headerHeights';

/** Where the other tabs stand while the header is collapsed. */
export const PAST_COLLAPSE = COLLAPSE_DISTANCE + 1;

interface TabList {
  scrollTo: (offset: number) => void;
  /** Its offset, as far as the header can tell the difference. */
  position: number;
}

const toPosition = (offset: number) => (offset >= COLLAPSE_DISTANCE ? PAST_COLLAPSE : Math.max(offset, 0));

/** Keeps the lists of all tabs where their one header stands, so that it doesn't jump between them. */
export function createTabScrollSync(firstTab: number, expandHeader: () => void) {
  const lists = new Map<number, TabList>();
  let activeTab = firstTab;
  let shared = 0;

  const align = (list: TabList) => {
    list.position = shared;
    list.scrollTo(shared);
  };

  return {
    follow(offset: number) {
      shared = toPosition(offset);
      const list = lists.get(activeTab);
      if (list) list.position = shared;
    },

    attach(tab: number, scrollTo: TabList['scrollTo']) {
      const list = { scrollTo, position: 0 };
      lists.set(tab, list);
      if (shared > 0) align(list);
      return () => {
        if (lists.get(tab) === list) lists.delete(tab);
        if (tab === activeTab) expandHeader();
      };
    },

    /** After a scroll of the active tab. */
    alignOthers() {
      for (const [tab, list] of lists) if (tab !== activeTab) align(list);
    },

    /** The browser reports no end of a scroll, so a tab may still be out of line when it comes. */
    activate(tab: number) {
      activeTab = tab;
      const list = lists.get(tab);
      if (list && list.position !== shared) align(list);
    },

    /** Once a tab is in place: without a list, nothing in it could bring the header back. */
    settle() {
      if (!lists.has(activeTab)) expandHeader();
    },
  };
}

export type TabScrollSync = ReturnType<typeof createTabScrollSync>;
