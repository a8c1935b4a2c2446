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
 * Returns the properties that attach a test identifier to an element. With automation support enabled, the element
 * also keeps its native view. Android otherwise removes views that only lay out their children.
 */
export const injectTestId = (id: string): TestIdProperties =>
  isAutomationSupported ? { testID: id, collapsable: false } : { testID: id };

/**
 * Returns the same properties for a part of a component: its identifier is the component's own `testID` with the
 * suffix.
 */
export const resolveTestId = ({ testID }: { testID?: string }, suffix = ''): TestIdProperties =>
  testID ? injectTestId(testID + suffix) : {};
