/*
 * Checks how often an avatar photo is requested from its host and what is drawn in its place when
 * the host is away or the file is no picture. countFetches wraps the sending side of the WebRTC
 * data channel inside the page and has to be called before the page loads. The tests then change
 * the photo or the connection on the host's side, and compare what is drawn with the count.
 */
import type { Page } from '@playwright/test';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import { sampleFile } from '../dev/host/sample/files';
import type { DevelopmentPlatform } from '../dev/platform';
import { HOSTS } from '../dev/sample/hosts';
import { expect, test } from './app';
import { chatRow } from './elements';
import { signInByLink } from './sign-in';

/** How often the page has asked a host for Priya's photo. */
async function countFetches(page: Page): Promise<() => Promise<number>> {
  // An init script runs before the page's own scripts, and again on each load. The wrapper is
  // therefore in place before a channel is used, and a reload starts the count at zero.
  await page.addInitScript(() => {
    let count = 0;
    const { send } = RTCDataChannel.prototype;
    // This is a plain function because it needs the channel it is called on as "this" to pass the
    // message along. The pattern turns its input into a string, so binary data simply does not
    // match.
    RTCDataChannel.prototype.send = function (this: RTCDataChannel, data: never) {
      if (/\/v1\/agents\/priya\/avatar/.test(data)) count += 1;
      send.call(this, data);
    };
    Reflect.set(window, 'photoFetches', () => count);
  });
  return () => page.evaluate(() => Reflect.get(window, 'photoFetches')());
}

/**
 * Throws when the host is missing, so callers get a state they can change without checking.
 */
const studio = ({ hosts }: DevelopmentPlatform) => {
  const host = hosts.get(HOSTS.studio.hostId);
  if (!host) throw new Error('The studio does not run.');
  return host.state;
};

test('a photo is fetched once, fades with its host and outlives a reload', async ({
  page,
  app,
}) => {
  const fetches = await countFetches(page);
  // The same row draws a photo in two ways: as an img while its host is connected, and as an image
  // inside an svg when it is faded. The two locators tell these apart.
  const photo = chatRow(page, 'Priya').locator('img');
  const fadedPhoto = chatRow(page, 'Priya').locator('svg image');
  await signInByLink(page, app);
  // It comes after everything that the user waits for.
  await expect(photo).toBeVisible({ timeout: 15_000 });
  await expect(fadedPhoto).toBeHidden();
  expect(await fetches()).toBe(1);

  // Without the signal server nobody finds the host any more.
  app.platform.switches.cutSignal();
  // The order matters: a host restarted before the signal is cut could be found again at once, and
  // the photo would not fade.
  app.platform.switches.restartHost(HOSTS.studio);
  await expect(fadedPhoto).toBeVisible();
  await page.reload();
  await expect(fadedPhoto).toBeVisible();
  app.platform.switches.mendSignal();
  await expect(fadedPhoto).toBeHidden({ timeout: 15_000 });
  await expect(photo).toBeVisible();
  // The reload has reset the counter, so zero means that the photo shown now was not requested
  // again.
  expect(await fetches()).toBe(0);
});

/** An agent to whom Priya has written so often that a high page shows her twenty times. */
function addMessagesFromPriya(state: ReturnType<typeof studio>): void {
  const { conversation } = state.chat('yulia');
  // Thirty rounds give sixty messages. The user's reply after each "Psst." keeps two messages of
  // Priya from standing next to each other.
  for (let line = 0; line < 30; line += 1) {
    const exchange: ConversationMessage['exchange'] = {
      direction: 'incoming',
      messageId: `psst-${line}`,
      senderAgentId: 'priya',
      recipientAgentIds: ['yulia'],
      replyToMessageId: null,
      deliveries: [],
    };
    const members = { author: 'agent', source: 'agent', status: 'completed' } as const;
    conversation.add({ ...members, text: 'Psst.', senderAgentId: 'priya', exchange });
    conversation.add({ author: 'user', text: '?', status: 'completed' });
  }
}

test('twenty avatars share the fetch of a new photo, and show a face when it is no picture', async ({
  page,
  app,
}) => {
  const fetches = await countFetches(page);
  const state = studio(app.platform);
  addMessagesFromPriya(state);
  // The height makes room for more than twenty of her messages at once, which the counts below
  // rely on.
  await page.setViewportSize({ width: 390, height: 2400 });
  await signInByLink(page, app);
  await chatRow(page, 'Юлия').click();
  const photos = page.locator('img[src^=blob]:visible');
  const countPhotos = () => photos.count();
  await expect.poll(countPhotos).toBeGreaterThan(20);
  expect(await fetches()).toBe(1);

  const priya = state.chat('priya');
  // A photo is shown from a blob address, so a changed address is the sign that the new one has
  // arrived.
  const before = await photos.first().getAttribute('src');
  priya.setPhoto(sampleFile('seagull.png'), '2');
  state.agentsChanged();
  await expect(photos.first()).not.toHaveAttribute('src', before ?? '');
  await expect.poll(countPhotos).toBeGreaterThan(20);
  expect(await fetches()).toBe(2);

  // The path now points to this test's source, so the host delivers text under the description of
  // a picture. The fetch still counts, but no photo can be drawn from it.
  priya.setPhoto({ ...sampleFile('seagull.png'), path: import.meta.filename }, '3');
  state.agentsChanged();
  await expect(photos).toHaveCount(0);
  // Counting starts at zero, so index 20 is the twenty-first face: each of the more than twenty
  // places must have fallen back.
  await expect(page.locator('svg[viewBox^="-158"]:visible').nth(20)).toBeVisible();
  expect(await fetches()).toBe(3);
});
