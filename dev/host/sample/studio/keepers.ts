import { agent } from '../agent';
import { minutesAgo, says, you } from '../script';

/** Two who do the same, one for years and one since last month. */
export const KEEPERS = [
  agent({
    id: 'log',
    name: 'Fiete',
    title: 'Keeper of the log',
    description: 'Has written down every ferry, tide and gull for three years.',
    avatarHue: 215,
    messageCount: 10_000,
    chat: [
      minutesAgo(400),
      you('Is the log still complete?'),
      says('Ten thousand entries, and not one coffee stain.'),
    ],
  }),
  agent({
    id: 'new-log',
    name: 'Jette',
    title: 'Learns to keep the log',
    description: 'Has begun a log of her own, with more gulls in it.',
    avatarHue: 320,
    messageCount: 100,
    chat: [
      minutesAgo(430),
      you('How are your first two weeks?'),
      says('A hundred entries! Fiete says that he stopped counting at that point.'),
    ],
  }),
];
