/** What a feature waits for that sent somebody to log in. */
export interface LoginCallbacks {
  onLoginSuccess?: () => void;
  /** The login was closed without success. */
  onLoginDismiss?: () => void;
}

const registry = new Map<number, LoginCallbacks>();
let nextId = 1;

/** Answers the id that the login flow takes as `loginSessionId`. */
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
