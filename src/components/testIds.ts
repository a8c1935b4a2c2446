export interface TestIdProperties {
  testID?: string;
  collapsable?: boolean;
}

let isAutomationSupported = false;

export function enableAutomationSupport(): void {
  isAutomationSupported = true;
}

export function disableAutomationSupport(): void {
  isAutomationSupported = false;
}

/**
 * The properties that attach a test identifier to an element. Under automation the element also stays in the
 * native view tree, from which Android otherwise drops views that only lay out their children.
 */
export const injectTestId = (id: string): TestIdProperties =>
  isAutomationSupported ? { testID: id, collapsable: false } : { testID: id };

/** The properties for a part of the component whose own properties are given. */
export const resolveTestId = ({ testID }: { testID?: string }, suffix = ''): TestIdProperties =>
  testID ? injectTestId(testID + suffix) : {};
