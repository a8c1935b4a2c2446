import type { Browser, BrowserContext, FrameLocator, Locator, Page } from 'playwright-core';
import { scheduleListTestIds } from '../../src/components/scheduleList/testIds';
import { eventsTestIds } from '../../src/screens/events/testIds';
import { loginTestIds } from '../../src/screens/login/testIds';
import { createPhoneContext, launchBrowser } from './browser';
import { sandbox } from './sandbox';

interface Person {
  firstName: string;
  lastName: string;
  email: string;
}

/** The app on a phone, and what people do with it. */
export class App {
  phone!: BrowserContext;
  /** Each is a start of the app. */
  page!: Page;
  /** The titles of the events that `openEvent` has brought onto the phone. */
  readonly downloaded = new Set<string>();
  /** Where the login's code is mailed to. */
  private mailbox = '';

  async install(browser: Browser): Promise<void> {
    this.phone = await createPhoneContext(browser);
    this.downloaded.clear();
    this.page = await this.phone.newPage();
    await this.page.goto('/');
  }

  /** Ends the app and starts it again, at an address if need be. */
  async restart(path = '/'): Promise<void> {
    await this.page.close();
    this.page = await this.phone.newPage();
    await this.page.goto(path);
  }

  /** Changes the phone's language, which the app reads at its next start. */
  async setLanguage(language: string): Promise<void> {
    await this.phone.addInitScript(
      `Object.defineProperty(navigator, 'languages', { value: ['${language}'], configurable: true })`,
    );
  }

  /** Turns to another app, or back to this one. */
  async setForeground(isInFront: boolean): Promise<void> {
    const state = isInFront ? 'visible' : 'hidden';
    await this.page.evaluate(`
      Object.defineProperty(document, 'visibilityState', { value: '${state}', configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    `);
  }

  heading(name: string): Locator {
    return this.page.getByRole('heading', { name });
  }

  /** What the app's web view shows. The announcements' SDK keeps a frame of its own on the page. */
  webPage(): FrameLocator {
    return this.page.frameLocator('iframe[sandbox]');
  }

  /**
   * Playwright can't aim a click at a frame that has no origin. A pressed key often leads to another page, and in a
   * frame that leaves, Chromium may never say that it is done.
   */
  pressOnWebPage(role: 'button' | 'link', name: string): Promise<void> {
    return this.webPage().getByRole(role, { name, exact: true }).dispatchEvent('click');
  }

  /** Waits until the text is on the screen. */
  waitForText(text: string | RegExp): Promise<void> {
    return this.page.getByText(text).filter({ visible: true }).first().waitFor();
  }

  /** Sees a text that soon goes by itself: the page watches for it, as this process may look too late. */
  async waitForBriefText(text: string, act: () => Promise<unknown>): Promise<void> {
    const watch = await this.page.evaluateHandle((text) => {
      const watch = { hasSeen: false };
      new MutationObserver(() => {
        // biome-ignore lint/performance/useDomNodeTextContent: hidden texts don't count
        watch.hasSeen ||= document.body.innerText.includes(text);
      }).observe(document.body, { subtree: true, childList: true, characterData: true });
      return watch;
    }, text);
    await act();
    await this.page.waitForFunction(({ hasSeen }) => hasSeen, watch);
  }

  /** With the arrow in the header. */
  goBack(): Promise<void> {
    return this.page.getByTestId('navigation-header-back-button').filter({ visible: true }).last().click();
  }

  /** Waits for whatever covers the button to go away. */
  press(name: string): Promise<void> {
    return this.page.getByRole('button', { name }).click();
  }

  /** Among the results of a search, or in a branded app's list. */
  eventCard(title: string): Locator {
    return this.page.getByTestId(eventsTestIds.EVENT_CARD).filter({ hasText: title });
  }

  /** Among the events on the phone. */
  downloadedEventCard(title: string): Locator {
    return this.page.getByTestId(eventsTestIds.DOWNLOADED_EVENT_CARD).filter({ hasText: title });
  }

  searchEvents(term: string): Promise<void> {
    return this.page.getByTestId(eventsTestIds.SEARCH_INPUT).fill(term);
  }

  /** Finds an event and presses its download button, which may lead to its code or its login first. */
  async askForEvent(title: string, term = title): Promise<void> {
    await this.searchEvents(term);
    await this.eventCard(title).getByTestId(eventsTestIds.DOWNLOAD_BUTTON).click();
  }

  /** A session in the list that is in front. */
  sessionRow(name = ''): Locator {
    return this.page
      .getByTestId(scheduleListTestIds.SESSION)
      .and(this.page.getByRole('button'))
      .filter({ hasText: name });
  }

  openTab(name: 'home' | 'schedule' | 'community' | 'profile' | 'more'): Promise<void> {
    return this.page.getByTestId(`${name}-tab`).click();
  }

  /** Attendees land on their own schedule first. */
  async openAllSessions(): Promise<void> {
    await this.openTab('schedule');
    await this.page.getByTestId('all-sessions-tab').click();
  }

  /** Opens an event from the directory, downloading it if need be, and goes on once its tabs can be touched. */
  async openEvent(title: string): Promise<void> {
    const onPhone = this.downloadedEventCard(title);
    const download = this.eventCard(title).getByTestId(eventsTestIds.DOWNLOAD_BUTTON);
    const open = this.eventCard(title).getByTestId(eventsTestIds.OPEN_BUTTON);
    if (this.downloaded.has(title)) {
      await onPhone.click();
    } else {
      await this.searchEvents(title);
      await download.or(open).waitFor();
      if (await download.isVisible()) await download.click();
      await open.click();
      this.downloaded.add(title);
    }
    await this.openTab('home');
  }

  /** Fills in the first step of the login that is in front. */
  async submitName({ firstName, lastName, email }: Person): Promise<void> {
    const field = (id: string) => this.page.getByTestId(id);
    await field(loginTestIds.NAME_CHALLENGE_FIRST_NAME_TEXT_BOX).fill(firstName);
    await field(loginTestIds.NAME_CHALLENGE_LAST_NAME_TEXT_BOX).fill(lastName);
    await field(loginTestIds.NAME_CHALLENGE_EMAIL_TEXT_BOX).fill(email);
    this.mailbox = email;
    await field(loginTestIds.NAME_CHALLENGE_NEXT_BUTTON).click();
  }

  async askForCode(person: Person): Promise<void> {
    await this.submitName(person);
    await this.page.getByTestId(loginTestIds.CODE_CHALLENGE_TITLE).waitFor();
  }

  /** Types the code that was mailed last, unless another is given. */
  async enterCode(code?: string): Promise<void> {
    const field = this.page.getByTestId(loginTestIds.CODE_CHALLENGE_VERIFICATION_CODE_TEXT_BOX);
    await field.fill(code ?? (await sandbox.readLoginCode(this.mailbox)));
    const verify = this.page.getByTestId(loginTestIds.CODE_CHALLENGE_VERIFY);
    await verify.click();
    await verify.waitFor({ state: 'hidden' });
  }

  /** Accepts the terms, if they are in front. */
  async acceptTerms(): Promise<void> {
    const accept = this.page.getByTestId(loginTestIds.TERMS_ACCEPT);
    if (!(await accept.count())) return;
    // Those that don't fit the screen have to be read to their end.
    while (await accept.isDisabled()) {
      await this.page.getByTestId(loginTestIds.TERMS_BODY).evaluate((text) => {
        const page = text.closest('[tabindex="0"]');
        if (page) page.scrollTop = page.scrollHeight;
      });
    }
    await accept.click();
    await accept.waitFor({ state: 'detached' });
  }

  /** Answers the exhibitors' question, if it is in front. */
  async giveConsent(): Promise<void> {
    const submit = this.page.getByTestId(loginTestIds.CONSENT_SUBMIT);
    if (!(await submit.count())) return;
    await this.page.getByTestId(loginTestIds.CONSENT_OPT_IN).click();
    await submit.click();
    await submit.waitFor({ state: 'detached' });
  }

  async logOut(): Promise<void> {
    await this.openTab('profile');
    await this.press('Settings');
    await this.press('Log out');
    await this.page.getByTestId('confirmation-modal-button-1').click();
    await this.heading('Log out?').waitFor({ state: 'detached' });
    await this.openTab('profile');
    await this.heading("You're not logged in").waitFor();
  }

  /** Goes through the login that is in front, and agrees to whatever it asks. */
  async logIn(person: Person): Promise<void> {
    await this.askForCode(person);
    await this.enterCode();
    await this.acceptTerms();
    await this.giveConsent();
    await this.page.getByTestId(loginTestIds.SUCCESS).waitFor({ state: 'detached' });
  }
}

/** Gives the tests of one file a platform and a phone of their own. */
export function setUpApp(browserSwitches?: string[]): App {
  const app = new App();
  let browser: Browser | undefined;
  beforeAll(async () => {
    browser = await launchBrowser(await sandbox.start(), browserSwitches);
    await app.install(browser);
  });
  afterEach(() => sandbox.restoreAll());
  afterAll(async () => {
    // There is no browser if it failed to start.
    await browser?.close();
    await sandbox.stop();
  });
  return app;
}
