/** The small shared functions, for the floors above. */

export { getEventAccess } from '@/graphql/eventAccess';
export { formatBytes } from '@/services/formatBytes';
export {
  findOrCreateDeviceId,
  getAppId,
  getAppIdOrVirtual,
  getDeviceId,
  getIsDefaultApp,
} from '@/services/identity';
export { getObjectFromArray, isNullOrUndefined, splitArrayIntoGroups } from '@/services/lists';
export { getUrlParams } from '@/services/urlParams';
export { eventFeatureFilter, getRouteInfoAndRouteName } from './eventPages';
export { linkPreviewImages } from './links/linkPreviewImages';
export { openUrl } from './links/openUrl';
export {
  fetchCurrentUserProfile,
  isCurrentUserVisible,
  isProfileBlockDisplayable,
  mapToAttendee,
} from './people/attendeeProfile';
export { formatPerson } from './people/formatPerson';
export { compareCalendarListItems, hideEnrollmentSessionDetailScreen } from './scheduleItems';
