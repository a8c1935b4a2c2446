import type { ApolloClient } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useMemo } from 'react';
import { CREATE_UPLOAD_IMAGE_LINK, GET_CDN_IMAGE_URL } from '@/graphql/operations/chat';
import { readFileBytes } from '@/platform/network/formFile';
import { Logger } from '@/services/logging/logger';
import { wait } from '@/services/wait';
import {
  CHAT_IMAGE_UPLOAD_CHECK_FILE_EXISTS_RETRY,
  CHAT_IMAGE_UPLOAD_CHECK_FILE_EXISTS_TIMEOUT,
} from '../chatConstants';
import { getFilename } from './chatImages';

interface Entity {
  entityType: string;
  entityId: string;
}

/** How long an upload may take, in milliseconds. The message can't be sent before the upload has ended. */
const UPLOAD_TIMEOUT_MS = 120_000;

const logger = new Logger('Chat upload image');

async function createLink(client: ApolloClient, filename: string, entity: Entity) {
  try {
    const variables = { filename, ...entity };
    const { data } = await client.mutate({ mutation: CREATE_UPLOAD_IMAGE_LINK, variables });
    return data?.createUploadImageLink;
  } catch (error) {
    logger.error('Chat Image Upload - create an upload link failed', error);
    return undefined;
  }
}

/** Waits until the content network serves the picture. Before that, it responds with an error. */
async function waitForImage(client: ApolloClient, filePath: string, entity: Entity) {
  for (let check = 0; check <= CHAT_IMAGE_UPLOAD_CHECK_FILE_EXISTS_RETRY; check += 1) {
    await wait(CHAT_IMAGE_UPLOAD_CHECK_FILE_EXISTS_TIMEOUT);
    try {
      const variables = { input: { filePath, ...entity } };
      const { data } = await client.query({
        query: GET_CDN_IMAGE_URL,
        variables,
        fetchPolicy: 'network-only',
      });
      return data?.getCdnImageUrl;
    } catch (error) {
      logger.info('The picture is not served yet', error);
    }
  }
  return undefined;
}

/**
 * Returns `upload`, which resolves when the content network serves the picture. Resolves to `undefined` if that returns
 * no URL.
 */
export function useChatImageUpload(entityType: string, entityId: string) {
  const client = useApolloClient();
  return useMemo(() => {
    const entity = { entityType, entityId };
    async function upload({ name, uri }: { name?: string; uri: string }) {
      const link = await createLink(client, getFilename(name, uri), entity);
      if (!link?.location) throw new Error('Chat Image upload - Create upload link failed');
      const { location, uniqueFilename } = link;
      const headers = { 'Content-Type': 'multipart/form-data' };
      const body = await readFileBytes(uri);
      await fetch(location, { method: 'PUT', headers, body, signal: AbortSignal.timeout(UPLOAD_TIMEOUT_MS) });

      const image = await waitForImage(client, uniqueFilename, entity);
      if (!image) throw new Error('Chat Image upload - File is not uploaded correctly');
      return image.url ? { file: image.url, uniqueFilename } : undefined;
    }
    return { upload };
  }, [client, entityType, entityId]);
}
