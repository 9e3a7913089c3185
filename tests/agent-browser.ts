import type { Locator, Page } from '@playwright/test';
import { Browser } from '../dev/host/browser/browser';
import { HOSTS } from '../dev/sample/hosts';
import type { RunningApp } from './app';
import type { Fingers } from './fingers';

// The browser of an agent: the page as it really is, and the picture of it in the app.

const { hostId } = HOSTS.studio;

export const browserOf = ({ platform }: RunningApp): Browser => {
  const host = platform.hosts.get(hostId);
  if (!host) throw new Error('The host is not running.');
  return host.state.of(Browser);
};

export const agentPage = (app: RunningApp, tabId: string): Promise<Page> =>
  browserOf(app).tab(tabId).page();

/** The tab at that address. */
export function tabAt(app: RunningApp, url: string): string {
  const tab = browserOf(app).display.tabs.findLast((each) => each.url === url);
  if (!tab) throw new Error(`No tab shows ${url}.`);
  return tab.id;
}

export const stage = (page: Page): Locator => page.getByRole('img', { name: /live view$/ });

/** Where the picture shows that part of the page. */
export async function placeInPicture(page: Page, target: Locator) {
  const picture = await stage(page).locator('canvas').boundingBox();
  const box = await target.boundingBox();
  const size = target.page().viewportSize();
  if (!picture || !box || !size) throw new Error(`There is no ${target}.`);
  return {
    x: picture.x + ((box.x + box.width / 2) / size.width) * picture.width,
    y: picture.y + ((box.y + box.height / 2) / size.height) * picture.height,
  };
}

/** Presses right on it: for whoever does not use the picture as a trackpad. */
export async function pressInPicture(page: Page, fingers: Fingers, target: Locator) {
  await fingers.tap(await placeInPicture(page, target));
}
