/*
 * Drives a note from typing to delivery and judges the result mostly by what the sample host
 * holds, not by what the page shows. Every flow signs in and opens a new note, and the flows
 * differ in what then gets in the way: leaving the page, a host that goes offline, a lost
 * membership, a deleted agent or dictation. The switches change the host behind the app's back, so
 * the page has to notice by itself, and the checks wait for it to do so.
 */
import type { Page } from '@playwright/test';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, chatRow, chats, chooseServer, title } from './elements';
import { addMicrophone } from './microphone';
import { isKept } from './saved';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;

const note = (page: Page) => page.getByRole('textbox', { name: 'Note' });
const recipient = (page: Page, name: string) => page.getByRole('switch', { name, exact: true });
const question = (page: Page) => page.getByRole('alertdialog');

/** For each time that the text has reached the agent, the files that came with it. */
function filesWith({ platform }: RunningApp, agentId: string, text: string): string[][] {
  // A note counts once the host has it, even if it is still queued for the agent. Each match gives
  // one inner list: a note sent once without files yields [[]], while a text that never came, or
  // an unknown agent, yields [].
  const chat = platform.hosts.get(hostId)?.state.chat(agentId);
  const waiting = chat?.queue.snapshot.deliveries.filter(({ status }) => status === 'queued') ?? [];
  return [...(chat?.messages ?? []), ...waiting]
    .filter((message) => message.text === text)
    .map(({ attachments }) => attachments?.map(({ name }) => name) ?? []);
}

async function addFiles(page: Page, ...names: string[]): Promise<void> {
  // The wait has to begin before the click that opens the chooser. It is not awaited here, because
  // the chooser can't appear until the clicks below have run.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Add photos or files').click();
  await button(page, 'Files').click();
  await (await chooser).setFiles(
    names.map((name) => ({ name, mimeType: 'text/plain', buffer: Buffer.from(name) })),
  );
  // The last name stands for the whole batch, so a caller has to pass at least one.
  await expect(button(page, `Remove ${names.at(-1)}`)).toBeVisible();
}

test('a note with two files reaches three agents, and is not lost by leaving', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await chatRow(page, 'Mira').waitFor();
  await button(page, 'New').click();
  await expect(note(page)).toBeFocused();
  await button(page, 'Back').click();
  await expect(chats(page), 'nobody asks about nothing').toBeVisible();

  await button(page, 'New').click();
  await expect(button(page, 'Send')).toBeDisabled();
  await page.keyboard.type('Who has seen the gull?');
  await addFiles(page, 'gull.txt', 'boat.txt', 'wrong.txt');
  await button(page, 'Remove wrong.txt').click();
  // The browser's own way back has to ask just as the button in the page does.
  await page.goBack();
  await question(page).getByRole('button', { name: 'Keep editing' }).click();
  await expect(note(page)).toHaveValue('Who has seen the gull?');

  await expect(recipient(page, 'Mira')).toBeChecked();
  for (const name of ['Otto', 'Nuno']) await recipient(page, name).click();
  await app.look('capture');
  await button(page, 'Set a reminder').click();
  await expect(title(page, 'Routine').locator('../..'), 'whose it will be').toContainText('Mira');
  await button(page, 'Back').click();
  await button(page, 'Send').click();
  await expect(chats(page)).toBeVisible();
  // One inner list means one delivery, so a note that was sent twice would fail here. The list
  // also shows that the removed third file stayed behind and that the order was kept.
  for (const agentId of ['mira', 'otto', 'nuno']) {
    await expect
      .poll(() => filesWith(app, agentId, 'Who has seen the gull?'), { message: agentId })
      .toEqual([['gull.txt', 'boat.txt']]);
  }
  // Bruno was never chosen. This is read after the three others have their note, as an empty list
  // would prove nothing before the sending.
  expect(filesWith(app, 'bruno', 'Who has seen the gull?')).toEqual([]);
});

test('the app picks who gets a note, which waits for its server and outlives the app', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await chatRow(page, 'Mira').waitFor();
  await button(page, 'New').click();
  await note(page).fill('Tell otto about the ferry');
  await addFiles(page, 'ferry.txt');
  // This choice takes the tick from Mira and leaves the recipient to the app. The text names otto,
  // which is where the note is expected below.
  await recipient(page, 'Best match').click();
  await expect(recipient(page, 'Mira')).not.toBeChecked();
  app.platform.switches.takeHostOffline({ hostId });
  await expect(page.getByText('The note waits on your phone')).toBeVisible();
  await app.look('capture-offline');
  await button(page, 'Send').click();
  await expect(chats(page)).toBeVisible();
  // The note must be stored before the reload, or the reload could come first and take it along.
  await expect.poll(() => page.evaluate(isKept, 'Tell otto about the ferry')).toBe(true);

  await page.reload();
  await expect(chats(page)).toBeVisible();
  // The host returns only after the reload, so what arrives can't come from the memory of the page
  // that sent it.
  app.platform.switches.bringHostBack({ hostId });
  await expect
    .poll(() => filesWith(app, 'otto', 'Tell otto about the ferry'), { timeout: 30_000 })
    .toEqual([['ferry.txt']]);
  expect(filesWith(app, 'mira', 'Tell otto about the ferry')).toEqual([]);
});

test('a note stays with the user when its server does not, and goes to an agent of the next one', async ({
  page,
  app,
}) => {
  const { registry, switches } = app.platform;
  const { workshop, greenhouse } = HOSTS;
  await signInByLink(page, app);
  await chatRow(page, 'Mira').waitFor();
  await chooseServer(page, workshop.name);
  await chatRow(page, 'Paper trail').waitFor();
  await button(page, 'New').click();
  await note(page).fill('Water the plants');
  await addFiles(page, 'plants.txt');
  const user = registry.get(workshop.hostId)?.members.find(({ role }) => role === 'admin');
  if (!user) throw new Error('The user was no member.');
  // The membership ends in the registry itself, without any action in the app. The user joins
  // another host right after.
  user.status = 'revoked';
  switches.joinHost({ hostId: greenhouse.hostId, email: 'ada@example.com' });
  await expect(recipient(page, 'Paper trail')).toBeHidden({ timeout: 30_000 });
  await expect(note(page)).toHaveValue('Water the plants');
  // The text and its file stay, but the choice of recipients does not carry over, so Send waits
  // for a new one.
  await expect(button(page, 'Send'), 'it was for others').toBeDisabled();
  await recipient(page, 'Mira').click();
  await button(page, 'Send').click();
  // filesWith reads the studio host only, so this also shows which server the note went to.
  await expect
    .poll(() => filesWith(app, 'mira', 'Water the plants'), { timeout: 20_000 })
    .toEqual([['plants.txt']]);
});

test('a note for an agent that somebody deletes goes to no other one, and comes back', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  // Another member deletes the agent, so the app under test has to learn of it from outside.
  const removeAgent = (id: string) => {
    const path = TEAM_API_ROUTES.agent.one(id);
    return switches.actAsMember({ hostId, email: 'ben@example.com', path, method: 'DELETE' });
  };
  await signInByLink(page, app);
  await chatRow(page, 'Mira').waitFor();
  await button(page, 'New').click();
  await note(page).fill('The party is a surprise');
  await expect(recipient(page, 'Mira')).toBeChecked();
  await removeAgent('mira');
  await expect(recipient(page, 'Mira')).toBeHidden();
  await expect(button(page, 'Send')).toBeDisabled();

  await recipient(page, 'Nuno').click();
  // The order matters: the note is sent while the host is offline and its agent is deleted before
  // the host returns. The app therefore tries to deliver to an agent that no longer exists, and
  // has to give the text back instead of choosing another.
  switches.takeHostOffline({ hostId });
  await expect(page.getByText('The note waits on your phone')).toBeVisible();
  await button(page, 'Send').click();
  await expect(chats(page)).toBeVisible();
  await removeAgent('nuno');
  switches.bringHostBack({ hostId });
  await expect(question(page)).toContainText('The party is a surprise', { timeout: 45_000 });
  await question(page).getByRole('button', { name: 'Discard' }).click();
  // The search text includes the JSON key, and the poll ends once discarding has removed the note
  // from what is kept.
  const message = '"text":"The party is a surprise"';
  await expect.poll(() => page.evaluate(isKept, message)).toBe(false);
});

test('a note is dictated in sight of its user, and not lost by leaving', async ({ page, app }) => {
  const say = await addMicrophone(page, app);
  await signInByLink(page, app);
  await chatRow(page, 'Mira').waitFor();
  await button(page, 'New').click();
  await note(page).fill('Monday:');
  await button(page, 'Dictate a note').click();
  await expect(note(page), 'it has come back into sight').toBeInViewport();
  await expect(button(page, 'Send')).toBeDisabled();
  await say('bring the lamps');
  // Dictated words follow the typed ones after one space: "Monday:" and "bring the lamps" become a
  // single line.
  await expect(note(page)).toHaveValue('Monday: bring the lamps');
  await app.look('capture-dictation');
  await button(page, 'Back').click();
  await question(page).getByRole('button', { name: 'Keep editing' }).click();
  // Send was disabled during dictation, and the click on it below waits until it is enabled again.
  await button(page, 'Stop dictating').click();
  await button(page, 'Send').click();
  await expect.poll(() => filesWith(app, 'mira', 'Monday: bring the lamps')).toEqual([[]]);
});
