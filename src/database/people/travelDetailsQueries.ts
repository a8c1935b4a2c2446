import type { StoredDocument } from '@/platform/documentDatabase/types';
import { Logger } from '@/services/logging/logger';
import type { EventDatabase } from '../eventDatabase';
import { logAndRethrow } from '../logAndRethrow';

const logger = new Logger('TravelDetailsQueries');

export const getHotelRequestDetails = (database: EventDatabase): Promise<StoredDocument[]> =>
  logAndRethrow(
    database.getDocuments('HotelRequestDetails'),
    logger,
    'getHotelRequestDetails: Error retrieving hotel request data',
  );

export const getFlightRequestDetails = (database: EventDatabase): Promise<StoredDocument[]> =>
  logAndRethrow(
    database.getDocuments('AirActualDetails'),
    logger,
    'getFlightRequestDetails: Error retrieving flight request data',
  );
