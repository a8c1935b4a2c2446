import type { CreateService } from '../service';
import { createAnalytics } from './analytics';
import { createAnnouncements } from './announcements';
import { createAppointments } from './appointments';
import { createAppVersions } from './appVersions';
import { createChat } from './chat';
import { createCheckIn } from './checkIn';
import { createDiscussions } from './discussions';
import { createEventSearch } from './eventSearch';
import { createFiles } from './files';
import { createGamification } from './gamification';
import { createGateway } from './gateway';
import { createGraphql } from './graphql';
import { createLoginService } from './login';
import { createPictures } from './pictures';
import { createProfile } from './profile';
import { createRemoteLog } from './remoteLog';
import { createStreams } from './streams';
import { createSyncSessions } from './syncSessions';
import { createTerms } from './terms';
import { createWebsites } from './websites';

/** Every service of the sandbox. To add one, write its module beside this file and name it here. */
export const services: CreateService[] = [
  createEventSearch,
  createSyncSessions,
  createGateway,
  createLoginService,
  createTerms,
  createCheckIn,
  createAppointments,
  createProfile,
  createGamification,
  createAppVersions,
  createRemoteLog,
  createAnalytics,
  createPictures,
  createStreams,
  createFiles,
  createGraphql,
  createDiscussions,
  createChat,
  createAnnouncements,
  createWebsites,
];
