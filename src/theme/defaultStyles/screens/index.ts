/*
 * Gathers the style tables of the separate screens into one object. Each table is already checked
 * by the styleTable call in its own module, so this object needs no further call and adds no
 * styles.
 */
import { appointmentWebViewScreen } from './appointmentWebViewScreen';
import { attachments } from './attachments';
import { attendeeList } from './attendeeList';
import { attendeeProfile } from './attendeeProfile';
import { checkIn } from './checkIn';
import { connections } from './connections';
import { contactDetail } from './contactDetail';
import { contactList } from './contactList';
import { contactUsScreen } from './contactUsScreen';
import { digitalBadgeScreen } from './digitalBadgeScreen';
import { discussions } from './discussions';
import { editDigitalBadgeScreen } from './editDigitalBadgeScreen';
import { eventGuide } from './eventGuide';
import { exhibitorCategoryList } from './exhibitorCategoryList';
import { exhibitorSearch } from './exhibitorSearch';
import { filters } from './filters';
import { games } from './games';
import { login } from './login';
import { more } from './more';
import { notificationClickHandlerScreen } from './notificationClickHandlerScreen';
import { optInSettings } from './optInSettings';
import { polling } from './polling';
import { questionAnswer } from './questionAnswer';
import { schedule } from './schedule';
import { sessionEnrollmentScreen } from './sessionEnrollmentScreen';
import { sessionQA } from './sessionQA';
import { settings } from './settings';
import { speakerProfile } from './speakerProfile';
import { weblinks } from './weblinks';

/**
 * The keys are part of the slot paths by which tables refer to each other's colors. For example,
 * 'defaultStyles.screens.login.base.container.backgroundColor' passes through the key login, and
 * the join game background passes through games. The shorthand properties tie each key to the name
 * of its import, so renaming an export changes the key as well, and paths written as strings must
 * follow. The order of the entries has no effect.
 */
export const screens = {
  eventGuide,
  sessionQA,
  contactList,
  schedule,
  contactDetail,
  attendeeProfile,
  speakerProfile,
  checkIn,
  login,
  attachments,
  weblinks,
  more,
  games,
  settings,
  optInSettings,
  polling,
  sessionEnrollmentScreen,
  filters,
  notificationClickHandlerScreen,
  digitalBadgeScreen,
  editDigitalBadgeScreen,
  appointmentWebViewScreen,
  contactUsScreen,
  questionAnswer,
  attendeeList,
  exhibitorSearch,
  exhibitorCategoryList,
  connections,
  discussions,
};
