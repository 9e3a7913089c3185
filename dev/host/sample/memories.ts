/*
 * Holds what the agents and channels of the sample hosts remember, by host and then by the id of
 * the agent or channel. One builder makes the entries, with dates counted back from today. Most
 * are written out; two large sets are generated, one with many short notes and one with few long
 * ones. The ids of generated notes are put together from short keys, so these keys have to stay
 * unique within their list.
 */
import type { MemoryEntry } from '#/contracts/agents/agent-memory';
import type { MemorySample } from '../agents/state/memory-book';
import type { HostName } from './host-content';
import { day, timeText } from './script';

/**
 * An entry counts as automatic unless the members say otherwise. They are spread last and may also
 * replace one of the two times: the day ticket was noted six days ago and updated four days ago.
 */
const noted = (
  id: string,
  daysAgo: number,
  text: string,
  members?: Partial<MemoryEntry>,
): MemoryEntry => {
  const at = timeText(day(daysAgo, '12:00'));
  return {
    id,
    text,
    origin: 'automatic',
    sourceTurnId: null,
    createdAt: at,
    updatedAt: at,
    ...members,
  };
};

/**
 * Without "as const" the origin would be any string, and no longer fit an entry.
 */
const byHand = { origin: 'manual' } as const;

/**
 * The first of each pair goes into ids and stays plain ASCII; the second is shown, in the script
 * of the place.
 */
const PORTS = [
  ['bergen', 'Bergen'],
  ['goteborg', 'Göteborg'],
  ['istanbul', 'İstanbul'],
  ['lisboa', 'Lisboa'],
  ['sydney', 'Sydney'],
  ['hongkong', '香港'],
  ['vancouver', 'Vancouver'],
  ['piraeus', 'Πειραιάς'],
  ['venezia', 'Venezia'],
  ['stockholm', 'Stockholm'],
  ['helsinki', 'Helsinki'],
  ['napoli', 'Napoli'],
  ['split', 'Split'],
  ['odesa', 'Одеса'],
  ['oban', 'Oban'],
  ['marseille', 'Marseille'],
  ['busan', '부산'],
  ['hakodate', '函館'],
  ['auckland', 'Auckland'],
  ['haifa', 'חיפה'],
] as const;

/**
 * Each fact is combined with each port: 20 * 11 = 220 notes, from 40 days ago for Bergen to 59 for
 * Haifa. The keys "app" and "mail" are taken by the notes below.
 */
const FACTS = [
  ['price', 'tickets cost the same on board and by phone.'],
  ['children', 'children travel free until they are six.'],
  ['bikes', 'bicycles need a ticket of their own on weekends.'],
  ['night', 'the last boat leaves later on Fridays.'],
  ['rain', 'one ticket in three is bought while it rains.'],
  ['paper', 'the crews still accept paper tickets.'],
  ['refund', 'refunds take five days, and nobody complains.'],
  ['dogs', 'dogs are free, and cats are not mentioned.'],
  ['groups', 'school classes book by mail.'],
  ['queue', 'the queue is shortest just after a boat has left.'],
  ['source', 'the timetable is open data, updated at midnight.'],
] as const;

/** More than fit one page. */
const READING_NOTES = PORTS.flatMap(([port, name], index) =>
  FACTS.map(([fact, text]) => noted(`note-${port}-${fact}`, 40 + index, `${name}: ${text}`)),
);
/**
 * Forty more, 20 to 39 days old and so all newer than the others. Yulia has 260 in all.
 */
const MORE_READING_NOTES = PORTS.flatMap(([port, name], index) => [
  noted(`note-${port}-app`, 20 + index, `${name}: the operator’s app shows the fleet on a map.`),
  noted(`note-${port}-mail`, 20 + index, `${name}: their press office answers within a day.`),
]);

/** What is always in mind has room for no more. */
const TRAVEL_RULES = Array.from({ length: 34 }, (_, index) => {
  const text = `Rule ${index + 1} of travelling with Ada: `;
  const rest = 'the quiet carriage, a seat by the window, and time for one more coffee; ';
  // padEnd repeats the rest and cuts it off at 240 characters, often in the middle of a sentence.
  // All 34 rules have the same length, 8160 characters together.
  return noted(`rule-${index + 1}`, 60, text.padEnd(240, rest), byHand);
});

/**
 * The conversation with Mira mentions memory-day-ticket by its id and its text; change them in
 * both places.
 */
export const AGENT_MEMORIES: Partial<Record<HostName, MemorySample>> = {
  studio: {
    mira: [
      noted('memory-tone', 6, 'Ada likes short answers, and one question at a time.', byHand),
      noted('memory-last-word', 6, 'Ada has the last word on texts, Ben on prices.', byHand),
      noted('memory-day-ticket', 4, 'The day ticket costs € 3.90 until 31 May, then € 4.40.', {
        createdAt: timeText(day(6, '10:10')),
      }),
      noted('memory-breakfast', 1, 'The launch breakfast starts at 8:30 at pier 3. No nuts.'),
      noted('memory-monday', 2, 'Nobody deploys on Mondays. Bruno agrees, reluctantly.'),
    ],
    sana: [
      noted('memory-languages', 9, 'أجب بلغة الرسالة نفسها، حتى لو كان الاسم ألمانيًا.', byHand),
      noted('memory-dogs', 3, 'Dogs don’t need a ticket. Parrots are being discussed.'),
    ],
    chinatsu: [
      noted(
        'memory-politeness',
        12,
        '「です・ます」で統一。乗客には「お客様」を使わない。',
        byHand,
      ),
      noted('memory-ahoy', 4, '「アホイ」はそのまま使わない。笑われる。'),
    ],
    bruno: [
      noted('memory-versions', 5, '1.0.0 was used for a test build on Thursday.'),
      noted('memory-coffee', 30, 'Releases need two coffees. Hotfixes need three.'),
    ],
    finn: TRAVEL_RULES,
    otto: [noted('memory-receipts', 14, 'Receipts without a date go to “Ask Ada”.', byHand)],
    yulia: [...READING_NOTES, ...MORE_READING_NOTES],
  },
  workshop: {
    hydrologist: [
      noted('memory-mill', 2, 'The gauge at the mill shows 9 m whenever the duck sits on it.'),
      noted('memory-alarm', 90, 'Wake Ben only above 6.40 m at the old lock.', byHand),
    ],
  },
  library: {
    shiori: [noted('memory-return', 7, '返却日の前日に、やさしく知らせる。', byHand)],
  },
};

export const CHANNEL_MEMORIES: Partial<Record<HostName, MemorySample>> = {
  studio: {
    launch: [
      noted(
        'memory-order',
        5,
        'Mira decides what comes first. Bruno decides what comes last.',
        byHand,
      ),
      noted('memory-printer', 1, 'The printer closes at 18:00, and means it.'),
    ],
    words: [noted('memory-five', 8, 'Five languages: de, en, ja, ar, ru. Hebrew comes in May.')],
  },
};
