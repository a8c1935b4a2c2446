import type { SeedDocument } from '../types';
import { type DemoExhibitor, type ExhibitorKey, exhibitors, toPath } from './exhibitors';
import type { Forum } from './forum';
import type { SessionKey } from './programme';
import type { SpeakerKey } from './speakers';

const sessionFiles: Partial<Record<SessionKey, string[]>> = {
  busNetwork: ['The network on one sheet', 'Night lines, before and after'],
  shadePatterns: ['Shade sail, cutting pattern'],
  schoolStreets: ['Checklist for a school street', 'Phone script for the angry call'],
  townHallLive: ['Budget of Fjellhavn in one picture'],
  kerbAudit: ['The 31 questions'],
};

const speakerFiles: Partial<Record<SpeakerKey, string[]>> = {
  danielAsante: ['Permit form, filled in'],
  priyaRaghunath: ['The honest dashboard, poster'],
};

/** How many files a session or speaker has. */
export const countSessionFiles = (key: string) => sessionFiles[key as SessionKey]?.length ?? 0;
export const countSpeakerFiles = (key: string) => speakerFiles[key as SpeakerKey]?.length ?? 0;

export function fileDocuments(forum: Forum): SeedDocument[] {
  const { id } = forum;
  const filesOf = (kind: string, files: Record<string, string[]>) =>
    Object.entries(files).flatMap(([key, names]) =>
      names.map((name) => attachment(forum, id(kind, key), name)),
    );

  const sponsors = Object.entries<DemoExhibitor>(exhibitors).filter(([, { level }]) => level);
  return [
    ...filesOf('session', sessionFiles),
    ...filesOf('speaker', speakerFiles),
    ...filesOf(
      'exhibitor',
      Object.fromEntries(sponsors.map(([key, { name }]) => [key, [`${name}, leaflet`]])),
    ),
    ...Object.keys(exhibitors).map((key) => weblink(forum, key as ExhibitorKey)),
  ];
}

function attachment(
  { id, eventId, clock, picture, handout }: Forum,
  entityId: string,
  fileName: string,
): SeedDocument {
  const attachmentId = id('attachment', `${entityId} ${fileName}`);
  const thumbnail = picture(`handouts/${attachmentId}.png`);
  const isPicture = /picture|poster/.test(fileName);
  return {
    type: 'Attachment',
    id: attachmentId,
    attachmentId,
    eventId,
    entityId,
    fileName,
    extension: isPicture ? 'png' : 'pdf',
    fileSize: 48_000,
    fileUri: isPicture ? thumbnail : handout(fileName),
    thumbnailImageUri: thumbnail,
    alternateText: fileName,
    assetType: isPicture ? 'IMAGE' : 'DOCUMENT',
    createdDate: clock.at(-8, '10:00'),
    lastModifiedDate: clock.at(-8, '10:00'),
  };
}

function weblink({ id, eventId, clock, website }: Forum, key: ExhibitorKey): SeedDocument {
  return {
    type: 'Weblink',
    id: id('weblink', key),
    weblinkId: id('weblink', key),
    eventId,
    entityId: id('exhibitor', key),
    name: 'Offers for the forum',
    url: website(`${toPath(exhibitors[key].name)}/offers-for-the-forum`),
    createdDate: clock.at(-8, '10:00'),
    lastModifiedDate: clock.at(-8, '10:00'),
  };
}
