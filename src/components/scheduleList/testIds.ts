export const scheduleListTestIds = {
  SESSION: 'SessionListItem',
  SECTION_HEADER: 'SessionList-SectionHeader',
  TIME_RANGE: 'SessionListItem-TimeRangeText',
} as const;
