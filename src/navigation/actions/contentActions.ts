import { isFileForSafari, openLink, withScheme } from '@/components/links/openLink';
import { buildSettings } from '@/platform/shell/buildSettings';
import { getSandboxUrl } from '@/services/settings/serviceUrls';
import { navigate } from '../navigationRef';
import type { FilterRoute, RouteParams } from '../routeParams';
import { logger, type OpenMode, openInMode, pushEventScreenByRoute } from './openEventScreen';

/** Release builds can't load pages over unencrypted HTTP. */
const isBlockedPage = (url: string) => /^http:/i.test(url) && !getSandboxUrl(buildSettings);

/** Opens the event's content: pages, speakers, exhibitors, maps and the game. */
export const contentActions = {
  openCustomPage(
    environment: string,
    eventId: string,
    customPageId: string,
    mode?: OpenMode,
    backToHome?: boolean,
  ): void {
    openInMode(eventId, 'CustomPage', { customPageId, environment }, mode, backToHome);
  },

  openSurveyWebView(environment: string, eventId: string, mode?: OpenMode, backToHome?: boolean): void {
    openInMode(eventId, 'SurveyWebView', { environment }, mode, backToHome);
  },

  openAnnouncements(environment: string, eventId: string, mode?: OpenMode, backToHome?: boolean): void {
    openInMode(eventId, 'Announcements', { environment }, mode, backToHome);
  },

  /** Shows a web page inside the app, or in the browser if the app can't show it. */
  openUrlInWebView(url: string, title: string, route: 'WebView' | 'PrivacyWebView' = 'WebView'): void {
    const fullUrl = withScheme(url);
    if (isBlockedPage(fullUrl) || isFileForSafari(fullUrl))
      openLink(fullUrl).catch((error) => logger.error('Could not open a page', error));
    else navigate(route, { url: fullUrl, title });
  },

  openAttachmentsScreen(
    eventId: string,
    entityId: string,
    entityType: RouteParams['Attachments']['entityType'],
  ): void {
    pushEventScreenByRoute(eventId, 'Attachments', { entityId, entityType, sessionId: entityId });
  },

  openWeblinksScreen(eventId: string, entityId: string, entityType: 'exhibitor'): void {
    pushEventScreenByRoute(eventId, 'Weblinks', { entityId, entityType, exhibitorId: entityId });
  },

  openSpeakers(eventId: string): void {
    pushEventScreenByRoute(eventId, 'SpeakerListScreen');
  },

  openSpeakerDetail(
    environment: string,
    eventId: string,
    speakerId: string,
    mode?: OpenMode,
    backToHome?: boolean,
  ): void {
    openInMode(eventId, 'SpeakerDetail', { speakerId, environment }, mode, backToHome);
  },

  openExhibitors(eventId: string, params?: RouteParams['ExhibitorListScreen']): void {
    pushEventScreenByRoute(eventId, 'ExhibitorListScreen', params);
  },

  openCategoryExhibitors(eventId: string, categoryId: string, categoryName: string): void {
    pushEventScreenByRoute(eventId, 'CategoryExhibitors', { categoryId, categoryName });
  },

  openSponsors(eventId: string): void {
    pushEventScreenByRoute(eventId, 'SponsorListScreen');
  },

  openExhibitorDetail(
    environment: string,
    eventId: string,
    exhibitorId: string,
    mode?: OpenMode,
    backToHome?: boolean,
  ): void {
    openInMode(eventId, 'ExhibitorDetail', { exhibitorId, environment }, mode, backToHome);
  },

  openExhibitorSearch(environment: string, eventId: string, categoryId?: string): void {
    navigate('ExhibitorSearch', { environment, eventId, categoryId });
  },

  openExhibitorContact(
    eventId: string,
    exhibitorId: string,
    completedCallback?: RouteParams['ContactExhibitor']['completedCallback'],
  ): void {
    navigate('ContactExhibitor', { eventId, exhibitorId, completedCallback });
  },

  openVenueMap(
    environment: string,
    eventId: string,
    floorPlanId?: string,
    markerId?: string | null,
    showOnlyFocusedMarker = false,
    mode?: OpenMode,
    backToHome?: boolean,
  ): void {
    const params = { environment, floorPlanId, venueMapId: floorPlanId, markerId, showOnlyFocusedMarker };
    openInMode(eventId, floorPlanId ? 'InteractiveVenueMap' : 'VenueMap', params, mode, backToHome);
  },

  openInteractiveFloorPlanList(environment: string, eventId: string): void {
    pushEventScreenByRoute(eventId, 'FloorPlanList', { environment });
  },

  openInteractiveFloorPlanLocationEntitiesSearch(
    environment: string,
    eventId: string,
    floorPlanId: string,
  ): void {
    pushEventScreenByRoute(eventId, 'FloorPlanLocationEntitiesSearch', { environment, floorPlanId });
  },

  openFiltersScreen<Name extends FilterRoute>(screen: Name, params: RouteParams[Name]): void {
    navigate('FiltersNavigator', {
      screen,
      params: { ...params },
      pop: true,
    } as RouteParams['FiltersNavigator']);
  },

  openAchievements(eventId: string): void {
    pushEventScreenByRoute(eventId, 'GameCenter');
  },

  openGames(_environment: string, eventId: string): void {
    contentActions.openAchievements(eventId);
  },

  openAchievementDetail(
    eventId: string,
    achievementId: string,
    params?: Partial<RouteParams['AchievementDetail']>,
  ): void {
    pushEventScreenByRoute(eventId, 'AchievementDetail', { ...params, achievementId });
  },

  openAttendeeAchievements(
    eventId: string,
    attendeeId: string,
    params?: Partial<RouteParams['AttendeeAchievements']>,
  ): void {
    pushEventScreenByRoute(eventId, 'AttendeeAchievements', { attendeeId, ...params });
  },
};
