import { agent } from '../agent';
import { FIRST_DAYS } from './first-days';
import { FAILED_MESSAGE_ID, LAST_DAYS } from './last-days';
import { MIDDLE_DAYS } from './middle-days';
import { QUESTIONS } from './questions';

/** Her conversation holds every kind of message that there is. */
export const MIRA = agent({
  id: 'mira',
  name: 'Mira',
  title: 'Launch manager',
  description: 'Plans releases, keeps promises short and asks only when something is really open.',
  model: 'claude-opus-4-5',
  reasoningEffort: 'high',
  avatarHue: 215,
  chat: [...FIRST_DAYS, ...MIDDLE_DAYS, ...QUESTIONS, ...LAST_DAYS],
  unread: 1,
  deliveries: [
    {
      id: FAILED_MESSAGE_ID,
      messageId: 'printer',
      recipientAgentId: 'mira',
      sender: { kind: 'user' },
      text: 'Send the list of testers to the printer',
      attachments: [],
      replyToMessageId: null,
      status: 'failed',
      position: null,
      turnId: null,
      error: 'The printer did not answer.',
      createdAt: new Date().toISOString(),
    },
  ],
  replies: [
    'Good point. I have moved it up in the plan, right behind the newsletter.',
    `Here is where we stand:

1. Both stores are ready.
2. The newsletter goes out at **10:05**.
3. The rolls are ordered, without nuts.

Nothing else needs you tonight.`,
    'Yes. I have asked Bruno to have a look, and I will tell you when he is done.',
  ],
  skills: [
    {
      skillId: 'press-kit',
      slug: 'press-kit',
      name: 'Press kit',
      installedVersion: 1,
      availableVersion: 1,
      state: 'installed',
      origin: 'local',
      description: 'Collects texts and pictures for journalists.',
    },
    {
      skillId: 'plain-words',
      slug: 'plain-words',
      name: 'Plain words',
      installedVersion: 3,
      availableVersion: 4,
      state: 'update-available',
      origin: 'marketplace',
      description: 'Turns release notes into sentences that people read.',
    },
  ],
});
