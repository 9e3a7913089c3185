import { agent } from '../agent';
import { day, later, minutesAgo, says, you } from '../script';
import { CARDS } from './cards';
import { CODE } from './code';
import { MEDIA } from './media';
import { TEXTS } from './texts';

/** A chat to look at: each message shows one thing that messages can hold. */
export const EXHIBITS = agent({
  id: 'exhibits',
  name: 'Momo',
  title: 'Schaufenster',
  description: 'Keeps one of everything, dusted and in order.',
  avatarHue: 55,
  chat: [
    day(6, '10:00'),
    you('Show me what a message can hold. One thing each, please.'),
    says('With pleasure. Texts first.'),
    ...TEXTS,
    later(30),
    you('Now the cards.'),
    ...CARDS,
    later(30),
    you('And what people program?'),
    ...CODE,
    minutesAgo(190),
    you('Pictures? Sound?'),
    ...MEDIA,
  ],
});
