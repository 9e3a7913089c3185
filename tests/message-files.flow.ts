/*
 * Opens chats with pictures, recordings and a film, and checks how their files are loaded, kept,
 * retried and played. The tests steer the host through the platform's switches: slow transfers, a
 * spoiled request, a host that goes away or restarts. The order matters in each of them, because a
 * switch has to be set before the step whose request it is to affect. Two helpers look behind the
 * screen: one at what the host was asked for, one at what the browser's database keeps.
 */
import type { Locator, Page } from '@playwright/test';
import type { DevelopmentPlatform } from '../dev/platform';
import { HOSTS } from '../dev/sample/hosts';
import { expect, test } from './app';
import { button, scrollUpTo, title } from './elements';
import { openChat, signOut } from './sign-in';

/** Notes which files phones ask the host for. */
function watchDownloads({ hosts }: DevelopmentPlatform): string[] {
  // This array is handed out at once and grows later, so the caller reads it at the end of what it
  // wants to observe.
  const asked: string[] = [];
  const attachments = hosts.get(HOSTS.studio.hostId)?.state.attachments;
  if (!attachments) throw new Error('The host is not running.');
  const { file } = attachments;
  // Replaces the method on the running host's own object and calls the old one with the same
  // receiver. The id is noted before the file is looked up, so a request that fails is listed too,
  // and a repeated one appears twice.
  attachments.file = function (id) {
    asked.push(id);
    return file.call(this, id);
  };
  return asked;
}

const picture = (page: Page, name: string): Locator => button(page, `Open ${name}`);
const loading = (page: Page): Locator =>
  page.getByRole('progressbar', { name: 'Loading the picture' });

/** From one text of the chat down to another: what lies below the chat may move both. */
async function distanceBetween(page: Page, upper: string, lower: string): Promise<number> {
  // The two boxes are asked for together, to keep the time between the measurements short. Of
  // several places with the same text, the last one in the page counts.
  const [from, to] = await Promise.all(
    [upper, lower].map((text) => page.getByText(text).last().boundingBox()),
  );
  return (to?.y ?? 0) - (from?.y ?? 0);
}

/** The names of all files that the browser keeps for the app. */
const keptFiles = () =>
  new Promise<string[]>((resolve, reject) => {
    // This runs inside the page, so it can use nothing from this module. Without a version number,
    // opening takes an existing database at the version it has.
    const opening = indexedDB.open('files');
    opening.onerror = () => reject(opening.error);
    opening.onsuccess = () => {
      const request = opening.result.transaction('entries').objectStore('entries').getAllKeys();
      request.onsuccess = () => resolve(request.result.map(String));
    };
  });

test('a picture is downloaded once, keeps its place, and is gone after signing out', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  // Must come before the chat is opened, or the first requests of the pictures would be missing
  // from the list.
  const asked = watchDownloads(app.platform);
  await openChat(page, app, 'Priya');
  await picture(page, 'ferry-poster.png').click();
  await expect(page.getByText('2 of 2')).toBeVisible();
  await expect(button(page, 'Share ferry-poster.png')).toBeEnabled();
  // The viewer opened at the picture that was pressed, the second of two, so one step to the left
  // shows the first.
  await page.getByRole('slider', { name: '2 of 2' }).press('ArrowLeft');
  await expect(button(page, 'Share ticket-screen.png')).toBeEnabled();
  // The wait begins before the press and is awaited after it, so that a quick download can't slip
  // by unnoticed.
  const download = page.waitForEvent('download');
  await button(page, 'Save ticket-screen.png to your photos').click();
  expect((await download).suggestedFilename()).toBe('ticket-screen.png');
  await expect(button(page, 'Saved to your photos')).toBeDisabled();
  await page.goBack();
  await expect(button(page, 'Close')).toBeHidden();
  await expect(title(page, 'Priya'), 'the viewer alone has closed').toBeVisible();
  // Sorted, as the pictures may be asked for in either order. Since the whole list is compared, a
  // second request for one of them, caused by viewing or saving it, would fail here.
  expect(asked.toSorted()).toEqual(['ferry-poster.png', 'ticket-screen.png']);

  // The key is awaited before the reload, which could otherwise come before the measurements have
  // been stored.
  await expect
    .poll(() => page.evaluate(keptFiles))
    .toContainEqual(expect.stringContaining('dimensions'));
  // Slowed only now, so that after the reload both pictures are still on their way when the
  // distance is measured.
  switches.slowTransfers({ ...HOSTS.studio, bytesPerSecond: 20_000 });
  await page.reload();
  await expect(loading(page)).toHaveCount(2);
  const distance = await distanceBetween(page, 'Could the ticket', 'I also made a poster');
  await expect(loading(page)).toHaveCount(0, { timeout: 20_000 });
  await expect(picture(page, 'ferry-poster.png')).toBeVisible();
  // Anything between the two texts that grew or shrank when its picture arrived would change this
  // number.
  expect(await distanceBetween(page, 'Could the ticket', 'I also made a poster')).toBe(distance);

  await button(page, 'Back').click();
  await signOut(page);
  // Polled, because the files may disappear a little later than the screen changes. Only keys
  // containing "chat-" have to go; others may stay.
  await expect
    .poll(() => page.evaluate(keptFiles))
    .not.toContainEqual(expect.stringMatching(/chat-/));
});

test('what waits for a host says so, and loads when the host is back', async ({ page, app }) => {
  const { switches } = app.platform;
  await openChat(page, app, 'Priya');
  await expect(picture(page, 'ferry-poster.png')).toBeVisible();
  // The chat was loaded once while the host was there; the reload then has to show it without the
  // host.
  switches.takeHostOffline(HOSTS.studio);
  await page.reload();
  const waiting = page.getByText('Waiting for the server to come online');
  // One notice for each of the two pictures checked below. Copies of the text that are in the page
  // but hidden don't count.
  await expect(waiting.filter({ visible: true })).toHaveCount(2, { timeout: 15_000 });
  switches.bringHostBack(HOSTS.studio);
  await expect(picture(page, 'ferry-poster.png')).toBeVisible();
  await expect(picture(page, 'ticket-screen.png')).toBeVisible();
});

test('a picture that fails to load says why, and can be loaded again', async ({ page, app }) => {
  const { switches } = app.platform;
  const path = '/v1/attachments/ferry-poster.png';
  // Arranged before the chat opens, because opening it already asks for the picture. One request
  // is spoiled, so loading again succeeds.
  switches.spoilNextRequest({ ...HOSTS.studio, kind: 'error', status: 404, path });
  await openChat(page, app, 'Priya');
  await expect(page.getByText('The file is no longer available.')).toBeVisible();
  await button(page, 'Load again').click();
  await expect(picture(page, 'ferry-poster.png')).toBeVisible();
});

test('a recording that failed to load does not start by itself later', async ({ page, app }) => {
  const { switches } = app.platform;
  const path = '/v1/attachments/voice-note.mp3';
  await openChat(page, app, 'Momo');
  await scrollUpTo(page, button(page, 'Play voice-note.mp3'));
  // Meant for the request that the press on Play causes, hence set just before it.
  switches.spoilNextRequest({ ...HOSTS.studio, kind: 'error', status: 500, path });
  await button(page, 'Play voice-note.mp3').click();
  await expect(button(page, 'Load again')).toBeVisible();
  switches.restartHost(HOSTS.studio);
  // The running time shows that the recording has loaded after the restart, although nobody
  // pressed "Load again".
  await expect(page.getByText('0:00 / 0:07')).toBeVisible({ timeout: 20_000 });
  // Gives the recording a second in which it could wrongly start. The check after it looks once
  // and doesn't wait, because a recording that plays offers Pause instead of Play at that very
  // moment.
  await page.waitForTimeout(1000);
  expect(await button(page, 'Play voice-note.mp3').isVisible()).toBe(true);
});

test('recordings play one at a time, and films on a screen of their own', async ({ page, app }) => {
  await openChat(page, app, 'Momo');
  await expect(page.getByText('And everything that one can only open.')).toBeVisible();
  // The wheel turns whatever lies under the mouse, so the mouse is brought over the chat first. A
  // negative distance scrolls up.
  await page.getByText('And everything that one can only open.').hover();
  await page.mouse.wheel(0, -700);
  await button(page, 'Play speech.mp3').click();
  // Having played once, this recording can start again below while the other is still held up by
  // the slow connection.
  await button(page, 'Pause speech.mp3').click();

  // What arrives late doesn't interrupt what was started after it.
  app.platform.switches.slowTransfers({ ...HOSTS.studio, bytesPerSecond: 15_000 });
  await button(page, 'Play voice-note.mp3').click();
  // A disabled button is the sign that the recording is still loading.
  await expect(button(page, 'Play voice-note.mp3')).toBeDisabled();
  await button(page, 'Play speech.mp3').click();
  // Enabled again under the name Play: the recording has arrived but stays silent, and the one
  // started after it goes on.
  await expect(button(page, 'Play voice-note.mp3')).toBeEnabled();
  await expect(button(page, 'Pause speech.mp3')).toBeVisible();

  await button(page, 'Play voice-note.mp3').click();
  await expect(button(page, 'Pause voice-note.mp3')).toBeVisible();
  await expect(button(page, 'Play speech.mp3')).toBeVisible();

  // To its end, from where it starts anew.
  const position = page.getByRole('slider', { name: 'Position' });
  // A single step is enough to pass the end of this recording of seven seconds. It then stands at
  // 0:00 again and offers Play.
  await position.last().press('ArrowRight');
  await expect(page.getByText('0:00 / 0:07')).toBeVisible();
  await expect(button(page, 'Play voice-note.mp3')).toBeVisible();

  // Left playing on purpose: once the film has closed, this recording offers Play again, so the
  // film has stopped it.
  await button(page, 'Play speech.mp3').click();
  await button(page, 'Play ferry.mp4').click();
  const film = page.locator('video');
  // A time above zero proves that the film runs, and not only that its element is there.
  await expect
    .poll(() => film.evaluate((each: HTMLVideoElement) => each.currentTime))
    .toBeGreaterThan(0);
  await button(page, 'Close').click();
  await expect(film).toHaveCount(0);
  await expect(button(page, 'Play speech.mp3')).toBeVisible();
});
