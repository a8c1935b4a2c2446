export function onUncaughtError(listener: (error: unknown) => void): void {
  window.addEventListener('error', ({ error, message }) => listener(error ?? new Error(message)));
}

export function onUnhandledRejection(listener: (reason: unknown) => void): void {
  window.addEventListener('unhandledrejection', ({ reason }) => listener(reason));
}
