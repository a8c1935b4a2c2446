import type { CreateService } from '../service';
import { createAnalyticsService } from './analytics';
import { createAnnouncementService } from './announcements';
import { createAppointmentService } from './appointments';
import { createAppVersionService } from './appVersions';
import { createChatService } from './chat';
import { createCheckInService } from './checkIn';
import { createDiscussionService } from './discussions';
import { createEventSearchService } from './eventSearch';
import { createFileService } from './files';
import { createGamificationService } from './gamification';
import { createSyncGateway } from './gateway';
import { createGraphqlService } from './graphql';
import { createLoginService } from './login';
import { createPictureService } from './pictures';
import { createProfileService } from './profile';
import { createLogService } from './remoteLog';
import { createStreamService } from './streams';
import { createSyncSessionService } from './syncSessions';
import { createTermsService } from './terms';
import { createWebsiteService } from './websites';

/** All services of the sandbox. To add one, write its module beside this file, and list it here. */
export const services: CreateService[] = [
  createEventSearchService,
  createSyncSessionService,
  createSyncGateway,
  createLoginService,
  createTermsService,
  createCheckInService,
  createAppointmentService,
  createProfileService,
  createGamificationService,
  createAppVersionService,
  createLogService,
  createAnalyticsService,
  createPictureService,
  createStreamService,
  createFileService,
  createGraphqlService,
  createDiscussionService,
  createChatService,
  createAnnouncementService,
  createWebsiteService,
];
