/*
 * Lays out the channels of a sample host as plain data: who is in them, who leads, what was said
 * and which tasks came of it. The chats are lists of steps, in which a moment sets the clock and
 * each line moves it on by 35 seconds. Days and minutes are counted back from the time at which
 * the module is loaded, so the talk keeps its distance from today. STANDUP and FESTIVAL arrive
 * ready-made and only take their place in the list.
 */
import type { ChannelContent } from '../host-content';
import { day, files, later, minutesAgo, notes, says, thinks, you } from '../script';
import { asks } from '../script-questions';
import { FESTIVAL } from './festival';
import { STANDUP } from './standup';

/**
 * Goes into says as its members: the author stays 'assistant', and the sender tells which agent of
 * the channel speaks.
 */
const by = (senderAgentId: string) => ({ senderAgentId });
/**
 * Goes into you instead, so the line keeps the author 'user' and still begins a turn, but also
 * names the member who wrote it.
 */
const BEN = { senderMember: { id: 'ben', name: 'Ben Okri' } };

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
      says('Screens are final.', by('priya')),
      says('Tests are green, and I have coffee.', by('bruno')),
      says('Then we are ready. Good night, everyone.', by('mira')),
      minutesAgo(52),
      you('Priya, can the poster go to the printer today?', BEN),
      notes('channel-routing-event:assigned:priya', 'Priya'),
      says('The file is ready in A2. I only need the word to upload it.', by('priya')),
    ],
    tasks: [
      {
        request: 5,
        answers: [6, 7],
        ownerAgentId: 'priya',
        state: 'running',
        approvals: [
          {
            requestId: 'approval-poster',
            kind: 'command',
            command: 'upload --to printer.example ferry-poster-a2.pdf',
            cwd: '/home/studio/agents/priya',
            reason: 'Sends the poster to the printer. Forty copies, € 86.',
            grantRoot: null,
            permissions: null,
          },
        ],
      },
    ],
    unread: 2,
  },
  {
    id: 'support',
    name: 'Support',
    title: '',
    instructions: 'Sana answers. Bruno only helps with faults.',
    members: ['sana', 'bruno'],
    lead: 'sana',
    chat: [
      day(1, '09:12'),
      you('Please collect what riders ask most, for the website.'),
      says('I was at number four when the mail server went away.', by('sana')),
      minutesAgo(100),
      says('A rider paid twice. Can you look?', by('sana')),
      says('Refunded. Her bank was slow, not we.', by('bruno')),
      you('And why does the ticket show yesterday’s date after midnight?'),
      thinks('The date comes from the phone, the ticket from the server.', by('bruno')),
      says(
        'I stopped: the fix changes how tickets are signed, and it is launch week.',
        by('bruno'),
      ),
    ],
    tasks: [
      {
        request: 1,
        answers: [2],
        ownerAgentId: 'sana',
        state: 'failed',
        error: 'The mail server did not answer for ten minutes.',
      },
      { request: 5, answers: [6, 7], ownerAgentId: 'bruno', state: 'paused' },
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
      says('「アホイ」…でも、笑われます。', by('chinatsu')),
      says('«Эй, на палубе!» It is longer, but people smile.', by('yulia')),
      minutesAgo(28),
      you('Then what does the Japanese button say?'),
      asks(
        'question-button',
        {
          header: 'ボタン',
          question: 'ボタンの文字はどちらにしますか？',
          options: [
            { label: '乗る', description: 'みじかい。だれでも分かる' },
            { label: '乗船する', description: 'ていねい。すこし長い' },
          ],
        },
        undefined,
        by('chinatsu'),
      ),
    ],
    tasks: [{ request: 4, answers: [5], ownerAgentId: 'chinatsu', state: 'running' }],
    unread: 1,
  },
  STANDUP,
  FESTIVAL,
  {
    id: 'library-corner',
    name: 'Leseecke',
    title: 'Nobody has said anything yet',
    instructions: '',
    members: ['yulia', 'otto'],
    lead: null,
    chat: [],
  },
  {
    id: 'night-shift',
    name: 'Night shift',
    title: '',
    instructions: 'Karl leads.',
    // Karl was deleted in spring.
    members: ['finn', 'karl'],
    lead: 'karl',
    chat: [
      day(70, '23:40'),
      you('Who looks after the harbour at night?'),
      says('I do, as long as somebody makes tea.', by('karl')),
      says('I make tea.', by('finn')),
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
    chat: [day(200, '18:00'), says('The boat is back, and so is everyone.', by('finn'))],
  },
  {
    id: 'regatta',
    name: 'Regatta of the northern harbours 2025',
    title: '',
    instructions: '',
    members: ['otto', 'priya', 'sana', 'yulia', 'chinatsu'],
    lead: 'otto',
    isArchived: true,
    chat: [day(300, '19:30'), says('Third place. **Next year** we paint the boat.', by('otto'))],
  },
  {
    id: 'empty-channel',
    name: 'Test',
    title: '',
    instructions: '',
    members: [],
    lead: null,
    isArchived: true,
    chat: [],
  },
];
