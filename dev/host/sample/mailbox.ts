import { agent } from './agent';
import { minutesAgo, says } from './script';

/** Comes with every host, under the same id. */
export const mailbox = (latestMail: string, unread?: number) =>
  agent({
    id: 'mailbox',
    name: 'Mailbox',
    title: 'Built in',
    description: 'Sorts the mail of this server.',
    avatarHue: null,
    chat: [minutesAgo(45), says(latestMail)],
    unread,
  });
