/*
 * Drives the appearance page of the agent Mira in a browser, against a sample server whose state
 * the tests can read and change directly. The usual path is to sign in, open the page, pick a
 * drawn picture, crop it, save, and then look at the file that the server has stored. The pictures
 * run from red through green to blue, so three colours tell which part was kept. Requests are
 * spoiled through the platform's switches, which has to happen before the click that sends them.
 */
import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, chatRow, saveForm, title } from './elements';
import { colorsOf, drawPicture, onItsSide } from './pictures';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;

/**
 * The question whether to discard changes, asked when a page with unsaved ones is left.
 */
const question = (page: Page) => page.getByRole('alertdialog');
/**
 * Reads the server's own state, past the app, so a test can tell what was saved from what is
 * merely shown.
 */
const miraOf = ({ platform }: RunningApp) => {
  const host = platform.hosts.get(hostId);
  if (!host) throw new Error('The studio does not run.');
  return host.state.chat('mira');
};

/**
 * Waits for the name to stand in its field: text filled in earlier could be overwritten when the
 * agent arrives.
 */
async function openAppearance(page: Page, app: RunningApp): Promise<void> {
  await signInByLink(page, app);
  await page.goto(`${app.url}/agent-info/mira/appearance?serverId=${hostId}`);
  await expect(page.getByLabel('Name', { exact: true })).toHaveValue('Mira');
}

async function pick(page: Page, buffer: Buffer, mimeType = 'image/jpeg'): Promise<void> {
  // The wait starts before the click, as the event could otherwise pass unheard.
  const choosing = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: /^(Add|Change) photo$/ }).click();
  // The name has no ending, so the type is told by mimeType alone.
  await (await choosing).setFiles({ name: 'photo', mimeType, buffer });
}

/** Moves the picture beneath the crop square with one finger. */
async function drag(page: Page, byX: number, byY: number): Promise<void> {
  const bounds = await page.getByRole('img', { name: 'Photo crop' }).boundingBox();
  if (!bounds) throw new Error('There is nothing to crop.');
  const x = bounds.x + bounds.width / 2;
  const y = bounds.y + bounds.height / 2;
  await page.mouse.move(x, y);
  await page.mouse.down();
  // Several small moves, as a finger makes them, rather than one jump.
  await page.mouse.move(x + byX, y + byY, { steps: 8 });
  await page.mouse.up();
}

/** Spreads two fingers until they are that many times as far apart. */
async function pinch(page: Page, factor: number): Promise<void> {
  const bounds = await page.getByRole('img', { name: 'Photo crop' }).boundingBox();
  if (!bounds) throw new Error('There is nothing to crop.');
  const x = bounds.x + bounds.width / 2;
  const y = bounds.y + bounds.height / 2;
  // The page's mouse is a single pointer, so two fingers need the browser's own protocol.
  const fingers = await page.context().newCDPSession(page);
  // Each finger is that distance from the middle, one to either side. With no distance the list is
  // empty, which is what the end of a touch requires.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', distance?: number) =>
    fingers.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: distance
        ? [
            { x: x - distance, y, id: 0 },
            { x: x + distance, y, id: 1 },
          ]
        : [],
    });
  await touch('touchStart', 50);
  // For a factor of 3 the distance grows from 50 by 10 with each step: 60, 70, and at last 150.
  for (let step = 1; step <= 10; step++)
    await touch('touchMove', 50 + (50 * (factor - 1) * step) / 10);
  await touch('touchEnd');
}

/** What the server has of it: the colours at its left end, in its middle and at its right end. */
async function photoOf(page: Page, app: RunningApp) {
  // Null without a photo. Otherwise the stored file is read from disk and handed to the page as a
  // data URL, so neither the app's memory nor its image cache can hide a failed upload.
  const { photo } = miraOf(app);
  if (!photo) return null;
  const base64 = readFileSync(photo.path).toString('base64');
  return colorsOf(page, `data:${photo.mimeType};base64,${base64}`, [
    [0.02, 0.5],
    [0.5, 0.5],
    [0.98, 0.5],
  ]);
}

test('a photo is picked, moved, scaled and cropped, and then stands in every list', async ({
  page,
  app,
  consoleErrors,
}) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await openAppearance(page, app);
  await app.look('agent-appearance');
  // Of 1500 by 500 a square takes a third of the width: at first the middle one, which is green.
  await pick(page, await drawPicture(page, { width: 1500, height: 500 }));
  await expect(title(page, 'Crop photo')).toBeVisible();
  // Nobody chose anything: all stays as it was.
  await button(page, 'Back').last().click();
  await expect(title(page, 'Appearance')).toBeVisible();
  // The picture was left uncropped, so there is no change to save.
  await expect(button(page, 'Save')).toBeHidden();

  await pick(page, await drawPicture(page, { width: 1500, height: 500 }));
  // The picture is three times as wide as the square, so it can move by one square's width to the
  // right. 600 is more than that in a window 320 wide: it stops at its red end instead of leaving
  // a gap.
  await drag(page, 600, 40);
  await app.look('agent-photo-crop');
  await button(page, 'Choose').click();
  // The choice of faces is gone while there is a photo.
  await expect(page.getByRole('radio')).toHaveCount(0);
  await app.look('agent-photo-picked');
  await saveForm(page);
  // The side is the picture's short one, 500: nothing was scaled.
  expect(await photoOf(page, app)).toEqual({
    width: 500,
    height: 500,
    colors: ['red', 'red', 'red'],
  });

  // Larger: a part of the middle alone.
  await pick(page, await drawPicture(page, { width: 1500, height: 500 }));
  await pinch(page, 3);
  await button(page, 'Choose').click();
  await saveForm(page);
  const scaled = await photoOf(page, app);
  expect(scaled?.colors).toEqual(['green', 'green', 'green']);
  // Three times as large, the square covers about 500 / 3 = 167 pixels of the picture. The limit
  // leaves room for a gesture that counts for a little less.
  expect(scaled?.width).toBeLessThan(300);

  // The next one never arrives: that there is an older one says nothing about it.
  await pick(page, await drawPicture(page, { width: 1500, height: 500 }));
  await button(page, 'Choose').click();
  const path = TEAM_API_ROUTES.agent.avatar('mira');
  app.platform.switches.spoilNextRequest({ hostId, kind: 'error', status: 500, path });
  await button(page, 'Save').click();
  await expect(page.getByText('Try again.')).toBeVisible();
  // The failed upload must leave the earlier photo in place.
  expect(await photoOf(page, app)).toEqual(scaled);
  await button(page, 'Back').last().click();
  await question(page).getByRole('button', { name: 'Discard' }).click();

  // The screens beneath had older photos.
  await expect(title(page, 'Appearance')).toBeHidden();
  await expect(page.locator('img').filter({ visible: true }).first()).toBeVisible();
  expect(consoleErrors).toEqual([]);
  // Loaded afresh, the list has to get the photo from the server.
  await page.goto(app.url);
  await expect(chatRow(page, 'Mira').locator('img').first()).toBeVisible();
  // The start covers it for a while.
  await chatRow(page, 'Mira').click({ trial: true });
  await app.look('agent-photo-in-list');
});

test('a page is neither left nor saved while its photo is still being picked', async ({
  page,
  app,
}) => {
  await openAppearance(page, app);
  await page.getByLabel('Title').fill('Captain');
  // The chooser is kept open on purpose: what follows happens while the page still waits for a
  // file.
  const choosing = page.waitForEvent('filechooser');
  await button(page, 'Add photo').click();
  const chooser = await choosing;
  await button(page, 'Back').click();
  // The title has changed, so it is the pending photo that holds Save back.
  await expect(button(page, 'Save')).toBeDisabled();
  await expect(question(page)).toBeHidden();
  // No file at all: the wait ends as if the user had cancelled.
  await chooser.setFiles([]);
  await expect(button(page, 'Save')).toBeEnabled();
  await button(page, 'Back').click();
  // The same press of Back now asks, because the new title is unsaved.
  await question(page).getByRole('button', { name: 'Discard' }).click();
  await expect(title(page, 'Agent')).toBeVisible();
});

test('a crop that nobody waits for leads back to the agent', async ({ page, app }) => {
  await signInByLink(page, app);
  // Opened by its address, the crop screen has no picture and no page to give a result to.
  await page.goto(`${app.url}/agent-info/mira/crop-photo?serverId=${hostId}`);
  await expect(title(page, 'Agent')).toBeVisible();
});

test('pictures of every kind become a photo, or say why not', async ({ page, app }) => {
  await openAppearance(page, app);
  const save = async () => {
    await button(page, 'Choose').click();
    await saveForm(page);
    return photoOf(page, app);
  };
  // Upright, its red end is above: of the middle part, all is green.
  await pick(page, onItsSide(await drawPicture(page, { width: 900, height: 300 })));
  // Upright it is 300 wide and 900 high, so the middle square is exactly the green third.
  expect(await save()).toEqual({ width: 300, height: 300, colors: ['green', 'green', 'green'] });

  // The smallest case: a square of one pixel. Its colours are left unchecked.
  await pick(page, await drawPicture(page, { width: 3, height: 1 }));
  expect(await save()).toMatchObject({ width: 1, height: 1 });

  await pick(page, await drawPicture(page, { width: 12_000, height: 9000 }));
  await expect(title(page, 'Crop photo')).toBeVisible({ timeout: 20_000 });
  await app.look('agent-photo-huge');
  // The square is 9000 wide and starts at 1500. Its samples lie at 1680, 6000 and 10320 of 12000,
  // one in each colour, and the result is scaled down to 512.
  expect(await save()).toEqual({ width: 512, height: 512, colors: ['red', 'green', 'blue'] });

  await pick(page, await drawPicture(page, { width: 300, height: 900, type: 'png' }), 'image/png');
  // Pulled down as far as it goes, the picture shows its upper end in the square.
  await drag(page, 0, 900);
  expect(await save(), 'what was clear is white').toMatchObject({
    colors: ['white', 'white', 'white'],
  });

  // Passed off as a JPEG, so it is the opening that fails and not a check of the type.
  await pick(page, Buffer.from('This is no picture.'));
  await expect(page.getByText('Could not open this photo. Try again.')).toBeVisible();
  await app.look('agent-photo-broken');
  // A photo that could not be opened leaves the form unchanged.
  await expect(button(page, 'Save')).toBeHidden();

  await button(page, 'Remove photo').click();
  await expect(page.getByRole('radio', { name: 'Agent face 1', exact: true })).toBeChecked();
  await saveForm(page);
  expect(await photoOf(page, app)).toBeNull();
});

test('who an agent is can be changed, also when an answer gets lost or others change it too', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  await openAppearance(page, app);
  // The server changes this very object, so the check near the end sees the saved values through
  // it.
  const { agent } = miraOf(app);
  await page.getByLabel('Name', { exact: true }).fill('Mirabelle');
  await page.getByRole('radio', { name: 'Automatic colour' }).click();
  // Another person's change, published while the form here has unsaved edits of its own.
  agent.title = 'Captain';
  miraOf(app).publish();
  switches.actAsMember({
    hostId,
    email: 'ben@example.com',
    method: 'PATCH',
    path: '/v1/agents/mira',
    body: { title: 'Captain' },
  });
  // The untouched field follows the server, while the edited name below stays.
  await expect(page.getByLabel('Title')).toHaveValue('Captain');
  // The browser's own way back has to ask as well.
  await page.goBack();
  await question(page).getByRole('button', { name: 'Keep editing' }).click();
  await expect(page.getByLabel('Name', { exact: true })).toHaveValue('Mirabelle');

  switches.spoilNextRequest({ hostId, kind: 'error', status: 500, path: '/v1/agents/mira' });
  await button(page, 'Save').click();
  await expect(page.getByText('Try again.')).toBeVisible();
  await app.look('agent-appearance-failed');
  await pick(page, await drawPicture(page, { width: 600, height: 600 }));
  await button(page, 'Choose').click();
  // The name arrives, and the photo as well, but nobody hears of it.
  switches.spoilNextRequest({ hostId, kind: 'lost', path: TEAM_API_ROUTES.agent.avatar('mira') });
  // The answer is lost though the upload took place, so the app needs time to notice and to get to
  // a saved state.
  await saveForm(page, { timeout: 40_000 });
  await expect(page.getByText('Try again.')).toBeHidden();
  // The automatic colour is stored as null, and the other person's title has survived the save.
  expect(agent).toMatchObject({ name: 'Mirabelle', avatarHue: null, title: 'Captain' });
  expect((await photoOf(page, app))?.colors).toEqual(['red', 'green', 'blue']);

  // Blanks alone are no name.
  await page.getByLabel('Name', { exact: true }).fill('   ');
  await expect(button(page, 'Save')).toBeDisabled();
});

test('a new photo replaces the old one although the text could not be saved at first', async ({
  page,
  app,
}) => {
  await openAppearance(page, app);
  await pick(page, await drawPicture(page, { width: 600, height: 600 }));
  await button(page, 'Choose').click();
  await saveForm(page);
  // Text and photo change together, so one Save has two requests to make.
  await page.getByLabel('Title').fill('Pilot');
  await pick(page, await drawPicture(page, { width: 1500, height: 500 }));
  await button(page, 'Choose').click();
  const path = '/v1/agents/mira';
  // Fails the text, not the photo.
  app.platform.switches.spoilNextRequest({ hostId, kind: 'error', status: 500, path });
  await button(page, 'Save').click();
  await expect(page.getByText('Try again.')).toBeVisible();
  await saveForm(page);
  // The first photo would show red, green and blue; green throughout proves that the second one
  // took its place.
  expect((await photoOf(page, app))?.colors).toEqual(['green', 'green', 'green']);
});

test('what another phone saves at the same moment is shown', async ({ page, app }) => {
  const { switches } = app.platform;
  await openAppearance(page, app);
  await page.getByLabel('Name', { exact: true }).fill('Mirabelle');
  await pick(page, await drawPicture(page, { width: 600, height: 600 }));
  await button(page, 'Choose').click();
  const path = TEAM_API_ROUTES.agent.avatar('mira');
  // The upload hangs for four seconds, which leaves time for the other person's change below.
  switches.spoilNextRequest({ hostId, kind: 'late', delayMs: 4000, path });
  await button(page, 'Save').click();
  await expect(page.getByLabel('Saving')).toBeVisible();
  await switches.actAsMember({
    hostId,
    email: 'ben@example.com',
    method: 'PATCH',
    path: '/v1/agents/mira',
    body: { title: 'Captain' },
  });
  await expect(page.getByLabel('Saving')).toBeHidden();
  // The title came in during the save, and the end of the save must not bring back the old one.
  await expect(page.getByLabel('Title')).toHaveValue('Captain');
  await expect(page.getByLabel('Name', { exact: true })).toHaveValue('Mirabelle');
});

test('a photo that waits for other files does not count as failed', async ({ page, app }) => {
  // Has to come before the page loads, so that the app's timers run on this clock.
  await page.clock.install();
  await openAppearance(page, app);
  await pick(page, await drawPicture(page, { width: 600, height: 600 }));
  await button(page, 'Choose').click();
  const path = TEAM_API_ROUTES.agent.avatar('mira');
  app.platform.switches.spoilNextRequest({ hostId, kind: 'error', delayMs: 60_000, path });
  await button(page, 'Save').click();
  // The page's clock jumps ahead by 25 seconds, well short of the minute that the answer takes. A
  // time limit that had passed in between would show now.
  await page.clock.fastForward('00:25');
  // Real time, in which a failure could reach the screen.
  await page.waitForTimeout(2000);
  await expect(page.getByLabel('Saving')).toBeVisible();
});
