/*
 * Covers what belongs to an agent besides its settings: skills, shared tables and files. All flows
 * start on a page of the agent mira, reached by a link, and the deletions are confirmed by a
 * second press.
 */
import { HOSTS } from '../../../sample/hosts';
import type { Phone } from '../../phone';
import { flow, type Given } from '../flow';
import { startSignedIn } from '../steps';

const { hostId } = HOSTS.studio;

/**
 * The page name becomes part of the link, so the type allows just the two that are used here.
 */
async function startOnPage(given: Given, page: 'skills' | 'files'): Promise<Phone> {
  const phone = await startSignedIn(given);
  await phone.link(`/agent-info/mira/${page}?serverId=${hostId}`);
  return phone;
}

flow('a skill is turned off, and a new one asked for in the chat', async (given) => {
  const phone = await startOnPage(given, 'skills');
  await phone.press('Press kit');
  const skills = given.platform.hosts.get(hostId)?.state.chat('mira').skills;
  // The skill must be listed with `enabled` set to false; one without that field doesn't count. A
  // missing list gives false, and the wait goes on.
  await phone.until('The server still has the skill on', () =>
    Boolean(skills?.some((skill) => skill.skillId === 'press-kit' && skill.enabled === false)),
  );
  await phone.press('Create a skill');
  // The request is looked for as the beginning of the text in the message field, which may have no
  // value at all.
  await phone.until('The request is not in the composer', () =>
    phone.find('Message Mira').some(({ value }) => value?.startsWith('Help me create')),
  );
});

flow('a table that agents share is deleted', async (given) => {
  const phone = await startOnPage(given, 'skills');
  await phone.press('Shared tables');
  await phone.press('Delete testers');
  await phone.press('Delete');
  await phone.seeNo('Delete testers');
});

flow('a file that an agent keeps is looked at and deleted', async (given) => {
  const phone = await startOnPage(given, 'files');
  await phone.see(/^Mira uses/);
  await phone.press(/^speech\.mp3/);
  await phone.press('Delete speech.mp3');
  await phone.press('Delete');
  // After the deletion the page is expected to offer the removal of the entry, not to lose it.
  await phone.see('Remove speech.mp3');
});
