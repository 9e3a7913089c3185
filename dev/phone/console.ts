/*
 * Lets a person drive a simulated phone from the terminal, against servers that it starts itself.
 * Each line of input is split into a command and its text, run as an action on the phone, and
 * followed by a short wait. Meanwhile a timer compares the screen with the last one printed and
 * prints it when it differs, together with new faults. Quit or the end of input stops the phone,
 * then the servers.
 */
import { createInterface } from 'node:readline';
import { setTimeout as wait } from 'node:timers/promises';
import { startPlatform } from '../platform';
import { isShareName, SHARES } from '../sample/shares';
import { Phone } from './phone';

const COMMANDS = `press NAME         a button, a row or a field
type TEXT          into the field that has the keyboard; "\\n" is the return key
say TEXT           speak, when the app listens
said               what the app has said by itself
scan [TEXT]        hold a code before the camera, by itself one that signs in
link [ADDRESS]     open a link from another app, by itself one that signs in
share NAME         something from another app: ${Object.keys(SHARES).join(', ')}
back               the back button, or the swipe from the edge
background, return leave the app, and come back to it
offline, online    the phone's network
restart            end the app, and start it again
notified           what the phone shows of the app's notifications
tap TITLE          tap one of them
look               what is in front now
quit`;

/** After this long without a change, the screen is printed. */
const STILL_MS = 400;

// On a phone nobody hears of it.
process.on('unhandledRejection', (error) => console.error('  A promise failed unseen:', error));

async function start(system: 'android' | 'ios'): Promise<void> {
  const platform = await startPlatform({
    onMail: ({ to, text }) => console.log(`Mail to ${to}: ${text}`),
  });
  const phone = new Phone(system, {
    platform,
    onLog: (level, text) => console.log(`  ${level}: ${text}`),
  });

  let shown = '';
  // The timer calls this without an argument, so it prints changes; the look command passes true
  // and gets the screen even if nothing changed.
  const look = (isAsked = false) => {
    const front = phone.describe();
    if (front !== shown || isAsked) console.log(`\n${front}\n`);
    shown = front;
    // Taken out as they are printed, so a fault shows up once.
    for (const fault of phone.faults.splice(0)) console.error(`  Fault: ${fault}`);
  };

  const actions: Record<string, (text: string) => unknown> = {
    press: (name) => phone.press(name),
    type: (text) => phone.type(text.replaceAll('\\n', '\n')),
    async say(text) {
      phone.memory.speech.say(text);
    },
    said: () => console.log(phone.memory.speech.said),
    scan: (text) => phone.scan(text || platform.pairingLink()),
    link: (address) => phone.link(address || platform.pairingLink()),
    async share(name) {
      // Thrown inside an async function, this becomes a rejection, which the loop below prints
      // before it goes on.
      if (!isShareName(name)) throw new Error('No other app shares that.');
      await phone.link(phone.receive(name));
    },
    back: () => phone.back(),
    background: () => phone.background(),
    return: () => phone.foreground(),
    offline: () => phone.offline(),
    online: () => phone.online(),
    restart: () => phone.restart(),
    notified: () => console.log(phone.notifications.shown),
    tap: (title) => phone.tapNotification(title),
    look: () => look(true),
  };

  console.log(`${COMMANDS}\n\nSwitches of the servers: ${platform.controlOrigin}`);
  const timer = setInterval(look, STILL_MS);
  for await (const line of createInterface({ input: process.stdin })) {
    // "press Send now" gives press and "Send now". An empty line doesn't match, leaves the command
    // empty and so brings up the list.
    const [, command = '', text = ''] = /^(\S+)\s*(.*)$/.exec(line.trim()) ?? [];
    if (command === 'quit') break;
    const act = actions[command];
    if (!act) {
      console.log(COMMANDS);
      continue;
    }
    await Promise.resolve(act(text)).catch((error) => console.error(error.message));
    await wait(STILL_MS);
  }
  clearInterval(timer);
  // A failure here is printed and not thrown, so that the servers still get closed.
  await phone.stop().catch((error) => console.error(error.message));
  await platform.close();
  process.exit();
}

void start(process.argv[2] === 'ios' ? 'ios' : 'android');
