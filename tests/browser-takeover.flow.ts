/*
 * Plays the meeting of a person and an agent in one browser: the agent asks for help, the person
 * takes over, works in the page and hands it back. Two pages are at work. "page" is the app, which
 * shows the other as a live picture, and the one from agentPage is the agent's real page, where
 * the effect of a press or a key is checked. Scenes make the agent ask, and requestsOf tells which
 * requests the host still holds. Input can reach the agent's page only while the picture is live,
 * so the tests wait for "Live" before they go on.
 */
import type { Page } from '@playwright/test';
import { HOSTS } from '../dev/sample/hosts';
import {
  agentPage,
  browserOf,
  placeInPicture,
  pressInPicture,
  stage,
  tabAt,
} from './agent-browser';
import { expect, type RunningApp, test } from './app';
import { button, sendToApp, tab, title } from './elements';
import { Fingers } from './fingers';
import { openChat, signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;

/** Waits until the agent has said what it was about to say. */
const play = ({ platform }: RunningApp, scene: string) =>
  expect(() => platform.switches.playScene({ hostId, agentId: 'mira', scene })).toPass();

/**
 * Gives an empty list when the host is not running, and otherwise the open takeover requests of
 * one agent in the host's order.
 */
const requestsOf = ({ platform }: RunningApp, agentId: string) =>
  platform.hosts
    .get(hostId)
    ?.state.requests.takeovers.filter((request) => request.agentId === agentId) ?? [];

const live = (page: Page) => page.getByText('Live', { exact: true });
const address = (page: Page) => page.getByRole('textbox', { name: 'Address' });
const needsHelp = (page: Page) => page.getByText(/^Mira needs your help\./);
/**
 * This is said when the request is about another tab than the one on the screen. The sentence in
 * needsHelp belongs to the tab itself.
 */
const needsHelpElsewhere = (page: Page) => page.getByText('Mira needs your help in another tab.');

/**
 * Opens the app on one given tab and returns the agent's side of it, so that a test can compare
 * the two.
 */
async function openMuseum(page: Page, app: RunningApp): Promise<Page> {
  await signInByLink(page, app);
  await page.goto(`${app.url}/browser/mira?serverId=${hostId}&tabId=tab-museum`);
  await expect(live(page)).toBeVisible();
  return agentPage(app, 'tab-museum');
}

test('an agent that can’t sign in gets help from its chat, and goes on', async ({
  page,
  app,
  consoleErrors,
}) => {
  await openChat(page, app);
  await play(app, 'takeovers');
  // Two threads of work wait, each in a tab of its own. The card opens the one that it is about.
  await expect(button(page, 'Open the browser')).toHaveCount(2);
  for (const site of ['venues.example', 'trains.example']) {
    await expect(page.getByText(site, { exact: true })).toBeVisible();
  }
  // The last card is the one about the trains, and the address checked next shows that it did not
  // open the tab of the other request.
  await button(page, 'Open the browser').last().click();
  await expect(address(page)).toHaveValue('trains.example/sign-in');
  await expect(needsHelp(page)).toBeVisible();
  await expect(live(page)).toBeVisible();
  await app.look('browser-help');

  const howToPoint = page.getByText(/Slide to move the pointer/);
  await expect(howToPoint).toBeVisible();
  await button(page, 'Browser options').click();
  await button(page, 'Trackpad mode').click();
  await expect(howToPoint).toBeHidden();
  // The tab is looked up by its address, because it was opened by the scene and its id is not
  // known beforehand.
  const agents = await agentPage(app, tabAt(app, 'https://trains.example/sign-in'));
  const fingers = await Fingers.on(page);
  // The field is found in the agent's page, but pressed through the picture in the app, as a
  // finger would do it.
  await pressInPicture(page, fingers, agents.getByLabel('Name'));
  await button(page, 'Show keyboard').click();
  await page.keyboard.type('Anna');
  // The keyboard stays for the next field.
  await pressInPicture(page, fingers, agents.getByLabel('Password'));
  // Focus has to arrive before the typing starts, or the first letters of the password would end
  // up in the field for the name.
  await expect(agents.getByLabel('Password')).toBeFocused();
  // The line break is the Enter key, which sends the form.
  await page.keyboard.type('ahoy\n');
  await expect(agents).toHaveURL('https://trains.example/');
  await expect(agents.getByText(/Anna/)).toBeVisible();

  await button(page, 'Done').click();
  await expect(title(page, 'Mira')).toBeVisible();
  await expect(button(page, 'Open the browser')).toHaveCount(1);
  // Done settles the request of this tab alone. The one for the venues still waits with its own
  // card.
  expect(requestsOf(app, 'mira').map(({ tabId }) => tabId)).toEqual([
    tabAt(app, 'https://venues.example/sign-in'),
  ]);
  await button(page, 'Open the browser').click();
  await expect(address(page)).toHaveValue('venues.example/sign-in');
  await button(page, 'Done').click();
  await expect(page.getByText('Thanks, I take over again.').last()).toBeVisible();
  expect(consoleErrors).toEqual([]);
});

test('the second tap on an answer answers nothing else', async ({ page, app }) => {
  // The clock has to be under control before the app loads, since the time between the two taps
  // decides the outcome.
  await page.clock.install();
  await openChat(page, app);
  await play(app, 'takeovers');
  const done = button(page, 'Done');
  await expect(done).toHaveCount(2);
  // A trial click waits until the button can be pressed, but does not press it. Its position is
  // read afterwards, when it has come to rest.
  await done.last().click({ trial: true });
  const { x = 0, y = 0 } = (await done.last().boundingBox()) ?? {};
  // The taps of a busy machine come further apart than those of a finger.
  await page.clock.pauseAt(Date.now() + 1000);
  // The mouse goes to a fixed point and not to a button. When the first card disappears the other
  // moves up under the same point, which is how a second tap can hit it.
  await page.mouse.click(x + 20, y + 20);
  await expect(done, 'the other one has taken its place').toHaveCount(1);
  // For the app just 80 milliseconds pass between the taps, however long the machine takes.
  await page.clock.runFor(80);
  await page.mouse.click(x + 20, y + 20);
  await page.clock.resume();
  // This waits in real time, so that a wrong second answer would have reached the host before the
  // requests are counted.
  await page.waitForTimeout(500);
  expect(requestsOf(app, 'mira')).toHaveLength(1);
});

test('from wherever somebody is asked, they come to the very tab and back', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await tab(page, 'Attention').click();
  await page
    .getByRole('group', { name: /Your turn · Finn$/ })
    .getByRole('button', { name: 'Open the browser' })
    .click();
  await expect(live(page)).toBeVisible();
  // The request is read before Done, because afterwards the host no longer has it.
  const [wanted] = requestsOf(app, 'finn');
  expect(page.url()).toContain(`tabId=${wanted?.tabId}`);
  await button(page, 'Done').click();
  await expect(page.getByRole('group', { name: /Your turn · Finn$/ })).toBeHidden();
  expect(requestsOf(app, 'finn')).toEqual([]);

  app.platform.switches.startThread({ hostId, agentId: 'mira', text: 'takeover' });
  // The thread has to have asked before the page is opened, or there would be no browser to offer.
  await expect.poll(() => requestsOf(app, 'mira').length).toBe(1);
  await page.goto(`${app.url}/server-tasks?serverId=${hostId}&agentId=mira`);
  await page
    .getByRole('button', { name: /takeover/ })
    .first()
    .click();
  await button(page, 'Open the browser').click();
  await expect(address(page)).toHaveValue('trains.example/sign-in');
  await button(page, 'Done').click();
  await expect(page.getByText('Thanks, I take over again.').last()).toBeVisible();

  await page.goto(`${app.url}/channel/festival?serverId=${hostId}`);
  await button(page, 'Open the browser').first().click();
  await expect(title(page, '千夏’s browser')).toBeVisible();
  await expect(address(page)).toHaveValue('venues.example/sign-in');
  await button(page, 'Browser options').click();
  await page
    .getByRole('button', { name: /^Switch to / })
    .first()
    .click();
  // Another agent is chosen from within the browser. The title must follow, and as this agent has
  // no tabs, the page says so and offers a new one.
  await expect(title(page, '千夏’s browser')).toBeHidden();
  await expect(page.getByText(/has no open tabs\.$/)).toBeVisible();
  await app.look('browser-without-tab');
  await button(page, 'New tab').click();
  await expect(live(page)).toBeVisible();
});

test('people watch, pause, take over, hand back and stop', async ({ page, app }) => {
  const agents = await openMuseum(page, app);
  await button(page, 'Pause').click();
  await expect(page.getByText('Paused', { exact: true })).toBeVisible();
  await app.look('browser-paused');
  await button(page, 'Resume').click();
  await expect(live(page)).toBeVisible();

  // Whoever takes over sees what they do, also after a pause.
  await button(page, 'Pause').click();
  await button(page, 'Take over').click();
  await expect(live(page)).toBeVisible();

  // A request for another page leaves this one where it is, and is not answered unseen.
  await play(app, 'takeover');
  await expect(needsHelpElsewhere(page)).toBeVisible();
  // The address is checked while the notice is up: the museum stays on the screen until the user
  // asks for the other tab.
  await expect(address(page)).toHaveValue('museum.example');
  // The second tap would say of a page that nobody has seen yet that all is done there.
  await button(page, 'Show tab').dblclick({ delay: 40 });
  await expect(address(page)).toHaveValue('trains.example/sign-in');
  // The request is still there, so the second tap of the double click did not land on Done.
  expect(requestsOf(app, 'mira')).toHaveLength(1);
  await button(page, 'Browser options').click();
  await button(page, 'Stop').click();
  // Stop declines the request that was open. Take over is offered again, which shows that the
  // person no longer has control.
  await expect(button(page, 'Take over')).toBeVisible();

  // One that comes during a pause ends it, and brings its page.
  await button(page, 'Pause').click();
  await play(app, 'takeover');
  await expect(needsHelp(page)).toBeVisible();
  await expect(address(page)).toHaveValue('trains.example/sign-in');
  await expect(live(page)).toBeVisible();
  await button(page, 'Browser options').click();
  await button(page, 'Stop').click();
  await expect(needsHelp(page)).toBeHidden();
  expect(requestsOf(app, 'mira')).toEqual([]);

  // With nothing to decline, it closes the tab, if that is meant.
  const closing = tabAt(app, 'https://trains.example/sign-in');
  // There is no request left at this point, so the same button now means something bigger and asks
  // first. Cancel leaves the tab alone, and the second round confirms.
  await button(page, 'Stop').click();
  await expect(page.getByText('Stop here?')).toBeVisible();
  await button(page, 'Cancel').click();
  await button(page, 'Stop').click();
  // The question may be drawn as either kind of dialog, so both are accepted.
  await page
    .getByRole('dialog')
    .or(page.getByRole('alertdialog'))
    .getByRole('button', { name: 'Stop' })
    .click();
  // The tab is followed by the id noted before it closed, since its address can no longer be
  // looked up.
  await expect.poll(() => browserOf(app).display.tabs.some(({ id }) => id === closing)).toBe(false);
  await expect(live(page)).toBeVisible();

  // Somebody who is asked for a password may as well type it into the page.
  await play(app, 'password');
  await expect(page.getByText(/^Mira needs a password or code/)).toBeVisible();
  // Taking over turns the question for a password into a takeover of the page where it is needed,
  // with Done as its answer.
  await button(page, 'Take over').click();
  await expect(needsHelp(page)).toBeVisible();
  await expect(address(page)).toHaveValue('trains.example/sign-in');
  await button(page, 'Done').click();
  await expect.poll(() => requestsOf(app, 'mira')).toEqual([]);
  // The museum's page has stayed open through all of this.
  expect(agents.isClosed()).toBe(false);

  // Whoever knows a page from before has not seen yet what is wanted there now.
  const known = tabAt(app, 'https://trains.example/sign-in');
  await page.goto(`${app.url}/browser/mira?serverId=${hostId}&tabId=${known}`);
  await expect(address(page)).toHaveValue('trains.example/sign-in');
  // The user sees the trains first and then moves to the museum, so the tab of the coming request
  // is one that was visited before.
  await button(page, 'Harbour museum: everything that a hand can do').click();
  await expect(address(page)).toHaveValue('museum.example');
  await button(page, 'Take over').click();
  // The request is put straight into the host's state. Its thread and turn are made up, because
  // only the tab matters here.
  const turn = { agentId: 'mira', threadId: 'another', turnId: 'another' };
  app.platform.hosts
    .get(hostId)
    ?.state.requests.askForTakeover({ ...turn, requestId: 'again', tabId: known });
  await expect(needsHelpElsewhere(page)).toBeVisible();
  await button(page, 'Show tab').click();
  await expect(address(page)).toHaveValue('trains.example/sign-in');
});

/** What a phone's keyboard does that corrects the last word. */
const rewrite = (page: Page, text: string) =>
  page.getByLabel('Type into the page').evaluate((field, next) => {
    const { set } = Object.getOwnPropertyDescriptor(HTMLTextAreaElement.prototype, 'value') ?? {};
    set?.call(field, next);
    field.dispatchEvent(new Event('input', { bubbles: true }));
  }, text);

test('the page gets what is typed, cut and pasted, and nothing late', async ({
  page,
  app,
  context,
}) => {
  const agents = await openMuseum(page, app);
  const fingers = await Fingers.on(page);
  const name = agents.getByPlaceholder('Name', { exact: true });
  // The picture shows just the visible part of the page, so the field has to be scrolled into it
  // before it can be pressed.
  await name.scrollIntoViewIfNeeded();
  await button(page, 'Take over').click();
  await button(page, 'Browser options').click();
  await button(page, 'Trackpad mode').click();
  await pressInPicture(page, fingers, name);
  await expect(name).toBeFocused();
  await button(page, 'Show keyboard').click();
  await page.keyboard.type('teh');
  // "teh" becomes "the " in one step. The page has to lose the two wrong letters and get the right
  // ones, not receive the new word behind the old.
  await rewrite(page, 'the ');
  await page.keyboard.insertText('灯台 👩‍🚀');
  await expect(name).toHaveValue('the 灯台 👩‍🚀');
  // The astronaut is one sign to the eye but several characters in the text. Taking it away must
  // leave no part of it behind.
  await rewrite(page, 'the ');
  await expect(name).toHaveValue('the ');

  // After a press, the keyboard's field is empty. The page's is not.
  await pressInPicture(page, fingers, name);
  // Backspace in an empty field changes nothing there, so the key itself must be passed on. Two of
  // them turn "the " into "th".
  await page.keyboard.press('Backspace');
  await page.keyboard.press('Backspace');
  await expect(name).toHaveValue('th');

  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  const phoneText = () => page.evaluate(() => navigator.clipboard.readText());
  const clipboard = async (entry: string) => {
    await button(page, 'Clipboard').click();
    await button(page, entry).click();
  };
  // The text continues what is in the field: "th" and "e pilot" make "the pilot". Text put in the
  // wrong place would show.
  await page.evaluate(() => navigator.clipboard.writeText('e pilot'));
  await clipboard('Paste from phone');
  await expect(name).toHaveValue('the pilot');
  await clipboard('Copy to phone');
  await expect(page.getByText('Nothing is selected.')).toBeVisible();

  // A finger that stays is a right click.
  await fingers.down(await placeInPicture(page, name));
  await expect(button(page, 'Select all')).toBeVisible();
  await fingers.up();
  await button(page, 'Select all').click();
  await clipboard('Copy to phone');
  // The copy travels from the agent's page to the phone, so the clipboard is asked until the text
  // has arrived.
  await expect.poll(phoneText).toBe('the pilot');
  await fingers.down(await placeInPicture(page, name));
  await expect(button(page, 'Cut')).toBeVisible();
  await app.look('browser-page-menu');
  await fingers.up();
  await button(page, 'Cut').click();
  await expect(name).toHaveValue('');

  // The text is set directly in the agent's page, as typing 100,001 characters would take far too
  // long. It is selected there too, so that the refusal is about its length and not about a
  // missing selection.
  await name.evaluate((field: HTMLInputElement) => {
    field.value = 'x'.repeat(100_001);
    field.select();
  });
  await clipboard('Copy to phone');
  await expect(page.getByText('That is too long to copy.')).toBeVisible();
  await name.fill('');
  // Without the permission the phone's clipboard can't be read, and the app has to say so.
  await context.clearPermissions();
  await clipboard('Paste from phone');
  await expect(page.getByText(/^Could not paste\./)).toBeVisible();

  // Nobody types into a page from another app.
  await sendToApp(page, 'appstate', 'background');
  await page.getByLabel('Type into the page').focus();
  await page.keyboard.type('late');
  await sendToApp(page, 'appstate', 'active');
  await expect(live(page)).toBeVisible();
  await page.keyboard.type('n');
  // Only "n" is in the field, so "late" was dropped and not kept for the return.
  await expect(name).toHaveValue('n');
  // Empties the field again, which the last check of this test depends on.
  await page.keyboard.press('Backspace');

  // What is typed while nobody is connected is gone.
  await app.platform.switches.endViews({ hostId, reason: 'The browser has crashed.' });
  await expect(page.getByText('The browser has crashed.')).toBeVisible();
  await page.getByLabel('Type into the page').focus();
  await page.keyboard.type('lost');
  await button(page, 'Reconnect').click();
  await expect(live(page)).toBeVisible();
  // The field is still empty after the new connection: "lost" was not stored up and sent later.
  await expect(name).toHaveValue('');
});

test('the tabs are true, whoever opens and closes them', async ({ page, app }) => {
  const agents = await openMuseum(page, app);
  // Through this the test opens and closes tabs on the host's side, without the app having asked
  // for it.
  const browser = browserOf(app);

  // Whoever presses a link that opens a tab goes there, and comes back from it.
  await button(page, 'Take over').click();
  await button(page, 'Browser options').click();
  await button(page, 'Trackpad mode').click();
  const wayOut = agents.getByRole('link', { name: 'The trains, in a tab of their own' });
  await wayOut.scrollIntoViewIfNeeded();
  await pressInPicture(page, await Fingers.on(page), wayOut);
  await expect(address(page)).toHaveValue('trains.example/copenhagen-hamburg');
  // The tab is closed from the host's side, and the app returns to the museum, from where it was
  // opened.
  browser.close(tabAt(app, 'https://trains.example/copenhagen-hamburg'));
  await expect(address(page)).toHaveValue('museum.example');
  await button(page, 'Hand back').click();

  // Opens a tab for Mira that does not come to the front, and gives back its id so that the test
  // can close it.
  const open = (url: string) => browser.open({ url, ownerAgentId: 'mira' }, false).id;
  // The count of three comes first, so that the change to four can be put down to the tab opened
  // in between.
  await expect(button(page, '3 more tabs')).toBeVisible();
  const trains = open('https://trains.example/');
  await button(page, '4 more tabs').click();
  const row = page.getByRole('button', { name: /opened in the background$/ });
  await expect(row).toContainText('trains.example');
  await app.look('browser-tabs');
  browser.close(trains);
  await expect(row).toBeHidden();
  const close = button(page, 'Close The camera on the mole');
  // The first attempt to close fails, so the tab must stay in the list with a button that works
  // the second time.
  app.platform.switches.spoilNextRequest({ hostId, kind: 'error', path: '/v1/browser/close' });
  await close.click();
  // Nothing covers it.
  await page.getByText('The server could not do this.').last().click({ trial: true });
  await close.click();
  await expect(title(page, '4 tabs')).toBeVisible();
  await page
    .getByRole('button', { name: /^Verzeichnis/ })
    .last()
    .click();
  await expect(address(page)).toHaveValue('archive.example/pegel/band-3');
  await expect(live(page)).toBeVisible();

  // The tab goes while somebody looks at it: another one takes its place.
  browser.close('tab-archive');
  // Which tab comes next is left open. What counts is that the closed one is gone and another one
  // is live.
  await expect(address(page)).not.toHaveValue('archive.example/pegel/band-3');
  await expect(live(page)).toBeVisible();

  await address(page).click();
  await address(page).fill('harbour.example/camera');
  await address(page).press('Enter');
  await expect(address(page)).toHaveValue('harbour.example/camera');
  await address(page).click();
  // Words with a space are no address, so they become a search: the comma turns into %2C and the
  // space into %20. The address typed before was opened as it stands.
  await address(page).fill('umbrellas, black');
  await address(page).press('Enter');
  await expect
    .poll(() => browser.display.tabs.some(({ url }) => url.endsWith('?q=umbrellas%2C%20black')))
    .toBe(true);

  // Only Mira's tabs are closed. Tabs of other agents may remain, and the page must still say that
  // she has none.
  for (const { id, ownerAgentId } of browser.display.tabs) {
    if (ownerAgentId === 'mira') browser.close(id);
  }
  await expect(page.getByText('Mira has no open tabs.')).toBeVisible();
  await button(page, 'New tab').click();
  await expect(live(page)).toBeVisible();
  await expect(stage(page)).toBeVisible();
});
