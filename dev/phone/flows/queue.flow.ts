import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect } from 'vitest';
import { HOSTS } from '../../sample/hosts';
import { flow } from './flow';
import { startSignedIn } from './steps';

const NEW_TEXT = 'Und lege jedem zweiten @Priyas Skizze bei.';

flow('a waiting message is rewritten, also after the app has ended', async (given) => {
  const phone = await startSignedIn(given);
  const waiting = () =>
    given.platform.hosts
      .get(HOSTS.studio.hostId)
      ?.state.chat('lea')
      .queue.snapshot.deliveries.find(({ id }) => id === 'lea-bags');
  const openMessage = async (text: RegExp) => {
    await phone.press(/^Léa/);
    await phone.press('Show 3 waiting messages');
    await phone.press(text);
    await phone.press('Edit');
  };

  await openMessage(/Papiermöwe/);
  await phone.fill('Message', NEW_TEXT);
  const sketch = join(phone.memory.folder, 'sketch.txt');
  writeFileSync(sketch, 'A gull');
  phone.pick(sketch);
  await phone.press('Add files');
  await phone.see('Remove sketch.txt');
  await phone.back();
  await phone.press('Keep editing');
  await phone.pullAway();
  await phone.press('Keep editing');
  await phone.see('Remove sketch.txt');

  await phone.background();
  await phone.restart();
  expect(waiting()?.editing).toBe(true);
  await openMessage(/Papiermöwe/);
  await phone.see('Remove sketch.txt');
  await phone.press('Remove launch-plan.pdf');
  await phone.press('Save');
  await phone.see('Waiting message');
  await phone.see(NEW_TEXT);
  expect(waiting()?.editing).toBeUndefined();
  expect(waiting()?.text).toBe('Und lege jedem zweiten @[Priya](agent:priya)s Skizze bei.');
  expect(waiting()?.attachments.map(({ name }) => name)).toEqual(['seagull.png', 'sketch.txt']);
});
