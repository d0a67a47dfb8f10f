import type { Locator, Page } from '@playwright/test';

import type { World } from '../../demo/world';

/** One write of the app, for `writes.test.ts` to try. */
export interface Write {
  /** Who does it, and for which company if for one. */
  as: string;
  companyId?: string;
  /** The address that it is done from. */
  path: string | ((world: World) => string);
  /** What is filled in or chosen there first. */
  prepare?: (page: Page, world: World) => Promise<void>;
  /** The buttons that do it, by test id or label, with those of the questions that follow. */
  press: Buttons | ((world: World) => Buttons);
  /** Pressing again takes it back. */
  isSwitch?: boolean;
  /** Sent again, it would add another record. */
  adds?: boolean;
  /** It changes who is signed in, so that no other write can share its app. */
  isAlone?: boolean;
  /** The request that does it, as the demo server's switches name it. */
  request: string;
  /** How often the server has done it, or whether. */
  done: (world: World) => number | boolean;
  /** What shows once it is done, and only then. */
  saysDone: Seen;
  /** What shows when it failed. */
  saysFailed: Seen;
  /** That shows before it is pressed, too. */
  looksFailedBefore?: boolean;
}

type Buttons = [string, ...string[]];

/** A text, or anything else on the page. */
type Seen = string | ((page: Page) => Locator);
