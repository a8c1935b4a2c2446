/** The callbacks of a feature that has opened the login. */
export interface LoginCallbacks {
  onLoginSuccess?: () => void;
  /** Called when the user closes the login without having logged in. */
  onLoginDismiss?: () => void;
}

const registry = new Map<number, LoginCallbacks>();
let nextId = 1;

/** Registers the callbacks, and returns the id that the login screens take as `loginSessionId`. */
export function setLoginCallbacks(callbacks: LoginCallbacks): number {
  const id = nextId;
  nextId += 1;
  registry.set(id, callbacks);
  return id;
}

export const getLoginCallbacksForId = (id: number): LoginCallbacks => registry.get(id) ?? {};

export function removeLoginCallbacksForId(id: number): void {
  registry.delete(id);
}
