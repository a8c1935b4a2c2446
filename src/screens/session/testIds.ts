export const sessionTestIds = {
  LOCATION_NAME: 'SessionDetailScreen-locationName',
  NAME: 'SessionDetailScreen-sessionName',
  START_DATE: 'SessionDetailScreen-startDate',
  TIME_RANGE: 'SessionDetailScreen-timeRange',
} as const;
