import { expect } from 'vitest';
import { HOSTS } from '../../sample/hosts';
import { flow } from './flow';
import { startSignedIn } from './steps';

const SAMPLES = 'dev/host/sample/files';

flow(
  'a note with a photo from the camera and one from before reaches two agents',
  async (given) => {
    const phone = await startSignedIn(given);
    // Until it has come, another server may be the one in view.
    await phone.see(/^Open the chat with Mira/);
    await phone.press('New');
    await phone.fill('Note', 'Which one for the poster?');
    phone.allow('camera');
    phone.pick(`${SAMPLES}/portrait.jpg`);
    await phone.press('Take a photo');
    await phone.see('Remove photo.jpg');
    phone.pick(`${SAMPLES}/seagull.png`);
    await phone.press('Add photos or files');
    await phone.press('Photos');
    await phone.see('Remove seagull.png');

    await phone.press('Back');
    await phone.press('Keep editing');
    await phone.press('Otto');
    phone.offline();
    await phone.see(/The note waits on your phone/);
    await phone.press('Send');
    await phone.seeNo('Note');
    phone.online();

    const state = given.platform.hosts.get(HOSTS.studio.hostId)?.state;
    const filesOf = (agentId: string) => {
      const chat = state?.chat(agentId);
      const all = [...(chat?.messages ?? []), ...(chat?.queue.snapshot.deliveries ?? [])];
      const got = all.find(({ text }) => text === 'Which one for the poster?');
      return got?.attachments?.map(({ name }) => name);
    };
    for (const agentId of ['mira', 'otto']) {
      await phone.until(`Nothing came to ${agentId}`, () => filesOf(agentId) !== undefined);
      expect(filesOf(agentId)).toEqual(['photo.jpg', 'seagull.png']);
    }
  },
);
