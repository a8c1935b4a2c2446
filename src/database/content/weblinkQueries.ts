import type { StoredDocument } from '@/platform/documents/types';
import { readerOfEntity } from './ofEntity';

export const getWeblinksByEntityId = readerOfEntity<StoredDocument>('Weblink', 'name');
