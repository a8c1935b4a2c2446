// What users do with the phone: find something on the screen, press it, enter text.
import { setTimeout as wait } from 'node:timers/promises';
import { isButton, isTextInput, listVisibleChildren } from '../layout/view';
import type { Node } from '../nativeFakes';
import { phone } from './phone';

/** Wait after each press. Users don't press again on a screen that has just begun to change. */
const PRESS_DELAY_MS = 100;

/** iOS ignores touches on views with a lower opacity. */
const MIN_TOUCHABLE_OPACITY = 0.01;

/** A node, followed by its ancestors from the inside out. */
type NodePath = [node: Node, ...around: Node[]];
type Wanted = string | RegExp;

const TIMEOUT_MS = 30_000;
const ATTEMPTS_BEFORE_SCROLLING = 20;

const textOf = ({ props, children }: Node): string =>
  String(props.text ?? '') + children.map(textOf).join('');

const isText = ({ view }: Node) => /^RCT(Virtual)?Text$/.test(view);

const isHidden = ({ props }: Node) =>
  props.display === 'none' ||
  props.activityState === 0 ||
  props.accessibilityElementsHidden === true ||
  props.importantForAccessibility === 'no-hide-descendants';

function listNodePaths(nodes = phone.native.getRoots(), around: Node[] = []): NodePath[] {
  return nodes
    .filter((node) => !isHidden(node))
    .flatMap((node) => [
      [node, ...around] as NodePath,
      ...listNodePaths(listVisibleChildren(node), [node, ...around]),
    ]);
}

const listTexts = (): string[] =>
  listNodePaths()
    .filter(([node, parent]) => isText(node) && !(parent && isText(parent)))
    .map(([node]) => textOf(node));

const matches = (wanted: Wanted, text: unknown): boolean =>
  typeof text === 'string' && (typeof wanted === 'string' ? text === wanted : wanted.test(text));

/**
 * Waits until `getResult` returns a truthy value. After a timeout, throws an error with `failure` and all texts on
 * the screen.
 */
export async function waitForResult<Result>(
  failure: string,
  getResult: () => Result | Promise<Result>,
): Promise<NonNullable<Result>> {
  const end = Date.now() + TIMEOUT_MS;
  while (Date.now() < end) {
    const result = await getResult();
    if (result) return result;
    await wait(50);
  }
  throw new Error([`${failure}. The screen shows:`, ...listTexts(), ...phone.errors].join('\n'));
}

/** Waits for a node, and scrolls down each time that it has not appeared for a while. */
function find(description: string, isWanted: (node: Node) => boolean): Promise<NodePath> {
  let attempts = 0;
  return waitForResult(`There is no ${description}`, () => {
    const path = listNodePaths().find(([node]) => isWanted(node));
    attempts += 1;
    if (!path && attempts % ATTEMPTS_BEFORE_SCROLLING === 0) phone.native.scrollHalfPage();
    return path;
  });
}

const findText = (text: Wanted) =>
  find(`text ${text}`, (node) => isText(node) && matches(text, textOf(node)));

const findById = (testId: string) =>
  find(`view with the test identifier ${testId}`, ({ props }) => props.testID === testId);

export const findByText = async (text: Wanted): Promise<Node> => (await findText(text))[0];

export const findByTestId = async (testId: string): Promise<Node> => (await findById(testId))[0];

export const findByLabelText = async (label: Wanted): Promise<Node> =>
  (await find(`label ${label}`, ({ props }) => matches(label, props.accessibilityLabel)))[0];

export const waitForTextToDisappear = (text: string) =>
  waitForResult(`"${text}" stays`, () => !listTexts().includes(text));

async function touch(path: NodePath): Promise<void> {
  const target = path.find(({ props }) => props.onClick);
  if (!target) throw new Error(`No view handles a press on "${textOf(path[0])}"`);
  phone.native.dispatchViewEvent(target, 'topClick');
  await wait(PRESS_DELAY_MS);
}

const getName = (node: Node) => node.props.accessibilityLabel ?? textOf(node);

/**
 * Lists the buttons that are too transparent to be touched. Skips the copies that are rendered only to be measured:
 * they are hidden from screen readers.
 */
export const listUntouchableButtons = (): string[] =>
  listNodePaths()
    .filter(
      (path) =>
        isButton(path[0]) && path.some(({ props }) => Number(props.opacity ?? 1) < MIN_TOUCHABLE_OPACITY),
    )
    .map(([button]) => String(getName(button)));

/**
 * Presses the first button whose accessibility label matches the pattern, or whose text does if there is no label.
 */
export async function press(pattern: string): Promise<void> {
  const name = new RegExp(pattern);
  await touch(await find(`button ${name}`, (node) => isButton(node) && matches(name, getName(node))));
}

export const pressText = async (text: Wanted) => touch(await findText(text));

export const pressById = async (testId: string) => touch(await findById(testId));

/** Enters text into the field with this test identifier or placeholder. */
export async function enterText(name: string, text: string): Promise<void> {
  const [field] = await find(`field ${name}`, (node) => {
    return isTextInput(node) && (node.props.testID === name || node.props.placeholder === name);
  });
  phone.native.dispatchViewEvent(field, 'topChange', { text, eventCount: 1 });
}
