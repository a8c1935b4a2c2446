import { drawHandout } from '../drawing/handout';
import { HttpError, type Service } from '../service';
import type { World } from '../world';

/**
 * Serves the files that organisers have uploaded. `/files/Night%20lines.pdf` is a PDF with the title "Night lines".
 */
export function createFileService({ origin }: World): Service {
  return {
    name: 'files',
    routes: {
      'GET /files/:name': async ({ params: { name = '' } }) => {
        if (!name.endsWith('.pdf')) throw new HttpError(404, { message: 'There is no such file.' });
        const body = await drawHandout(
          name.slice(0, -'.pdf'.length),
          `${origin}/websites/fernlight/handouts`,
        );
        return { status: 200, headers: { 'Content-Type': 'application/pdf' }, body };
      },
    },
  };
}
