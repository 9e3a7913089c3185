import type { InstalledSkill } from '#/contracts/marketplace/skills';
import { agent } from '../agent';
import { mailbox } from '../mailbox';
import { day, files, later, minutesAgo, says, thinks, you } from '../script';

/** From the marketplace, where it is in its fourth version. */
const translation = (skill: Partial<InstalledSkill>): InstalledSkill => ({
  skillId: 'translation',
  slug: 'translation',
  name: 'Translation',
  description: 'Keeps the tone, and asks about names.',
  installedVersion: 4,
  availableVersion: 4,
  state: 'installed',
  origin: 'marketplace',
  ...skill,
});

/** Agents with a little history, in several scripts. */
export const OTHERS = [
  agent({
    id: 'sana',
    name: 'سناء',
    title: 'خدمة العملاء',
    description: 'Answers riders in Arabic, English and German.',
    avatarHue: 280,
    taskLimit: 1,
    // Set long ago: the provider has neither this style nor the other setting any more.
    skills: [translation({ enabled: false })],
    sessionSettingOverrides: { claude: { 'output-style': 'poetic', constructor: true } },
    chat: [
      day(1, '16:20'),
      you('How many mails today?'),
      says('Seventeen. Most people ask whether dogs need a ticket. They don’t.'),
      minutesAgo(150),
      you('هل وصل رد من شركة العبّارات؟'),
      says('نعم، وصل قبل ساعة: الخط 62 سيعمل كل عشر دقائق حتى العاشرة مساءً.'),
      says('وسألت امرأة إن كان بإمكانها شراء تذكرة لببغائها. 🦜'),
    ],
    unread: 2,
  }),
  agent({
    id: 'chinatsu',
    name: '千夏',
    title: '翻訳',
    description: 'Translates between Japanese, German and English, and explains the jokes.',
    avatarHue: 320,
    skills: [translation({ installedVersion: 2, state: 'update-available' })],
    chat: [
      day(2, '11:05'),
      you('How would you say “Your ticket before the pier” in Japanese?'),
      says('「桟橋に着く前に、もう切符。」 It is short, and it smiles a little.'),
      you('Lovely. And the button?'),
      says('「乗る」 is enough. Everybody knows what one does with a ferry.'),
    ],
  }),
  agent({
    id: 'priya',
    name: 'Priya',
    title: 'Design',
    description: 'Draws, measures and takes things away until it looks simple.',
    photo: 'portrait.jpg',
    avatarHue: 0,
    chat: [
      day(3, '15:12'),
      you('Could the ticket look more like a ticket?'),
      says(
        'It can. Rounded corners, one big code, and the price where people look first.',
        files('ticket-screen.png'),
      ),
      you('😍'),
      later(20),
      says('I also made a poster while the kettle boiled.', files('ferry-poster.png')),
    ],
  }),
  agent({
    id: 'yulia',
    name: 'Юлия',
    title: 'Research for long questions that nobody has time to read up on properly',
    description: 'Reads everything, and answers on one page.',
    skills: [translation({ state: 'needs-repair', problem: 'Its file can’t be read.' })],
    provider: 'antigravity',
    model: 'gemini-3-pro',
    avatarHue: 100,
    backupModels: {
      automatic: false,
      order: [
        { provider: 'claude', model: 'claude-opus-4-5' },
        // The host no longer has it.
        { provider: 'codex', model: 'gpt-4-turbo' },
      ],
    },
    chat: [
      day(9, '10:00'),
      you('Who else sells ferry tickets by phone?'),
      says(
        'Семь городов в Европе. Three of them let you buy on board for the same price; that is the part that people like.',
      ),
      minutesAgo(205),
      you('А сколько стоит билет в Киле?'),
      thinks('The harbour of Kiel lists its prices by the length of the ship.'),
      says('Билет в Киле стоит', { status: 'failed' }),
    ],
    failed: true,
  }),
  mailbox('Three new mails. One is from the bakery: the rolls are confirmed.', 1),
  /** Nobody has written to it yet. */
  agent({
    id: 'nuno',
    name: 'Nuno',
    title: 'Timetables',
    description: 'Began this morning, and knows every pier by name.',
    avatarHue: 245,
    // The marketplace has a newer version.
    marketplaceSource: {
      listingId: 'harbour-master',
      versionId: 'harbour-master-2',
      version: 2,
      skillIds: [],
      routineIds: [],
    },
  }),
  agent({
    id: 'newsletter',
    name: 'Newsletter 2025',
    title: 'Retired',
    avatarHue: 55,
    notifications: false,
    hiddenAt: day(60, '12:00').at.toISOString(),
    chat: [
      day(61, '09:00'),
      you('Thank you for everything.'),
      says('It was a pleasure. 7 % clicked.'),
      // Whoever searches for a kettle finds pages of these before the one that can be seen.
      day(1, '08:00'),
      ...Array.from({ length: 120 }, (_, index) =>
        says(`Order ${index + 1} for the kettle of the last letter. Passed on to the shop.`),
      ),
    ],
  }),
];
