/*
 * Manages the people of the studio host entirely through the screen: an invitation, a member's
 * role and a role of the user's own making. Each step presses a row by its label, which holds the
 * name and the present role, so a changed label is also the proof that the change has arrived.
 */
import { HOSTS } from '../../../sample/hosts';
import { flow } from '../flow';
import { startSignedIn } from '../steps';

const { hostId } = HOSTS.studio;

flow(
  'somebody is invited by a link, gets another role and a question, and is removed',
  async (given) => {
    const phone = await startSignedIn(given);
    await phone.link(`exp:///server-settings/members?serverId=${hostId}`);
    await phone.press('Invite people');
    await phone.press('Create invitation link');
    await phone.press('Copy link');
    await phone.see('Copied');
    await phone.press('Share link');
    // Read only after "Copied" is shown, because `clipboard` is taken as a string here and would
    // not follow a later copy. `handedOut` is the list itself and does grow.
    const { handedOut, clipboard } = phone.memory;
    await phone.until('The link was not shared', () => handedOut.includes(clipboard));
    await phone.press(/^One-time link Member/);
    await phone.see('Revoke invitation?');
    await phone.press('Revoke');
    await phone.seeNo('Copied');
    await phone.back();

    await phone.press('Emil Sørensen, Member');
    await phone.press('Role, Member');
    await phone.press('Admin');
    await phone.see('Role, Admin');
    await phone.press('Remove member');
    await phone.see('Remove Emil Sørensen?');
    await phone.press('Remove member');
    await phone.see('8 of 25');
    // The label ends in Admin because the role was changed above. Looking for "Member" would pass
    // without any removal.
    await phone.seeNo('Emil Sørensen, Admin');
  },
);

flow('a role is made, named, given to somebody and deleted', async (given) => {
  const phone = await startSignedIn(given);
  await phone.link(`exp:///server-settings/roles?serverId=${hostId}`);
  await phone.press('Create a role');
  await phone.fill('Role name', 'Letters');
  // A typed name is an unsaved change, which the page has to guard until it is saved.
  await phone.seeGuard();
  await phone.press('Save');
  await phone.press('Otto, No access');
  await phone.press('Chat');
  await phone.see('Otto, Chat');

  await phone.link(`exp:///server-settings/members?serverId=${hostId}`);
  await phone.press('Ivo, Member');
  await phone.press(/^Access roles/);
  await phone.press('Letters');
  // The first step back leaves the choice of roles, the second the member, and then the list shows
  // the new role.
  await phone.back();
  await phone.back();
  await phone.see('Ivo, Letters');

  await phone.link(`exp:///server-settings/roles?serverId=${hostId}`);
  await phone.press(/^Letters/);
  await phone.press('Delete role');
  await phone.see('Delete Letters?');
  await phone.press('Delete role');
  await phone.seeNo(/^Letters/);
});
