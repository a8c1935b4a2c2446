import { COLLAPSE_DISTANCE } from '../headers/headerHeights';

/** The scroll offset of the other tabs while the header is collapsed. */
export const PAST_COLLAPSE = COLLAPSE_DISTANCE + 1;

interface TabList {
  scrollTo: (offset: number) => void;
  /** The scroll offset of the list, up to the one at which the header is collapsed. */
  position: number;
}

const toPosition = (offset: number) => (offset >= COLLAPSE_DISTANCE ? PAST_COLLAPSE : Math.max(offset, 0));

/**
 * Scrolls the lists of all tabs to match their common header, so that the header doesn't jump when users switch tabs.
 */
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

    /** Must be called after the active tab has scrolled. */
    alignOthers() {
      for (const [tab, list] of lists) if (tab !== activeTab) align(list);
    },

    /**
     * Must be called when another tab becomes active. Browsers don't report the end of a scroll, so `alignOthers` may
     * not have moved the tab's list yet.
     */
    activate(tab: number) {
      activeTab = tab;
      const list = lists.get(tab);
      if (list && list.position !== shared) align(list);
    },

    /**
     * Must be called when the active tab is in place. Expands the header if the tab has no list, since no scrolling
     * could expand it there.
     */
    settle() {
      if (!lists.has(activeTab)) expandHeader();
    },
  };
}

export type TabScrollSync = ReturnType<typeof createTabScrollSync>;
