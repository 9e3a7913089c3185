import type { ChannelContent } from '../host-content';
import { day, files, later, minutesAgo, says, you } from '../script';

export const CHANNELS: ChannelContent[] = [
  {
    id: 'launch',
    name: 'Launch',
    title: 'Harbour goes public',
    instructions: 'Keep it short. Mira decides what comes first.',
    members: ['mira', 'bruno', 'sana', 'priya'],
    lead: 'mira',
    chat: [
      day(1, '17:30'),
      you('Last round: is anything missing for tomorrow?'),
      says('Screens are final.', { senderAgentId: 'priya' }),
      says('Tests are green, and I have coffee.', { senderAgentId: 'bruno' }),
      says('Then we are ready. Good night, everyone.', { senderAgentId: 'mira' }),
    ],
  },
  {
    id: 'support',
    name: 'Support',
    title: '',
    instructions: 'Sana answers. Bruno only helps with faults.',
    members: ['sana', 'bruno'],
    lead: 'sana',
    chat: [
      minutesAgo(100),
      says('A rider paid twice. Can you look?', { senderAgentId: 'sana' }),
      says('Refunded. Her bank was slow, not we.', { senderAgentId: 'bruno' }),
    ],
  },
  {
    id: 'words',
    name: 'Words · 言葉 · كلمات',
    title: 'Texts in five languages',
    instructions: '',
    members: ['chinatsu', 'sana', 'yulia'],
    lead: null,
    chat: [
      day(4, '13:00'),
      you('We need “Ahoy” in all languages.', files('release-notes.md')),
      later(3),
      says('「アホイ」…でも、笑われます。', { senderAgentId: 'chinatsu' }),
    ],
  },
  {
    id: 'summer-party',
    name: 'Summer party 2026',
    title: '',
    instructions: '',
    members: ['finn', 'otto'],
    lead: 'finn',
    isArchived: true,
    chat: [
      day(200, '18:00'),
      says('The boat is back, and so is everyone.', { senderAgentId: 'finn' }),
    ],
  },
];
