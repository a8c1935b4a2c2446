/*
 * Loads the Weblink documents that belong to an entity.
 */
import type { StoredDocument } from '@/platform/documentDatabase/types';
import { createEntityLoader } from './entityLoader';

export const getWeblinksByEntityId = createEntityLoader<StoredDocument>('Weblink', 'name');
