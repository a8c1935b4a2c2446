/*
 * Changes the attendee object that belongs to the caller's login, so other services that read the
 * same object see the new photo address and choices. The photos themselves stay in memory, and are
 * served from a separate route that needs no login.
 */
import { randomUUID } from 'node:crypto';
import {
  HttpError,
  json,
  readJson,
  type Service,
  type ServiceRequest,
  type ServiceResponse,
} from '../service';
import type { World } from '../world';

interface Picture {
  type: string;
  content: Buffer;
}

/** Stores the attendees' photos, and which notifications they allow. */
export function createProfileService({ logins, origin }: World): Service {
  const pictures = new Map<string, Picture>();

  function saveImage(request: ServiceRequest): ServiceResponse {
    const { attendee } = logins.require(request);
    const id = randomUUID();
    // Throws if the upload is unusable, before the attendee's present picture is replaced.
    pictures.set(id, readUpload(request.body));
    // Each upload gets a new ID and therefore a new URL, so a cached older photo can't appear in
    // its place.
    attendee.profilePicture = `${origin}/profile-pictures/${id}`;
    return json({});
  }

  return {
    name: 'profile',
    routes: {
      'POST /tarnel/v2/events/:eventId/attendee-profile/image': saveImage,
      'POST /tarnel/v2/events/:eventId/attendee-profile': (request) => {
        const { attendee } = logins.require(request);
        const choices = readJson<NotificationChoices>(request);
        attendee.allowPushNotifications = choices.allowNotifications;
        attendee.allowAppointmentPushNotifications = choices.allowAppointmentPushNotifications;
        return json({});
      },
      'GET /profile-pictures/:id': ({ params }) => {
        const picture = pictures.get(params.id ?? '');
        if (!picture) throw new HttpError(404);
        return { status: 200, headers: { 'Content-Type': picture.type }, body: picture.content };
      },
    },
  };
}

interface NotificationChoices {
  allowNotifications: boolean;
  allowAppointmentPushNotifications: boolean;
}

/**
 * Returns the file in a multipart form. The boundary is read from the form itself, since some versions of the app
 * omit it from the `Content-Type` header.
 */
function readUpload(form: Buffer): Picture {
  // The first line is the delimiter, including its two leading hyphens.
  const boundary = form.subarray(0, form.indexOf('\r\n'));
  const start = form.indexOf('\r\n\r\n');
  // The line break before the next delimiter belongs to the delimiter, not to the file.
  const end = form.indexOf(Buffer.concat([Buffer.from('\r\n'), boundary]), start);
  const headers = form.subarray(boundary.length, start).toString('utf8');
  const type = /^content-type: *(image\/[\w.+-]+)/im.exec(headers)?.[1];
  // Two hyphens and at least one more character make the shortest delimiter, such as "--x".
  if (boundary.length < 3 || end < 0 || !type)
    throw new HttpError(400, { message: 'This is not a form with an image.' });
  // Skips the four bytes of the empty line that ends the part's headers.
  return { type, content: form.subarray(start + 4, end) };
}
