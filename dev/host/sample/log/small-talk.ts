/*
 * Defines what an exchange is and holds the short ones: somebody says something, and the keeper
 * answers with numbers and words from the dice. The steps are made anew at each call, so one entry
 * can be drawn many times and read differently. Throws happen in the order in which the texts are
 * written, and swapping two of them changes what a seed gives. None of these entries needs the id.
 */
import { files, type Step, says, thinks, you } from '../script';
import type { Dice } from './dice';

/** What people and the keeper of a log say to each other. The id is new each time. */
export type Exchange = (dice: Dice, id: string) => Step[];

/**
 * The dice only pick from a list that surely has a first item, and "as const" keeps that in the
 * type; a plain string[] would not compile. A throw in the middle takes floor(0.5 * 5) = 2,
 * Övelgönne.
 */
const FERRIES = ['Altona', 'Wilhelmsburg', 'Övelgönne', 'Finkenwerder', 'Blankenese'] as const;
/**
 * Each has to fit between "From the" and a comma.
 */
const WINDS = ['west', 'north-west', 'south', 'east, for once'] as const;

/** Short ones in the languages of the passengers. */
export const SMALL_TALK: readonly Exchange[] = [
  (dice) => [
    you(`Log: ${dice.pick(FERRIES)} left ${dice.number(2, 25)} minutes late.`),
    says(dice.pick(['Noted.', 'Written down.', 'Noted. The third time this week.'])),
  ],
  (dice) => [
    you('How was the wind this morning?'),
    says(`From the ${dice.pick(WINDS)}, ${dice.number(2, 9)} Beaufort.`),
  ],
  (dice) => [
    you(`Passengers on the ${dice.pick(FERRIES)} today?`),
    thinks('The counter at the back door has been wrong since spring; I use the front one.'),
    says(`**${dice.number(180, 2900)}**, and ${dice.number(1, 14)} dogs.`),
  ],
  (dice) => [
    you(
      `Wie hoch steht das Wasser am Pegel ${dice.pick(['Schulau', 'Zollenspieker', 'St. Pauli'])}?`,
    ),
    says(`${dice.number(310, 720)} cm, ${dice.pick(['steigend', 'fallend', 'wie gestern'])}.`),
  ],
  (dice) => [
    you('كم مرّة تأخّرت العبّارة هذا الأسبوع؟'),
    says(`${dice.number(2, 9)} مرّات، ومعظمها بسبب الضباب.`),
  ],
  (dice) => [
    you('今日の乗客は何人でしたか？'),
    says(`${dice.number(300, 2400)}人です。自転車は${dice.number(10, 90)}台でした。`),
  ],
  (dice) => [
    you('כמה כרטיסים נמכרו הבוקר?'),
    says(`${dice.number(40, 700)} כרטיסים, רובם ליום שלם.`),
  ],
  (dice) => [
    you(dice.pick(['Thanks!', '👍', 'Good to know.', 'Ha! Write that down too.'])),
    says(dice.pick(['Any time.', '⛴️', 'It is in the log now.']), {
      reactions: [{ emoji: dice.pick(['😂', '❤️', '👍']), actor: { kind: 'user' } }],
    }),
  ],
  (dice) => [
    you(
      'A picture from the pier for the log.',
      files(dice.pick(['harbour-dusk.jpg', 'seagull.png'])),
    ),
    says('Filed under today. The light is lovely.'),
  ],
  (dice) => [
    you('The engine report of the night shift.', {
      ...files('release-notes.md'),
      senderMember: { id: 'ben', name: 'Ben Okri' },
    }),
    says(`Read it: the oil was changed after ${dice.number(180, 260)} hours, as planned.`),
  ],
];
