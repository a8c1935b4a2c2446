import type { StoredDocument } from '@/platform/documents/types';
import { Logger } from '@/services/logging/logger';
import type { EventDatabase } from '../eventDatabase';
import { logFailure } from '../queryFailures';

const logger = new Logger('TravelDetailsQueries');

export const getHotelRequestDetails = (database: EventDatabase): Promise<StoredDocument[]> =>
  logFailure(
    database.getDocuments('HotelRequestDetails'),
    logger,
    'getHotelRequestDetails: Error retrieving hotel request data',
  );

export const getFlightRequestDetails = (database: EventDatabase): Promise<StoredDocument[]> =>
  logFailure(
    database.getDocuments('AirActualDetails'),
    logger,
    'getFlightRequestDetails: Error retrieving flight request data',
  );
