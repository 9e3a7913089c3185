/*
 * Puts together one long channel: thirty quiet days made from three short lists, then four busy
 * moments written out by hand. conversation doesn't sort steps by time, so the older ones have to
 * come first. Tasks and the superseded list point at lines by id, which is why the lines that they
 * need are given one. Questions need no extra id, as their request id serves as the id of the
 * message.
 */
import type { ChannelContent } from '../host-content';
import { COMMAND, FILE_CHANGE, LONG_COMMAND, PERMISSIONS } from '../scenes/approvals';
import { CHOICE, QUICK_REPLIES } from '../scenes/blocks';
import { PIN, THREE_QUESTIONS } from '../scenes/questions';
import {
  day,
  files,
  type Members,
  minutesAgo,
  notes,
  plans,
  type Step,
  says,
  thinks,
  you,
} from '../script';
import { asks, asksAll, asksWith } from '../script-questions';

/**
 * Members are passed on to says, so one call can add an id, a status or files. The turnId from
 * waiting goes this way too: conversation spreads the message over its own values, and so
 * 'festival-sana' replaces the counted turn.
 */
const by = (senderAgentId: string, members: Members = {}) => ({ senderAgentId, ...members });
/** Agents that wait at the same time are in turns of their own. */
const waiting = (agentId: string) => by(agentId, { turnId: `festival-${agentId}` });
/**
 * The agent's id is the last part of the item type, and the name is only the text. As a line of
 * the system it gets no turnId, even in the middle of a turn.
 */
const assigned = (agentId: string, name: string) =>
  notes(`channel-routing-event:assigned:${agentId}`, name);
/**
 * Follows an assigned line in the same turn, when a second agent takes up the question.
 */
const continued = (agentId: string, name: string) =>
  notes(`channel-routing-event:continued:${agentId}`, name);

const PRIYA = [
  'The stand is three metres wide. I drew four.',
  'Now three. It looks like a boat from the left.',
  'Found a blue that survives the sun.',
  'The sign reads well from the ferry, and from nowhere else.',
  'Turned the sign.',
  'Stickers: 200 gulls, 40 anchors.',
  'The flag is here. The pole is not.',
];
const CHINATSU = [
  'ちらしを日本語にしました。',
  '「無料」を三回書きました。一回で足りますね。',
  'The menu now says “fish roll” in five languages, and means it in four.',
  '看板の漢字を一つ直しました。',
  'Somebody asked for Low German. I asked somebody for Low German.',
  'Moin heet nu överall Moin.',
  '全部できました。お茶にします。',
];
/**
 * Seven lines, like the other two lists, so the same three lines meet again every seven days. A
 * list of another length would drift against them.
 */
const SANA = [
  'وصلت ثلاث رسائل عن الكلاب.',
  'The office wants our power plan. We have one plug.',
  'Two plugs.',
  'وافق المكتب على الموقع رقم ١٤.',
  'A choir asks whether it may sing next to us. I said: away from us.',
  'Everybody has a badge. Ben’s says Bean.',
  'Ben likes his badge.',
];

/** Weeks of getting ready: one line each, every day. */
const gettingReady = Array.from({ length: 30 }, (_, index): Step[] => {
  // Starts over when the list ends: with seven lines, index 7 gives the first again and index 29
  // the second. The empty text is for an empty list, where nothing is found.
  const line = (lines: readonly string[]) => lines[index % lines.length] ?? '';
  // Index 0 lies 33 days back and index 29 four, just before the last days begin. No user speaks
  // here, so the count of turns is still 0 and these ninety lines get no turnId.
  return [
    day(33 - index, '10:00'),
    says(line(PRIYA), by('priya')),
    says(line(CHINATSU), by('chinatsu')),
    says(line(SANA), by('sana')),
  ];
}).flat();

/**
 * The ids set here win over the counted ones, and FESTIVAL names them again, so change both
 * together. Without its own id the first line would be number 91, and a change to the days before
 * it would shift that.
 */
const lastDays: Step[] = [
  day(3, '09:00'),
  you('One more week. What is missing?', { id: 'festival-missing' }),
  assigned('priya', 'Priya'),
  thinks('The list is long, but most of it is tape.', by('priya')),
  plans(
    {
      explanation: 'Before the Hafenfest',
      steps: [
        { id: '1', text: 'Print the signs', status: 'completed' },
        { id: '2', text: 'Test the till in the rain', status: 'completed' },
        { id: '3', text: 'Find the pole of the flag', status: 'pending' },
      ],
    },
    by('priya'),
  ),
  says('Tape, a pole, and somebody who wakes Ben.', by('priya', { id: 'festival-list' })),
  continued('sana', 'سناء'),
  says('I wake Ben.', by('sana')),
  says(
    '| When | Who |\n| --- | --- |\n| 8:00 | Priya |\n| 12:00 | 千夏 |\n| 16:00 | Sana |',
    by('sana'),
  ),
  says('The pole was in the boat.', by('priya', files('harbour-calm.png'))),

  day(2, '14:00'),
  you('Kann jemand die Preise prüfen?', {
    id: 'festival-prices',
    senderMember: { id: 'ben', name: 'Ben Okri' },
  }),
  assigned('chinatsu', '千夏'),
  says('魚のパンは３ユーロ、コーヒーは…', by('chinatsu', { id: 'festival-old-prices' })),
  continued('sana', 'سناء'),
  says('Fish roll € 3.50, coffee € 2. The old list was from 2019.', by('sana')),
  asks(
    'question-festival-till',
    { header: 'Till', question: 'Cards too, or only coins?' },
    'Cards too',
    by('sana'),
  ),
  asksWith('question-festival-wake', QUICK_REPLIES, { actionId: 'always' }, by('sana')),
  notes('routine-run-event:succeeded:morning-round:morning-round-2', 'Morning round'),
  notes('context-reset', ''),

  day(1, '11:00'),
  you('Order the fish rolls, and tell the choir the time.', { id: 'festival-order' }),
  assigned('priya', 'Priya'),
  says('Ordered: 300 rolls.', by('priya', { id: 'festival-rolls' })),
  continued('sana', 'سناء'),
  says('The choir does not', by('sana', { id: 'festival-choir', status: 'failed' })),
  you('And the poster for the ferry?', { id: 'festival-poster' }),
  assigned('chinatsu', '千夏'),
  says('ポスターの文を', by('chinatsu', { id: 'festival-poster-text', status: 'interrupted' })),
  you('Bring me a drawing of the stand, please.', { id: 'festival-drawing' }),
  says(
    'Here it is, with the choir far away.',
    by('priya', files('ticket-screen.png', 'seagull.png')),
  ),

  minutesAgo(26),
  you('Last questions before tomorrow: everybody, please.', { id: 'festival-last' }),
  asksWith('question-festival-languages', CHOICE, undefined, waiting('sana')),
  asksAll('question-festival-three', THREE_QUESTIONS, waiting('chinatsu')),
  asksAll('question-festival-pin', [PIN], waiting('priya')),
];

/**
 * The id of the user's last line in lastDays. Three tasks answer it at once, so each has an id of
 * its own beside the shared request.
 */
const request = 'festival-last';

/** Three agents get ready for a festival. Everything that a channel can hold is in it. */
export const FESTIVAL: ChannelContent = {
  id: 'festival',
  name: 'Hafenfest',
  title: 'Stand 14, next to the choir',
  instructions: 'Priya decides what it looks like, Sana talks with the office.',
  members: ['priya', 'chinatsu', 'sana'],
  lead: 'priya',
  chat: [...gettingReady, ...lastDays],
  unread: 3,
  superseded: ['festival-old-prices'],
  tasks: [
    {
      request: 'festival-order',
      answers: ['festival-rolls'],
      ownerAgentId: 'priya',
      state: 'completed',
    },
    {
      request: 'festival-order',
      answers: ['festival-choir'],
      rootTaskId: 'festival-task-festival-order',
      id: 'festival-task-choir',
      parentTaskId: 'festival-task-festival-order',
      ownerAgentId: 'sana',
      state: 'failed',
      error: 'The choir did not answer the phone.',
    },
    {
      request: 'festival-poster',
      answers: ['festival-poster-text'],
      ownerAgentId: 'chinatsu',
      state: 'paused',
    },
    {
      request,
      id: 'festival-task-sana',
      answers: ['question-festival-languages'],
      ownerAgentId: 'sana',
      state: 'running',
    },
    {
      request,
      id: 'festival-task-chinatsu',
      answers: ['question-festival-three'],
      ownerAgentId: 'chinatsu',
      state: 'running',
      takeover: { requestId: 'takeover-festival', tabId: 'tab-halls', reason: 'sign-in-blocked' },
    },
    {
      request,
      id: 'festival-task-priya',
      answers: ['question-festival-pin'],
      ownerAgentId: 'priya',
      state: 'running',
      approvals: [
        { requestId: 'approval-festival-site', ...COMMAND },
        { requestId: 'approval-festival-books', ...FILE_CHANGE },
        { requestId: 'approval-festival-prices', ...PERMISSIONS },
        { requestId: 'approval-festival-tides', ...LONG_COMMAND },
      ],
    },
  ],
};
