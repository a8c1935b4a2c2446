import { STYLE_OVERRIDE_CONTEXT_TYPE } from '@/theme';
import { navigate } from '../navigationRef';
import type { RouteParams } from '../routeParams';
import { pushEventScreenByRoute } from './openEventScreen';

/** Opens the attendee's own profile and the settings. */
export const profileActions = {
  openCurrentUserDetail(eventId: string): void {
    pushEventScreenByRoute(eventId, 'CurrentUserDetail');
  },

  openProfile(eventId: string, attendee: RouteParams['Profile']['attendee']): void {
    navigate('Profile', { eventId, attendee, styleOverrideKey: STYLE_OVERRIDE_CONTEXT_TYPE.ATTENDEE_LIST });
  },

  openDigitalBadge(eventId: string, hideInfo?: boolean): void {
    pushEventScreenByRoute(eventId, 'DigitalBadge', { hideInfo });
  },

  openEditDigitalBadge(attendee: RouteParams['EditDigitalBadge']['attendee']): void {
    navigate('EditDigitalBadge', { attendee });
  },

  openTravelDetails(): void {
    navigate('TravelDetails');
  },

  openSettings(): void {
    navigate('SettingsScreen');
  },

  openNotifications(): void {
    navigate('Notifications');
  },

  openPrivacy(): void {
    navigate('Privacy');
  },

  openLanguageSettings(): void {
    navigate('LanguageSettings');
  },

  openTimezoneAdjustment(): void {
    navigate('TimezoneAdjustment');
  },
};
