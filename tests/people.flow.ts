/*
 * Drives the member and invitation pages of a server in a browser, against the platform behind
 * `app.platform`. The tests sign in by a link, open a page straight by its address with the host
 * id in the query, press what its accessible name finds, and read the outcome from the page.
 * `accept` plays a second person over HTTP, while `switches` spoils answers or lets somebody join
 * behind the page's back. Numbers follow from the sample data and the steps before them: the
 * studio starts with 9 of 25 members, so one who joins makes it 10.
 */
import type { Page } from '@playwright/test';
import { HOSTS } from '../dev/sample/hosts';
import { call, signIn } from '../dev/test-phone';
import { expect, type RunningApp, test } from './app';
import { button, title } from './elements';
import { signInByLink } from './sign-in';

const { studio, workshop, library, attic } = HOSTS;

const question = (page: Page) => page.getByRole('alertdialog');
/**
 * Searches inside the dialog, because the page behind it can have a button of the same text, as
 * with "Remove member".
 */
const answer = (page: Page, text: string) =>
  question(page).getByRole('button', { name: text, exact: true }).click();
/**
 * The name has to go on after a space, so "E-mail" finds a button with more text behind that word.
 * `name` goes into the pattern unescaped.
 */
const kind = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`^${name} `) }).first();
/**
 * Counts the links that can be revoked. One whose name no longer ends in "Tap to revoke" drops out
 * of the count.
 */
const links = (page: Page) =>
  page.getByRole('button', { name: /link (Admin|Member) · .*Tap to revoke$/ });

/**
 * Whatever has a `hostId` will do as the last argument, so an entry of `HOSTS` can be passed as it
 * is; without one it is the studio.
 */
const open = (page: Page, app: RunningApp, name: string, { hostId }: { hostId: string } = studio) =>
  page.goto(`${app.url}/server-settings/${name}?serverId=${hostId}`);

/** As somebody who got the link would, at a phone of their own. */
async function accept({ platform }: RunningApp, email: string, link: string): Promise<void> {
  const { accountOrigin } = platform;
  // This sign-in is apart from the browser, so the page stays with its own user while somebody
  // else accepts.
  const token = await signIn(accountOrigin, email);
  const body = { token: new URL(link).searchParams.get('invite') };
  await call(accountOrigin, 'POST', '/v2/remote/invites/accept', { token, body });
}

test('people come by e-mail, by a link and by a permanent link, and the open pages say so', async ({
  page,
  context,
  app,
  consoleErrors,
}) => {
  // The test reads back what "Copy link" has put on the clipboard, and the browser wants a
  // permission for that.
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await signInByLink(page, app);
  await open(page, app, 'members');
  await expect(page.getByText('9 of 25').last()).toBeVisible();
  await expect(button(page, 'Karl Petersen, Member'), 'he has left').toBeHidden();
  await expect(button(page, 'late@example.com, Invited'), 'it has expired').toBeHidden();

  await button(page, 'Invite people').click();
  // The two links from the sample have to be listed first; otherwise the count of three below
  // would not prove that one was added.
  await expect(links(page)).toHaveCount(2);
  await button(page, 'Create invitation link').click();
  await expect(links(page)).toHaveCount(3);
  await button(page, 'Role, Member').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Admin' }).click();
  await expect(button(page, 'Role, Admin')).toBeVisible();
  // The role was changed after the link was made, so the link still says Member. The words run
  // together because the text of neighbouring elements is joined without spaces.
  await expect(page.locator('body'), 'of the link').toContainText('RoleMemberCopy link');
  await button(page, 'Copy link').click();
  await expect(button(page, 'Copied')).toBeVisible();
  // Writing to the clipboard takes a moment, so this waits until the button says "Copied".
  const link = await page.evaluate(() => navigator.clipboard.readText());
  // Nothing is reloaded after this: the page has to learn by itself that the link was used, and
  // count 10 instead of 9.
  await accept(app, 'dana@example.com', link);
  await expect(page.getByText('Invitation accepted. The member joined this server.')).toBeVisible();
  await expect(button(page, 'Share link')).toBeDisabled();
  await expect(page.getByText('10 of 25 members')).toBeVisible();

  await kind(page, 'E-mail').click();
  // With no address there is no button at all; with half an address, as below, it is there but
  // disabled.
  await expect(button(page, 'Send invitation')).toBeHidden();
  const address = page.getByRole('textbox', { name: 'E-mail' });
  await address.fill('kim@example');
  await expect(button(page, 'Send invitation')).toBeDisabled();
  await address.fill(' Kim@Example.com ');
  await address.press('Enter');
  await expect(page.getByText('Invitation sent to kim@example.com')).toBeVisible();
  await expect(address).toHaveValue('');

  await kind(page, 'Permanent link').click();
  // Each round waits for its count before it presses, so a press comes when the link of the one
  // before is listed. The press at five leads to the limit.
  for (const count of [2, 3, 4, 5]) {
    await expect(links(page)).toHaveCount(count);
    await button(page, 'Create invitation link').click();
  }
  await expect(page.getByText('Revoke a permanent invitation link before')).toBeVisible();
  await expect(button(page, 'Create invitation link')).toBeDisabled();
  await app.look('invite-permanent-limit');
  // New links are added at the end, so this takes the newest. One link less makes room, and the
  // button works again.
  await links(page).last().click();
  await answer(page, 'Revoke');
  await expect(page.getByText('New link'), 'it was the one made last').toBeHidden();
  await expect(button(page, 'Create invitation link')).toBeEnabled();

  await button(page, 'Back').click();
  // She is a Member although the page said Admin when she accepted, because the role is fixed when
  // the link is made.
  await expect(button(page, 'dana@example.com, Member')).toBeVisible();
  await button(page, 'kim@example.com, Invited').click();
  await button(page, 'Revoke invitation').click();
  await answer(page, 'Revoke');
  // Revoking leads back to the list without a press on "Back".
  await expect(title(page, 'Members')).toBeVisible();
  await expect(button(page, 'kim@example.com, Invited')).toBeHidden();
  expect(consoleErrors).toEqual([]);
});

test('a member gets another role and is removed, whichever answer gets lost', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  // Stops before the member's id, which the test does not know. The method tells the change of
  // role from the removal.
  const path = `/v2/remote/hosts/${studio.hostId}/members/`;
  await signInByLink(page, app);
  await open(page, app, 'members');
  await button(page, 'Emil Sørensen, Member').click();
  const chooseAdmin = async () => {
    await button(page, 'Role, Member').click();
    await page.getByRole('dialog').getByRole('button', { name: 'Admin' }).click();
  };
  // Has to be set before the press, as it applies to the next answer that fits.
  switches.spoilNextAnswer({ kind: 'error', method: 'PATCH', path });
  await chooseAdmin();
  await expect(page.getByText('Something went wrong.')).toBeVisible();
  await app.look('member-failed');
  // After an error the old role stands, and can be changed again.
  await expect(button(page, 'Role, Member')).toBeEnabled();
  // A lost answer leaves open whether the change was made. The page has to find out the new role
  // and show no error.
  switches.spoilNextAnswer({ kind: 'lost', method: 'PATCH', path });
  await chooseAdmin();
  await expect(button(page, 'Role, Admin')).toBeEnabled();
  await expect(page.getByText('Something went wrong.')).toBeHidden();
  await expect(page.getByText('No roles'), 'admins need none').toBeHidden();

  await button(page, 'Remove member').click();
  await expect(question(page)).toContainText('This person will lose access to Studio.');
  await answer(page, 'Cancel');
  // That the button can be pressed again shows that "Cancel" has left the member alone.
  await button(page, 'Remove member').click();
  switches.spoilNextAnswer({ kind: 'lost', method: 'DELETE', path });
  await answer(page, 'Remove member');
  await expect(title(page, 'Members')).toBeVisible();
  await expect(page.getByText('8 of 25').last()).toBeVisible();
  // The role is Admin by now; looking for "Member" would pass even if nobody had been removed.
  await expect(button(page, 'Emil Sørensen, Admin')).toBeHidden();
});

test('who goes back while somebody is removed is left where they are', async ({ page, app }) => {
  await signInByLink(page, app);
  await open(page, app, 'members');
  await button(page, 'Emil Sørensen, Member').click();
  // Does nothing until the route below holds a request and puts the function here that lets it go.
  let remove = () => {};
  const isAsked = new Promise<void>((asked) => {
    // Wants a letter or digit after the slash, so the request for the list itself, which ends in
    // "members/", is not held.
    void page.route(/members\/\w/, async (route) => {
      asked();
      await new Promise<void>((resolve) => {
        remove = resolve;
      });
      await route.continue();
    });
  });
  await button(page, 'Remove member').click();
  await answer(page, 'Remove member');
  // Going back before the request is held would test nothing, and `remove` would still be the
  // empty function.
  await isAsked;
  await button(page, 'Back').click();
  await expect(title(page, 'Members')).toBeVisible();
  remove();
  await expect(button(page, 'Emil Sørensen, Member')).toBeHidden();
  // Looked at once more after the removal has finished, because a late step back would lead away
  // from the list.
  await expect(title(page, 'Members')).toBeVisible();
});

test('a full server invites nobody, and one that is away does all the same', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await open(page, app, 'invite', workshop);
  await expect(page.getByText('2 of 3 members')).toBeVisible();
  // Somebody joins while the page is open: 2 of 3 becomes 3 of 3, and the page has to close the
  // invitation by itself.
  switches.joinHost({ hostId: workshop.hostId, email: 'dana@example.com' });
  await expect(page.getByText('its maximum of 3 members')).toBeVisible();
  await expect(button(page, 'Create invitation link')).toBeDisabled();

  await open(page, app, 'members', attic);
  await expect(page.getByText('What you see may be out of date.')).toBeVisible();
  await app.look('members-away');
  await button(page, 'Invite people').click();
  await button(page, 'Create invitation link').click();
  await expect(button(page, 'Copy link')).toBeVisible();

  await kind(page, 'E-mail').click();
  const address = page.getByRole('textbox', { name: 'E-mail' });
  await address.fill('kim@example.com');
  switches.spoilNextAnswer({ kind: 'error', path: '/v1/team-invitations/email' });
  await button(page, 'Send invitation').click();
  await expect(page.getByText('Something went wrong.')).toBeVisible();
  // A failed sending keeps the address for another try, while a successful one empties the field.
  await expect(address).toHaveValue('kim@example.com');
  await button(page, 'Send invitation').click();
  await expect(page.getByText('Invitation sent to kim@example.com')).toBeVisible();
  await button(page, 'Back').click();
  // It was sent twice, but the invitation is listed once.
  await expect(button(page, 'kim@example.com, Invited')).toHaveCount(1);
});

test('plain members see who is there, and change nothing', async ({ page, app }) => {
  await signInByLink(page, app);
  await open(page, app, 'members', library);
  await expect(button(page, 'Invite people')).toBeHidden();
  await button(page, 'Ada Lovelace, Member').click();
  // Wait for something visible first: `toBeHidden` also passes on a page that has not loaded yet.
  await expect(page.getByText('Ada Lovelace (you)').last()).toBeVisible();
  await expect(button(page, 'Remove member')).toBeHidden();
  // Opened by its address, since no button leads there for a member; the page itself has to
  // refuse.
  await open(page, app, 'invite', library);
  await expect(page.getByText('Only an owner or admin can invite people.')).toBeVisible();
  await expect(button(page, 'Create invitation link')).toBeHidden();

  await page.goto(`${app.url}/server-settings?serverId=${library.hostId}`);
  // Once the server has told who is there, the list is read again by nobody but the user.
  const members = page.getByRole('button', { name: /^Members \d+ of/ });
  await expect(members).toBeVisible();
  // Comes after the count is shown, so that it spoils the reading that the press causes and not
  // the first one.
  await page.route('**/members/', (route) => route.abort());
  await members.click();
  await expect(page.getByText('Could not load the members.')).toBeVisible();
  // Takes the same pattern as `route`, or the requests would go on failing after "Retry".
  await page.unroute('**/members/');
  await button(page, 'Retry').click();
  await expect(button(page, 'Ada Lovelace, Member')).toBeVisible();
});
