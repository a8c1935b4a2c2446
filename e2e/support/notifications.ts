import type { App } from './app';

declare const tray: { title: string; onclick: () => void }[];

/**
 * Adds notifications to the phone, since headless browsers have none. They are available from the app's next start,
 * and allowed as soon as the app asks.
 */
export async function installNotifications({ phone }: App): Promise<void> {
  await phone.addInitScript(`
    globalThis.tray = [];
    globalThis.Notification = class {
      static get permission() { return localStorage.permission ?? 'default'; }
      static async requestPermission() { return (localStorage.permission = 'granted'); }
      constructor(title) { this.title = title; tray.push(this); }
      close() { tray = tray.filter((other) => other !== this); this.onclose(); }
    };
  `);
}

export const waitForNotification = ({ page }: App, title: string, isShown = true) =>
  page.waitForFunction(`tray.some((each) => each.title === ${JSON.stringify(title)}) === ${isShown}`);

export async function pressNotification(app: App, title: string): Promise<void> {
  await waitForNotification(app, title);
  await app.page.evaluate((name) => tray.find((each) => each.title === name)?.onclick(), title);
}
