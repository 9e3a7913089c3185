/*
 * Checks who may do what with the agents of a server: roles are made, changed and deleted on the
 * page while another admin changes the same access from elsewhere. That other admin acts through
 * the platform's switches with the revision that the host has at that moment, so such a change is
 * up to date while the page may be behind. Lost events, failed requests and an offline host bring
 * about the moments in which the page's draft and the host's state differ. The last cases sign in
 * as members with fewer rights and see what the page offers them.
 */
import type { Page } from '@playwright/test';
import type { AgentAccessChange } from '#/contracts/agents/agent-access';
import { AGENT_ACCESS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-access-v1';
import { AccessLevels } from '../dev/host/agents/state/access-levels';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, chatRow, sendToApp, title } from './elements';
import { signInByLink } from './sign-in';

const { studio } = HOSTS;

/**
 * The name has to match exactly, and the search stays inside the alert, because the page behind it
 * can have a button with the same words, such as Delete role.
 */
const answer = (page: Page, text: string) =>
  page.getByRole('alertdialog').getByRole('button', { name: text, exact: true }).click();

/**
 * The current level is part of the button's name, so this also checks the starting point: with
 * another level than expected, no button is found and the step fails.
 */
async function pick(page: Page, row: string, current: string, option: string): Promise<void> {
  await button(page, `${row}, ${current}`).click();
  await page.getByRole('dialog').getByRole('button', { name: option }).click();
}

/** All that the host keeps of what its members may do. */
function accessOn({ platform }: RunningApp, { hostId }: { hostId: string }): AgentAccessChange {
  // The snapshot can come without everyone or roles, so it is asked for in the role of an owner,
  // and the check below turns a missing part into an error.
  const owner = { role: 'owner', membershipId: '' } as Parameters<AccessLevels['change']>[1];
  const access = platform.hosts.get(hostId)?.state.of(AccessLevels).snapshot(owner);
  if (!access?.everyone || !access.roles) throw new Error('The host is not running.');
  const { revision, everyone, roles } = access;
  return { revision, everyone, roles };
}

/** Another administrator changes it at a phone of their own. */
const changeElsewhere = (
  app: RunningApp,
  { hostId }: { hostId: string },
  email: string,
  change: (access: AgentAccessChange) => Partial<AgentAccessChange>,
) => {
  // Read right before the change, so the body carries the host's current revision. The fields that
  // change returns replace the copied ones whole: { roles: [] } removes every role and leaves
  // everyone as it was. To alter one agent, a caller has to spread the rest of everyone itself.
  const access = accessOn(app, { hostId });
  const body = { ...access, ...change(access) };
  return app.platform.switches.actAsMember({ hostId, email, path: AGENT_ACCESS_ROUTES.set, body });
};

test('a role is made, named, filled, given to somebody and deleted', async ({
  page,
  app,
  consoleErrors,
}) => {
  const { switches } = app.platform;
  const { hostId } = studio;
  const path = AGENT_ACCESS_ROUTES.set;
  await signInByLink(page, app);
  await page.goto(`${app.url}/server-settings/roles?serverId=${hostId}`);
  await expect(page.getByText('14 agents')).toBeVisible();
  // The host makes the role but its answer is lost. The page has to find the new role by looking,
  // which is why the name field gets so long to appear.
  switches.spoilNextRequest({ hostId, kind: 'lost', path });
  await button(page, 'Create a role').click();
  const name = page.getByRole('textbox', { name: 'Role name' });
  // An answer is waited for, before anybody looks what became of it.
  await expect(name).toHaveValue('New role', { timeout: 30_000 });
  // A name of nothing but spaces counts as no name.
  await name.fill('  ');
  await expect(button(page, 'Save')).toBeDisabled();
  await name.fill('Letters');
  // A picked level goes to the server at once, without Save. The name typed before it is still a
  // draft then and must not be overwritten by what comes back.
  await pick(page, 'Otto', 'No access', 'Chat');
  await expect(button(page, 'Otto, Chat')).toBeEnabled();
  await expect(name, 'what was typed stays').toHaveValue('Letters');
  await button(page, 'Save').click();
  await expect(title(page, 'Letters')).toBeVisible();
  expect(accessOn(app, studio).roles.map((role) => role.name)).toContain('Letters');

  await page.goto(`${app.url}/server-settings/members?serverId=${hostId}`);
  await button(page, 'Ivo, Member').click();
  await page.getByRole('button', { name: /^Access roles/ }).click();
  await page.getByRole('switch', { name: 'Letters' }).click();
  await expect(page.getByRole('switch', { name: 'Letters' })).toBeChecked();
  await button(page, 'Back').click();
  await button(page, 'Back').click();
  // Reached by Back and not by a new load, so the list has to have taken up the change by itself.
  await expect(button(page, 'Ivo, Letters')).toBeVisible();

  await page.goto(`${app.url}/server-settings/roles?serverId=${hostId}`);
  await page.getByRole('button', { name: /^Letters/ }).click();
  // Typed and not saved, so the role is deleted with a draft open. The pattern /^Letters/ fits the
  // old name and the new one, so neither may be left in the list.
  await name.fill('Letters and cards');
  await button(page, 'Delete role').click();
  await answer(page, 'Delete role');
  await expect(title(page, 'Access roles')).toBeVisible();
  await expect(page.getByRole('button', { name: /^Letters/ })).toBeHidden();
  await expect(page.getByRole('alertdialog')).toBeHidden();

  // Comes last, because from here on the host counts as too old for roles and the page offers no
  // way to make one.
  switches.changeHostAge({ hostId, age: 'oldest' });
  await page.goto(`${app.url}/server-settings/roles?serverId=${hostId}`);
  await expect(page.getByText('Update Dovik on this server to use roles.')).toBeVisible();
  await expect(button(page, 'Create a role')).toBeHidden();
  expect(consoleErrors).toEqual([]);
});

test('of two admins who change roles at once, one is told, and nothing is lost', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  const { hostId } = studio;
  await signInByLink(page, app);
  await page.goto(`${app.url}/server-settings/role?serverId=${hostId}&roleId=role-books`);
  await expect(button(page, 'Otto, Manage')).toBeEnabled();
  // Without events the page does not learn of the other admin's change. Its own Save then builds
  // on an outdated state and has to be turned down, not written over the other change.
  switches.loseEvents({ hostId, on: true });
  await changeElsewhere(app, studio, 'ben@example.com', ({ everyone }) => ({
    everyone: { ...everyone, mira: 'view' },
  }));
  await page.getByRole('textbox', { name: 'Role name' }).fill('Bookkeeping');
  await button(page, 'Save').click();
  const changedElsewhere = page.getByText('Someone else has just changed the roles.');
  await expect(changedElsewhere).toBeVisible();
  await app.look('role-changed-elsewhere');
  // Set between the rejected Save and the pick, so that it hits the pick. Its message differs from
  // the first one, which shows whether the old one was replaced.
  switches.spoilNextRequest({ hostId, kind: 'error', path: AGENT_ACCESS_ROUTES.set });
  await pick(page, 'Otto', 'Manage', 'Chat');
  await expect(page.getByText('The server could not do this.')).toBeVisible();
  await expect(changedElsewhere, 'the page tells of the last failure').toBeHidden();
  // The name is not typed again: the draft has outlived both failures. The level that the other
  // admin gave for Mira must still be there after this Save.
  await button(page, 'Save').click();
  await expect(title(page, 'Bookkeeping')).toBeVisible();
  expect(accessOn(app, studio).everyone).toMatchObject({ mira: 'view' });
  // Events are needed again, since the open page has to notice by itself that its role is gone.
  switches.loseEvents({ hostId, on: false });

  await changeElsewhere(app, studio, 'ben@example.com', () => ({ roles: [] }));
  await expect(page.getByText('This role no longer exists.')).toBeVisible();
  await button(page, 'Back').first().click();
  await page.goto(`${app.url}/server-settings/roles?serverId=${hostId}`);
  await expect(page.getByText('No roles yet')).toBeVisible();
  await app.look('roles-empty');
});

test('what was typed for a role outlives its server', async ({ page, app }) => {
  const { switches } = app.platform;
  const { hostId } = studio;
  await signInByLink(page, app);
  await page.goto(`${app.url}/server-settings/role?serverId=${hostId}&roleId=role-books`);
  const name = page.getByRole('textbox', { name: 'Role name' });
  // The name is typed in two halves, one before and one after the server goes away.
  // pressSequentially adds to the field where fill would replace it, so Book and keeping make
  // Bookkeeping, and the title at the end shows that neither half was lost.
  await name.fill('Book');
  switches.takeHostOffline({ hostId });
  // What needs the server is switched off, while the name field goes on taking text.
  await expect(button(page, 'Save')).toBeDisabled();
  await expect(button(page, 'Otto, Manage')).toBeDisabled();
  await expect(button(page, 'Delete role')).toBeDisabled();
  await name.pressSequentially('keeping');
  await app.look('role-away');
  switches.bringHostBack({ hostId });
  await expect(button(page, 'Save')).toBeEnabled({ timeout: 30_000 });
  // Changes the role on the host while the name is still a draft. The page has to show Otto's new
  // level and keep the typed name, which is saved after that.
  await changeElsewhere(app, studio, 'ben@example.com', ({ roles }) => ({
    roles: roles.map((role) => ({ ...role, agents: { otto: 'view' } })),
  }));
  await expect(button(page, 'Otto, View')).toBeEnabled();
  await button(page, 'Save').click();
  await expect(title(page, 'Bookkeeping')).toBeVisible();
});

test('a member loses the right to write while the chat is open', async ({ page, app }) => {
  await signInByLink(page, app, 'chiyo@example.com');
  await sendToApp(page, 'systemlink', `/chat/mira?serverId=${studio.hostId}`);
  const input = page.getByRole('textbox', { name: /^Message / });
  await expect(input).toBeVisible({ timeout: 45_000 });
  // The chat stays open and is not loaded again, so the input has to give way to the notice by
  // itself.
  await changeElsewhere(app, studio, 'ben@example.com', ({ everyone }) => ({
    everyone: { ...everyone, mira: 'view' },
  }));
  await expect(page.getByText('You can read this chat.')).toBeVisible();
  await expect(input).toBeHidden();
  await page.goto(`${app.url}/server-settings/roles?serverId=${studio.hostId}`);
  await expect(
    page.getByText('Only owners and admins of this server can change this.'),
  ).toBeVisible();
});

test('who may only see an agent is told so, and offered no change that would fail', async ({
  page,
  app,
}) => {
  await signInByLink(page, app, 'gita@example.com');
  const place = `agent-info/otto?serverId=${studio.hostId}`;
  await sendToApp(page, 'systemlink', `/${place}`);
  // Waited for first, because it shows that the actions are there. On a page still empty, the two
  // checks for hidden buttons would pass without meaning anything.
  await expect(button(page, 'Hide')).toBeVisible();
  await expect(button(page, 'Duplicate')).toBeHidden();
  await expect(button(page, 'Delete')).toBeHidden();
  // Puts the extra part before the query, which gives /agent-info/otto/appearance with the same
  // serverId.
  await sendToApp(page, 'systemlink', `/${place.replace('?', '/appearance?')}`);
  await expect(page.getByText('You can see this agent, but not change it.')).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'Name' })).not.toBeEditable();
  await expect(button(page, 'Add photo')).toBeDisabled();
});

test('who gets access to an agent sees at once that it waits for somebody', async ({
  page,
  app,
}) => {
  await signInByLink(page, app, 'chiyo@example.com');
  const otto = chatRow(page, 'Otto');
  const waits = () => expect(otto).toHaveAccessibleName(/Waiting for your approval/);
  const give = (level: 'none' | 'manage') =>
    changeElsewhere(app, studio, 'ada@example.com', ({ everyone }) => ({
      everyone: { ...everyone, otto: level },
    }));
  await give('manage');
  await waits();
  await give('none');
  await expect(otto).toBeHidden();
  // Given a second time, to show that the row also comes back with its notice after access was
  // taken away.
  await give('manage');
  await waits();
});
