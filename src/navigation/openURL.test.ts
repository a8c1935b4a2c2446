import { setDefault } from '@/services/settings/configuration';
import { openURL } from './openURL';

const guide = '/production/events/E1/guide';

async function startPreview(limits: { allowedRoutes?: string[]; disabledRoutes?: string[] }) {
  const navigation = { path: guide, ...limits };
  const preview = { sessionId: 'S1', plannerToken: 'T1', navigation };
  await setDefault('production', { eventPreviewParamsStr: JSON.stringify(preview) });
}

test.each([
  [{}, true],
  [{ allowedRoutes: [] }, false],
  [{ allowedRoutes: ['/production/events/:eventId'] }, false],
  [{ allowedRoutes: ['/production/events/:eventId/guide'] }, true],
  [{ allowedRoutes: ['/production/*'] }, false],
  [{ allowedRoutes: ['/production/**'] }, true],
  [{ allowedRoutes: ['/production/**'], disabledRoutes: ['**/guide'] }, false],
  [{ disabledRoutes: ['**/login'] }, true],
])('a live preview limited to %j opens the guide: %s', async (limits, isOpen) => {
  await startPreview(limits);
  const linkTo = jest.fn();
  openURL(linkTo, guide.slice(1));
  expect(linkTo.mock.calls).toEqual(isOpen ? [[guide]] : []);
});
