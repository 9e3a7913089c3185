/*
 * Writes messages, goes elsewhere or loses the server, and checks that the words are still where
 * the user left them. A draft belongs to its place, be it a chat, a channel or a thread, and in a
 * chat it includes the file and the reply. Several tests go back to the list with `leave`, since
 * going away is when a draft has to be kept, and return through the list or a link. Some steps
 * change or read the server's state directly, to refuse a message, take rights away or see what
 * arrived.
 */
import type { Page } from '@playwright/test';
import { AGENT_TASKS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-tasks-v1';
import { AccessLevels } from '../dev/host/agents/state/access-levels';
import { AgentTasks } from '../dev/host/agents/state/agent-tasks';
import { HOSTS } from '../dev/sample/hosts';
import { expect, test } from './app';
import { button, chatRow, enterChat, hold, loseServerOfMira, sendToApp, title } from './elements';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;

const input = (page: Page) => page.getByRole('textbox', { name: /^Message / });

/**
 * Waiting for the row makes sure that the list is shown before the next step opens another place
 * from it.
 */
async function leave(page: Page): Promise<void> {
  await button(page, 'Back').last().click();
  await expect(chatRow(page, 'Mira')).toBeVisible();
}

async function addFile(page: Page, name: string): Promise<void> {
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Add to the message').click();
  await button(page, 'Files').click();
  await (await chooser).setFiles([{ name, mimeType: 'text/plain', buffer: Buffer.from('7') }]);
  // The button with the name shows that the file is attached; without this wait, a test could
  // leave before there is a file to keep.
  await expect(button(page, `Replace: ${name}`)).toBeVisible();
}

test('a message is there with its file and its reply after a look into another chat', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await enterChat(page, 'Mira');
  await hold(page, page.getByText('seagull').last());
  await button(page, 'Reply').click();
  await input(page).fill('About the gulls');
  await addFile(page, 'gulls.txt');
  await leave(page);
  await enterChat(page, 'Otto');
  await expect(input(page)).toHaveValue('');
  await input(page).fill('To Otto');
  await leave(page);

  await enterChat(page, 'Mira');
  await expect(input(page)).toHaveValue('About the gulls');
  await expect(button(page, 'Replace: gulls.txt')).toBeVisible();
  await expect(button(page, 'Cancel reply')).toBeVisible();
  await app.look('draft-kept');
  await button(page, 'Send').click();
  await expect(input(page)).toHaveValue('');
  await expect(button(page, 'Replace: gulls.txt')).toHaveCount(0);
});

test('a channel and a thread keep what is being written to them', async ({ page, app }) => {
  await signInByLink(page, app);
  const places = {
    'To all': `/channel/launch?serverId=${hostId}`,
    'To the thread': `/task/task-press-list?serverId=${hostId}&agentId=mira`,
  };
  // Both places are written to before either is read back, so a single draft shared between them
  // would show: the second text would stand in both.
  for (const [words, place] of Object.entries(places)) {
    await sendToApp(page, 'systemlink', place);
    await input(page).fill(words);
    await leave(page);
  }
  for (const [words, place] of Object.entries(places)) {
    await sendToApp(page, 'systemlink', place);
    await expect(input(page)).toHaveValue(words);
    await leave(page);
  }
});

test('an unsent message that was taken back is in the chat again once the user leaves, in their new words', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await enterChat(page, 'Mira');
  await loseServerOfMira(page, app.platform);
  await input(page).fill('Note 1');
  await button(page, 'Send').click();
  await input(page).fill('My own');
  await hold(page, page.getByText('Note 1').last());
  await button(page, 'Edit').click();
  // Taking “Note 1” back puts it on a line above what was already written. On leaving, that part
  // returns to the chat as the unsent message, now “Note 2”, and “My own” alone stays as the
  // draft.
  await expect(input(page)).toHaveValue('Note 1\nMy own');
  await input(page).fill('Note 2\nMy own');
  await leave(page);
  await enterChat(page, 'Mira');
  await expect(page.getByText('Note 2')).toBeVisible();
  await expect(page.getByText('Note 1')).toHaveCount(0);
  await expect(input(page)).toHaveValue('My own');
  await app.look('draft-after-edit');
});

test('where the user may no longer write, an unsent message stays in the chat', async ({
  page,
  app,
}) => {
  await signInByLink(page, app, 'chiyo@example.com');
  await sendToApp(page, 'systemlink', `/chat/mira?serverId=${hostId}`);
  await expect(title(page, 'Mira')).toBeVisible({ timeout: 45_000 });
  const { switches, hosts } = app.platform;
  switches.spoilNextRequest({ hostId, kind: 'error', path: '/v1/agents/mira/messages' });
  await input(page).fill('Note 1');
  await button(page, 'Send').click();
  await expect(page.getByText(/^Not sent/)).toBeVisible();
  // The rights shrink while the chat is open, straight in the server's state. The cast allows an
  // owner with no more than the fields given here.
  const owner = { role: 'owner', membershipId: '' } as Parameters<AccessLevels['change']>[1];
  const change = { revision: 1, everyone: { mira: 'view' as const }, roles: [] };
  hosts.get(hostId)?.state.of(AccessLevels).change(change, owner);
  await expect(page.getByText('You can read this chat.')).toBeVisible();
  await hold(page, page.getByText('Note 1').last());
  await expect(button(page, 'Delete')).toBeVisible();
  // Editing would bring the words back into an input that the user may no longer write in, so of
  // the two only Delete is offered.
  await expect(button(page, 'Edit')).toHaveCount(0);
});

test('a link that is lost for a moment swallows no letter, in a thread and in a form', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  const { switches } = app.platform;
  await sendToApp(page, 'systemlink', `/task/task-press-list?serverId=${hostId}&agentId=mira`);
  // No other click into the input follows: the later words go to whatever has the focus. Were the
  // input drawn anew or disabled while the server is away, letters would be missing from “one two
  // three”.
  await input(page).click();
  await page.keyboard.type('one ');
  switches.takeHostOffline({ hostId });
  await expect(page.getByText('Waiting for the server to come online')).toBeVisible();
  await page.keyboard.type('two ');
  await expect(button(page, 'Send')).toBeDisabled();
  await app.look('thread-writing-offline');
  switches.bringHostBack({ hostId });
  await page.keyboard.type('three');
  await expect(input(page)).toHaveValue('one two three');
  await button(page, 'Send').click({ timeout: 30_000 });
  await expect(page.getByText('one two three').last()).toBeVisible();
  await leave(page);

  await enterChat(page, 'Mira');
  switches.playScene({ hostId, agentId: 'mira', scene: 'form' });
  const name = page.getByRole('textbox', { name: /^Name of the stand/ });
  await name.click({ timeout: 30_000 });
  await page.keyboard.type('Ah');
  switches.takeHostOffline({ hostId });
  await expect(page.getByText('You can answer once the server is connected.')).toBeVisible();
  // The same in a form: “Ah”, “oy” and “!” are typed before, during and after the break and must
  // join to “Ahoy!”.
  await page.keyboard.type('oy');
  switches.bringHostBack({ hostId });
  await expect(page.getByText('You can answer once the server is connected.')).toBeHidden();
  await page.keyboard.type('!');
  await expect(name).toHaveValue('Ahoy!');

  await button(page, 'Stop Mira').click();
  await expect(name, 'nobody waits for it any more').toBeHidden();
  await expect(page.getByText('A stand at the Hafenfest').last()).toBeVisible();
  await app.look('form-stopped');
});

test('what a thread has refused comes back with the reason, and can be sent', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await sendToApp(page, 'systemlink', `/task/task-press-list?serverId=${hostId}&agentId=mira`);
  const { switches, hosts } = app.platform;
  const path = AGENT_TASKS_ROUTES.send;
  // The refusal comes after two seconds, late enough for “Second” to be in the input. The refused
  // “First” must not overwrite it, and returns once the sending of “Second” has emptied the input.
  switches.spoilNextRequest({ hostId, path, kind: 'error', delayMs: 2000 });
  await input(page).fill('First');
  await button(page, 'Send').click();
  await input(page).fill('Second');
  await expect(page.getByRole('alert')).toBeVisible();
  await button(page, 'Send').click();
  await page.waitForFunction(
    (id) => (document.getElementById(id) as HTMLTextAreaElement).value === 'First',
    'chat-composer-input',
  );
  await input(page).fill('First of all');
  // The reason has to stay while the user changes the text that came back.
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(input(page)).toHaveValue('First of all');
  await button(page, 'Send').click();
  await expect(input(page)).toHaveValue('');
  // Reads the user's messages from the server. `slice(1)` leaves out the one that was in the
  // thread before this test. While a part of the chain is missing, the result is undefined and the
  // poll goes on.
  const said = () =>
    hosts
      .get(hostId)
      ?.state.of(AgentTasks)
      .of('mira')
      .find(({ facts }) => facts.id === 'task-press-list')
      ?.messages.filter(({ author }) => author === 'user')
      .map(({ text }) => text)
      .slice(1);
  await expect.poll(said).toEqual(['Second', 'First of all']);
});
