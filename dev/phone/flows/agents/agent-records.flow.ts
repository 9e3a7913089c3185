import { HOSTS } from '../../../sample/hosts';
import { flow } from '../flow';
import { startSignedIn } from '../steps';

const { hostId } = HOSTS.studio;

flow('what an agent can do and keeps is turned off, looked at and deleted', async (given) => {
  const phone = await startSignedIn(given);
  await phone.link(`/agent-info/mira/skills?serverId=${hostId}`);
  await phone.press('Press kit');
  const skills = given.platform.hosts.get(hostId)?.state.chat('mira').skills;
  await phone.until('The server still has the skill on', () =>
    Boolean(skills?.some((skill) => skill.skillId === 'press-kit' && skill.enabled === false)),
  );
  await phone.press('Shared tables');
  await phone.press('Delete testers');
  await phone.press('Delete');
  await phone.seeNo('Delete testers');
  await phone.press('Skills');
  await phone.press('Create a skill');
  await phone.until('The request is not in the composer', () =>
    phone.find('Message Mira').some(({ value }) => value?.startsWith('Help me create')),
  );

  await phone.link(`/agent-info/mira/files?serverId=${hostId}`);
  await phone.see(/^Mira uses/);
  await phone.press(/^speech\.mp3/);
  await phone.press('Delete speech.mp3');
  await phone.press('Delete');
  await phone.see('Remove speech.mp3');
});
