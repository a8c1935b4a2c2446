import { createEventLocale, type ProvidedContexts, setCachedLanguage } from '../../e2e/tour/looks';
import { FERNLIGHT_ID } from '../../sandbox/events/fernlight/forum';
import { isHidden, listVisibleChildren } from '../layout/view';
import type { Node } from '../nativeFakes';
import { isInEvent } from './navigation';
import { phone } from './phone';
import { waitForResult } from './screen';

interface Fiber {
  memoizedProps?: { value?: ProvidedContexts } | null;
  return: Fiber | null;
}

function findInnermost(nodes: Node[]): Node | undefined {
  const node = nodes.findLast((node) => !isHidden(node));
  return node && (findInnermost(listVisibleChildren(node)) ?? node);
}

/** Lists the values of the React contexts around the visible screen, the nearest first. */
function listProvidedContexts(): ProvidedContexts[] {
  const provided: ProvidedContexts[] = [];
  let fiber = findInnermost(phone.native.getRoots())?.handle as Fiber | null | undefined;
  for (; fiber; fiber = fiber.return)
    if (fiber.memoizedProps?.value) provided.push(fiber.memoizedProps.value);
  return provided;
}

/** Changes the language of the open event. Does nothing outside the event, where screens use the phone's language. */
export async function changeLanguage(cultureCode: string): Promise<void> {
  const client = listProvidedContexts().find(({ client }) => client?.cache)?.client;
  if (!client || !isInEvent()) return;
  setCachedLanguage(client.cache, { id: FERNLIGHT_ID, ...createEventLocale(cultureCode) });
  // The result of a query may start the next one, so several checks in a row must find none loading.
  let idleChecks = 0;
  await waitForResult(`The screens don't speak ${cultureCode}`, () => {
    const isLoading = [...client.getObservableQueries()].some((query) => query.getCurrentResult().loading);
    const isSpoken = listProvidedContexts().find(({ locale }) => locale)?.locale === cultureCode;
    idleChecks = isSpoken && !isLoading ? idleChecks + 1 : 0;
    return idleChecks > 2;
  });
}
