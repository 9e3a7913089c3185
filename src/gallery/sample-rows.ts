/*
 * Builds chat rows in many states, as the props of a message row. Small makers fill in the
 * required fields, and two exported tables arrange the results: one message on its way through
 * sending, and rows grouped by subject. All of it is built once, when the module loads, with ids
 * from one counter. Rows that belong together therefore share an object or its id instead of being
 * made twice.
 */
import type { ConversationExchange } from '#/contracts/conversation/conversation-messages';
import type { MessageRowProps, OutboxRowStatus } from '#/features/chat/model/chat-types';
import type {
  ChatExchangeRow,
  ChatMessageRow,
  ChatPlanRow,
  ChatRoutineRow,
} from '#/features/message-content/model/chat-rows';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { LONG_ANSWER } from './message-samples';
import { sampleFile } from './sample-files';
import { GERMAN, JAPANESE, nothing } from './samples';

/**
 * Whoever renders a sample has to supply shared, which is left out here.
 */
export type SampleRow = Omit<MessageRowProps, 'shared'>;

const agent = (id: string, name: string): WorkspaceAgent => ({
  id,
  serverId: 'studio',
  name,
  title: '',
  description: '',
  preview: '',
  avatarUrl: null,
  avatarSeed: id,
  avatarHue: null,
  updatedAt: null,
});

/**
 * Two short names stand beside one long German word and one Hebrew name. Some exchanges below also
 * name "gone", which has no entry here, to show an agent that cannot be found.
 */
export const SAMPLE_AGENTS = [
  agent('mira', 'Mira'),
  agent('bruno', 'Bruno'),
  agent('sana', 'Rechnungsprüfungsassistentin'),
  agent('lin', 'לין'),
];

/**
 * Ids follow the order in which the makers run: question is row-1, answer row-2 and photo row-3. A
 * message put in between shifts the ids after it, so do not rely on a fixed number.
 */
let rows = 0;
const nextId = () => {
  rows += 1;
  return `row-${rows}`;
};

/**
 * members come last, so they can replace any default, even the id. Messages that bring no date of
 * their own all carry the same one, so their order comes from the arrays and not from the time.
 */
const says = (
  author: ChatMessageRow['author'],
  body: string,
  members: Partial<ChatMessageRow> = {},
): ChatMessageRow => ({
  kind: 'message',
  id: nextId(),
  author,
  body,
  streaming: false,
  status: 'completed',
  createdAt: '2026-03-04T09:41:00Z',
  ...members,
});
const you = (body: string, members?: Partial<ChatMessageRow>) => says('user', body, members);
const mira = (body: string, members?: Partial<ChatMessageRow>) => says('agent', body, members);

const question = you('Can you check last month’s invoices?');
/**
 * Made only to be replied to: neither answer nor photo is a row of its own below, so their content
 * reaches the page as the source of a reply.
 */
const answer = mira(LONG_ANSWER);
const photo = mira('', { attachments: [sampleFile('seagull.png')] });

const byUser = (emoji: string) => ({ emoji, actor: { kind: 'user' } }) as const;
const byAgent = (emoji: string, agentId: string) =>
  ({ emoji, actor: { kind: 'agent', agentId } }) as const;

/**
 * A reply carries its source twice, by id in the message and as the whole row beside it. With
 * undefined the id becomes "long-gone" and the source stays empty, as for a message that no longer
 * exists. The message is copied, so the one passed in keeps its fields.
 */
const replyTo = (row: ChatMessageRow | undefined, message: ChatMessageRow): SampleRow => ({
  message: { ...message, replyToMessageId: row?.id ?? 'long-gone' },
  source: row,
});

/**
 * Wraps a message in an outbox entry. status changes what surrounds the entry, such as online or
 * showStatus, and members changes the entry itself, such as error or firstAttemptAt. Hence "This
 * did not go" passes an empty status first, to get to its error.
 */
const unsent = (
  row: ChatMessageRow | string,
  state: 'waiting' | 'failed',
  status: Partial<OutboxRowStatus> = {},
  members: Partial<OutboxRowStatus['message']> = {},
): SampleRow => {
  // A text becomes a new message with an id of its own; a row is taken as it is, so its id stays
  // the same in the outbox and after it.
  const message = typeof row === 'string' ? you(row) : row;
  return {
    message,
    outbox: {
      message: {
        clientMessageId: message.id,
        target: { kind: 'agent', serverId: 'studio', agentId: 'mira' },
        text: message.body,
        replyToMessageId: null,
        files: [],
        createdAt: '2026-03-04T09:41:00Z',
        firstAttemptAt: null,
        repeatSafe: true,
        state,
        messageId: null,
        error: null,
        returned: false,
        stopped: false,
        ...members,
      },
      online: true,
      showStatus: true,
      retry: nothing,
      edit: nothing,
      cancel: nothing,
      ...status,
    },
  };
};

const upload = (completed: number, current: number, cancelling = false) => ({
  messageId: '',
  completed,
  current,
  cancelling,
  cancel: nothing,
});

/**
 * Mira is at one end of each exchange. Going out, she is the sender and all the others receive;
 * coming in, only the first of the others is the sender and further names are ignored.
 * expectsReply stays undefined when left out, which is not the same as the false that some rows
 * pass.
 */
const exchange = (
  direction: ConversationExchange['direction'],
  others: string[],
  expectsReply?: boolean,
): ChatExchangeRow => {
  const id = nextId();
  const incoming = direction === 'incoming';
  return {
    kind: 'exchange',
    id,
    standalone: false,
    exchange: {
      direction,
      messageId: id,
      senderAgentId: incoming ? (others[0] ?? '') : 'mira',
      recipientAgentIds: incoming ? ['mira'] : others,
      replyToMessageId: null,
      deliveries: [],
      expectsReply,
    },
  };
};

/**
 * The arguments are made before the group, so the exchanges in it have lower ids than the group
 * itself.
 */
const group = (...exchanges: ChatExchangeRow[]): SampleRow => ({
  message: { kind: 'exchange-group', id: nextId(), exchanges },
});

/**
 * Nothing ties event and label together, so choose them as a pair: queued goes with the label that
 * ends in invoked, and succeeded with the one that ends in completed.
 */
const routine = (
  event: ChatRoutineRow['event'],
  label: ChatRoutineRow['label'],
  routineName = 'Weekly digest',
): SampleRow => ({ message: { kind: 'routine', id: nextId(), event, label, routineName } });

const plan = (
  states: string,
  members: Partial<Omit<ChatPlanRow, 'kind' | 'id' | 'steps'>> = {},
): SampleRow => {
  const texts = ['Collect the invoices', 'Compare them with the bank’s', GERMAN.body];
  // One word makes one step: "done active pending" gives steps 0, 1 and 2 with those states and
  // the three texts in order. A fourth word would get an empty text. The cast lets a misspelt
  // state through, so the compiler will not notice one.
  const steps = states.split(' ').map((state, position) => ({
    id: String(position),
    text: texts[position] ?? '',
    state: state as ChatPlanRow['steps'][number]['state'],
  }));
  // kind is inferred as string here and not as the literal "plan", so the finished message needs
  // its cast. members are spread after base and can replace heading, explanation and stopped.
  const base = { kind: 'plan', id: nextId(), heading: null, explanation: null, stopped: false };
  return { message: { ...base, steps, ...members } as ChatPlanRow };
};

/**
 * padEnd cuts its filler to fit, so this is exactly 400 characters: 20 of address, then 47 and a
 * half times "invoice/", with no space at which a line could break.
 */
const LONG_WORDS = 'https://example.com/'.padEnd(400, 'invoice/');

/**
 * All of SENT_STEPS use this one message, the last step as a copy with a reaction, so the id stays
 * the same from waiting to answered and the steps remain one message.
 */
const posted = you('The seagull, for your wall', { attachments: [sampleFile('seagull.png')] });

/** One message on its way to the host, step by step. */
export const SENT_STEPS: readonly SampleRow[] = [
  unsent(posted, 'waiting'),
  { message: posted, upload: upload(0, 0.4) },
  { message: posted },
  { message: { ...posted, reactions: [byAgent('❤️', 'mira')] } },
];

/** Every kind of row, in all its states. */
export const SAMPLE_ROWS: Readonly<Record<string, readonly SampleRow[]>> = {
  'Text and answers to it': [
    { message: question },
    { message: mira('I went through all 48. Two were paid twice.') },
    { message: mira('Shall I send them back?') },
    replyTo(answer, you('Yes, all of them')),
    replyTo(photo, you('Lovely')),
    replyTo(undefined, mira('As I said: **done**.')),
    { message: mira('Still writing, and there is mo', { streaming: true, status: 'streaming' }) },
  ],
  Reactions: [
    { message: mira('The totals match.', { reactions: [byUser('🎉')] }) },
    {
      message: you('Thank you, Mira!', {
        reactions: [byAgent('❤️', 'mira'), byAgent('👍', 'bruno'), byUser('💯')],
      }),
    },
    { message: mira('Hold me, and choose one. The host refuses 👎.') },
  ],
  'Others, and what went wrong': [
    { message: you('I am Ben, and I write too.', { sender: { id: 'ben', name: 'Ben Okri' } }) },
    { message: you('And I have no name.', { sender: { id: 'x', name: ' ' } }) },
    { message: you('Send the list to the printer', { status: 'failed' }) },
    {
      message: you('And the posters', {
        status: 'failed',
        failureReason: 'The AI provider is busy. Please try again in a few minutes.',
      }),
    },
  ],
  'Not sent yet': [
    unsent('First this', 'waiting', { showStatus: false }),
    unsent('Then this', 'waiting'),
    unsent('And this when you are back', 'waiting', { online: false }),
    unsent('This did not go', 'failed', {}, { error: 'The host refused the message.' }),
    unsent(
      'Nobody knows about this',
      'failed',
      {},
      {
        firstAttemptAt: '2020-01-01T00:00:00Z',
      },
    ),
    {
      message: you('Two files', {
        attachments: ['a.pdf', 'b.pdf'].map((name) => sampleFile(name)),
      }),
      upload: upload(1, 0.4),
    },
    {
      message: you('', { attachments: [sampleFile('poster.pdf')] }),
      upload: upload(0, 0.1, true),
    },
  ],
  'Agents among themselves': [
    { message: exchange('outgoing', ['bruno']) },
    { message: exchange('incoming', ['sana']) },
    { message: exchange('outgoing', ['lin'], false) },
    { message: exchange('incoming', ['gone'], false) },
    { message: exchange('outgoing', ['bruno', 'gone', 'sana', 'lin']) },
    group(exchange('outgoing', ['sana']), exchange('incoming', ['sana'])),
    group(
      exchange('outgoing', ['bruno', 'sana']),
      exchange('incoming', ['bruno']),
      exchange('incoming', ['lin'], false),
    ),
  ],
  'Routines and a new start': [
    routine('created', 'mobile.chat.routine.created'),
    routine('deleted', 'mobile.chat.routine.deleted', 'التقرير الأسبوعي'),
    routine('queued', 'mobile.chat.routine.invoked', JAPANESE.short),
    routine('running', 'mobile.chat.routine.running'),
    routine('needs-attention', 'mobile.chat.routine.needsAttention'),
    routine('succeeded', 'mobile.chat.routine.completed', GERMAN.title),
    routine('failed', 'mobile.chat.routine.failed'),
    routine('interrupted', 'mobile.chat.routine.interrupted'),
    { message: { kind: 'context-reset', id: nextId() } },
  ],
  Plans: [
    plan('done active pending', { heading: 'Check the invoices' }),
    plan('done done done', { explanation: GERMAN.body }),
    plan('done pending pending', { stopped: true }),
  ],
  Questions: [
    {
      message: {
        kind: 'question',
        id: nextId(),
        prompt: {
          requestId: 'request',
          resolution: null,
          questions: [
            {
              id: 'q',
              header: '',
              question: 'What do the testers get?',
              isSecret: false,
              options: null,
            },
          ],
        },
      },
    },
  ],
  'Arabic, Hebrew and Japanese': [
    { message: you('هل يمكنك التحقق من فواتير الشهر الماضي؟') },
    { message: mira('بالتأكيد! راجعت **48 فاتورة**، ودُفعت اثنتان مرتين: `INV-7` و`INV-9`.') },
    replyTo(mira('בדקתי את כל החשבוניות.'), you('תודה רבה! 😄')),
    { message: mira('בדקתי את כל החשבוניות. שתיים שולמו פעמיים.', { reactions: [byUser('👍')] }) },
    { message: you(JAPANESE.body, { sender: { id: 'kenji', name: '山田 健二' } }) },
    { message: mira(JAPANESE.body) },
  ],
  'Texts that go too far': [
    { message: mira(LONG_WORDS) },
    replyTo(you('long '.repeat(20_000)), you('W'.repeat(300))),
    { message: you('Turned', { sender: { id: 'x', name: '\u202Eevil\u202D '.repeat(20) } }) },
  ],
};
