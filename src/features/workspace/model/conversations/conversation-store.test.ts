/*
 * Plays steps on a fake server and a phone with a real conversation store, and checks that the
 * phone ends with the same chat as the server. The host's events wait in the phone's queue and its
 * requests wait in the scripted answers, so the order of the steps decides what overtakes what.
 * After each step the messages must be in order and without duplicates. At the end the phone
 * reconnects, everything still under way is delivered, and only then is the store compared with
 * the host. Some sequences are written out, the others are random.
 */
import * as fc from 'fast-check';
import { expect, test } from 'vitest';
import type { ConversationDelta } from '#/contracts/conversation/agent-events';
import type {
  ConversationMessage,
  ConversationPage,
} from '#/contracts/conversation/conversation-messages';
import { pause, ScriptedAnswers } from '../../testing/scripted-answers';
import type { ConversationWindow } from '../workspace-types';
import { MobileConversationStore } from './conversation-store';

const MIRA = 'mira';
/**
 * The host's page size, and also how many messages a restarted phone still has.
 */
const PAGE_LIMIT = 50;

type Told =
  | ({ type: 'delta' } & ConversationDelta)
  | { type: 'page'; page: ConversationPage }
  | { type: 'invalidated'; revision: number }
  | { type: 'turn-completed' };

/** A server with one conversation. It tells phones of changes, and answers with what it has just then. */
class Host {
  threadId = 'thread-0';
  activeTurnId: string | null = null;
  revision = 100;
  messages: ConversationMessage[] = [];
  /**
   * Counts messages and threads together and is never set back, so a later message has a higher
   * number even in a new thread. The check of the order in `play` rests on this.
   */
  #count = 0;

  constructor(
    readonly sendsPages: boolean,
    readonly tell: (event: Told) => void,
  ) {
    // More than one page, so that there is something to scroll up to: the first page holds
    // message-31 to message-80, with message-31 as its cursor.
    this.write(80);
  }

  write(count: number): void {
    // The whole batch counts as one change: 70 messages raise the revision by one and are told
    // once.
    for (let index = 0; index < count; index += 1) this.#add({ author: 'user', text: 'Hello' });
    this.#changed();
  }

  stream(delta: string): void {
    this.activeTurnId ??= `turn-${this.revision}`;
    // Text goes on in the last message while that is streaming. After a completed turn or another
    // message it starts a new one.
    const last = this.messages.at(-1);
    const message =
      last?.status === 'streaming'
        ? last
        : this.#add({
            author: 'assistant',
            source: 'assistant',
            text: '',
            status: 'streaming',
            turnId: this.activeTurnId,
          });
    message.text += delta;
    this.revision += 1;
    const { threadId, revision, activeTurnId: turnId } = this;
    const { id: messageId, createdAt } = message;
    const turn = { agentId: MIRA, threadId, turnId };
    this.tell({ type: 'delta', ...turn, messageId, delta, createdAt, revision });
  }

  /**
   * Gives two events, the change and then the end of the turn, and the phone may get other things
   * between them.
   */
  completeTurn(): void {
    this.activeTurnId = null;
    for (const message of this.messages) message.status = 'completed';
    this.#changed();
    this.tell({ type: 'turn-completed' });
  }

  startThread(): void {
    this.#count += 1;
    this.threadId = `thread-${this.#count}`;
    this.activeTurnId = null;
    this.messages = [];
    this.#changed();
  }

  page({ before, around }: { before?: string; around?: string } = {}): ConversationPage {
    const placeOf = (id: string) => this.messages.findIndex((message) => message.id === id);
    let end = this.messages.length;
    // The message named by `before` is not part of the page. An unknown one gives an empty page,
    // and an empty string counts as none and gives the latest page.
    if (before) end = Math.max(0, placeOf(before));
    // Up to half a page goes to the place itself and what follows it. With 200 messages and place
    // 100, the page covers places 75 to 124. An unknown message gives the latest page.
    if (around && placeOf(around) >= 0) end = Math.min(end, placeOf(around) + PAGE_LIMIT / 2);
    const start = Math.max(0, end - PAGE_LIMIT);
    const { threadId, activeTurnId, revision } = this;
    // A copy, because `stream` and `completeTurn` change messages in place, which would otherwise
    // reach pages already handed out.
    return structuredClone({
      agentId: MIRA,
      threadId,
      activeTurnId,
      revision,
      messages: this.messages.slice(start, end),
      references: {},
      pageInfo: {
        hasOlder: start > 0,
        olderCursor: start > 0 ? (this.messages[start]?.id ?? null) : null,
      },
    });
  }

  #add(members: Partial<ConversationMessage>): ConversationMessage {
    this.#count += 1;
    const message: ConversationMessage = {
      id: `message-${this.#count}`,
      createdAt: '2026-03-01T08:00:00.000Z',
      author: 'user',
      status: 'completed',
      text: '',
      ...members,
    };
    this.messages.push(message);
    return message;
  }

  #changed(): void {
    // Has to rise before the page is made, so that the page carries the new revision.
    this.revision += 1;
    const { revision } = this;
    this.tell(
      this.sendsPages ? { type: 'page', page: this.page() } : { type: 'invalidated', revision },
    );
  }
}

/** A phone with one chat, and a connection on which everything takes as long as the test wants. */
class Phone {
  readonly host: Host;
  store: MobileConversationStore;
  stored: ConversationWindow | null = null;
  readonly answers = new ScriptedAnswers();
  closeChat: (() => void) | null = null;
  #events: Told[] = [];

  constructor(sendsPages: boolean) {
    this.store = this.#newStore();
    this.host = new Host(sendsPages, (event) => {
      // What is told while the phone is offline is lost, not kept for later. This is how gaps come
      // about.
      if (this.answers.isOnline) this.#events.push(event);
    });
    // Making the host has already told of its first 80 messages, which this phone is not meant to
    // hear of.
    this.#events = [];
  }

  #newStore(): MobileConversationStore {
    // The schedule never runs its callback: streamed text waits until the `drawFrame` step or
    // another call flushes it.
    return new MobileConversationStore(
      () => () => {},
      (window) => {
        this.stored = window;
      },
    );
  }

  load(dirty = false, attach = false): void {
    // The host is asked through a function, so the page shows its state when the answer is made,
    // not when the phone asked.
    const fetchPage = () => this.answers.request(() => this.host.page());
    this.store.loadLatest(MIRA, fetchPage, () => true, dirty, attach).catch(() => {});
  }

  openChat(): void {
    this.closeChat ??= this.store.subscribe(MIRA, () => {});
    if (!this.store.isUpToDate(MIRA)) this.load();
  }

  scrollUp(): void {
    void this.store.loadOlder(
      MIRA,
      (before) => this.answers.request(() => this.host.page({ before: before ?? '' })),
      () => true,
    );
  }

  jumpTo(place: number): void {
    const around = this.host.messages[place]?.id;
    // Kept from now, so that a late answer can't get into the store of a phone restarted since.
    const { store } = this;
    if (!around) return;
    this.answers
      .request(() => this.host.page({ around }))
      .then((page) => store.applyAround(page))
      .catch(() => {});
  }

  receiveEvent(): void {
    const event = this.#events.shift();
    const { store } = this;
    // `invalidate` says true only for a chat that somebody has open. For others it just notes that
    // they are outdated, and nothing is read.
    const reload = (dirty: boolean) => {
      if (store.follows(MIRA) && store.invalidate(MIRA)) this.load(dirty);
    };
    switch (event?.type) {
      case 'delta':
        store.enqueue(event);
        break;
      case 'page':
        if (store.follows(MIRA)) store.applyPage(event.page);
        break;
      case 'invalidated':
        // A revision that the store already holds needs no new read.
        if (!store.holdsRevision(MIRA, event.revision)) reload(true);
        break;
      case 'turn-completed':
        reload(false);
        break;
    }
  }

  disconnect(): void {
    this.#events = [];
    this.answers.disconnect();
  }

  reconnect(): void {
    if (this.answers.isOnline) return;
    this.answers.isOnline = true;
    this.resync();
    // `resync` reads only a chat that the store holds. One that was opened but never arrived is
    // asked for here.
    if (this.closeChat && !this.store.isUpToDate(MIRA)) this.load();
  }

  /** Events may be missing: the chats that the phone holds are read again. */
  resync(): void {
    this.#events = [];
    this.store.markStale();
    if (this.store.get(MIRA)) this.load(true);
  }

  /** The app is started again, and has only what the phone keeps: no cursor to older messages. */
  restart(): void {
    this.disconnect();
    this.closeChat = null;
    this.store.dispose();
    this.store = this.#newStore();
    // If nothing was ever kept, the new store starts empty.
    if (this.stored) {
      const { hasOlder } = this.stored.pageInfo;
      const messages = this.stored.messages.slice(-PAGE_LIMIT);
      this.store.hydrate({ ...this.stored, messages, pageInfo: { hasOlder, olderCursor: null } });
    }
    this.reconnect();
  }

  async settle(): Promise<void> {
    await pause();
    // Goes on until nothing is left, since an event can cause a request and an answer can cause
    // another. The pause lets promise callbacks make those requests first.
    while (this.#events.length > 0 || !this.answers.isIdle) {
      this.receiveEvent();
      this.answers.serve();
      this.answers.receive();
      await pause();
    }
    // The schedule draws nothing by itself, so the last streamed text has to be put in here.
    this.store.flush();
  }
}

const idOf = ({ id }: ConversationMessage) => id;
const numberOf = ({ id }: ConversationMessage) => Number(id.replace('message-', ''));

/**
 * The names are what the tests write and what the random test picks from. Each step does one small
 * thing, so that others can come between asking, answering and receiving.
 */
const STEPS = {
  write: ({ host }: Phone) => host.write(1),
  writeMuch: ({ host }: Phone) => host.write(70),
  stream: ({ host }: Phone) => host.stream('so '),
  streamOn: ({ host }: Phone) => host.stream('on '),
  completeTurn: ({ host }: Phone) => host.completeTurn(),
  startThread: ({ host }: Phone) => host.startThread(),
  serve: ({ answers }: Phone) => answers.serve(),
  receiveAnswer: ({ answers }: Phone) => answers.receive(),
  receiveLastAnswer: ({ answers }: Phone) => answers.receive('last'),
  failRequest: ({ answers }: Phone) => answers.fail(),
  receiveEvent: (phone: Phone) => phone.receiveEvent(),
  drawFrame: ({ store }: Phone) => store.flush(),
  disconnect: (phone: Phone) => phone.disconnect(),
  reconnect: (phone: Phone) => phone.reconnect(),
  loseEvents(phone: Phone) {
    // Offline there is nothing to do, because reconnecting reads the chat again anyway.
    if (phone.answers.isOnline) phone.resync();
  },
  restart: (phone: Phone) => phone.restart(),
  async resetHost(phone: Phone) {
    phone.disconnect();
    await pause();
    // Set back while the phone is offline. The phone may hold revision 101 and now gets a page
    // with 0, which the store takes only because `markStale` has noted the held one as from an
    // earlier connection.
    phone.host.revision = 0;
    phone.reconnect();
  },
  openChat: (phone: Phone) => phone.openChat(),
  closeChat(phone: Phone) {
    phone.closeChat?.();
    phone.closeChat = null;
  },
  scrollUp: (phone: Phone) => phone.scrollUp(),
  // With 80 messages this gives 1 to 28, which does not touch the latest page from 31 on.
  jumpFar: (phone: Phone) => phone.jumpTo(3),
  // With 80 messages this gives 1 to 45, which overlaps the latest page. With fewer than 60 there
  // is no such place, and nothing happens.
  jumpNear: (phone: Phone) => phone.jumpTo(phone.host.messages.length - 60),
  jumpToLast: (phone: Phone) => phone.jumpTo(phone.host.messages.length - 1),
  returnToLatest: (phone: Phone) => phone.load(true, true),
} satisfies Record<string, (phone: Phone) => void | Promise<void>>;

type Step = keyof typeof STEPS;

function expectSameAsHost({ host, store }: Phone): void {
  const window = store.get(MIRA);
  const { threadId, activeTurnId, revision, messages } = host.page();
  // How many of the host's messages stand before the window. If the host has 150 and the phone
  // holds 31 to 80 and 101 to 150, this is 50, and the comparison of ids from there on finds the
  // gap.
  const start = host.messages.length - (window?.messages.length ?? 0);
  expect(window).toMatchObject({ threadId, activeTurnId, revision, detached: false });
  // The server says no more of what stands before its latest page.
  expect(window?.messages.slice(-messages.length)).toEqual(messages);
  expect(window?.messages.map(idOf)).toEqual(host.messages.slice(start).map(idOf));
  // The cursor must be the oldest message held, or scrolling up would leave a gap or repeat
  // messages.
  expect(window?.pageInfo).toEqual({
    hasOlder: start > 0,
    olderCursor: start > 0 ? host.messages[start]?.id : null,
  });
}

/** Takes the steps, and then lets everything arrive that is still under way. */
async function play(sendsPages: boolean, steps: readonly Step[]): Promise<void> {
  const phone = new Phone(sendsPages);
  for (const step of steps) {
    await STEPS[step](phone);
    await pause();
    const numbers = phone.store.get(MIRA)?.messages.map(numberOf) ?? [];
    // Duplicates and wrong order fail here at once; a gap passes and is only found at the end. The
    // sort compares numbers, since as text 10 would come before 9.
    expect(numbers).toEqual([...new Set(numbers)].sort((a, b) => a - b));
  }
  phone.reconnect();
  await phone.settle();
  // Whoever has the chat open need not do anything.
  const isInView = phone.closeChat && !phone.store.get(MIRA)?.detached;
  // After a failed request an open chat may stay behind until somebody looks at it again, so those
  // runs are compared only after `openChat` below.
  if (isInView && !steps.includes('failRequest')) expectSameAsHost(phone);

  phone.openChat();
  await phone.settle();
  // A chat left at an older part does not return to the latest messages by itself.
  if (phone.store.get(MIRA)?.detached) phone.load(true, true);
  await phone.settle();
  expectSameAsHost(phone);
  expect(phone.store.isUpToDate(MIRA)).toBe(true);
}

/**
 * Asks for the latest page, lets the host answer, and delivers the answer.
 */
const OPEN: Step[] = ['openChat', 'serve', 'receiveAnswer'];
/** The text comes after messages that the phone has not read. */
const STREAM_AFTER_GAP: Step[] = [
  'writeMuch',
  'stream',
  'receiveEvent',
  'receiveEvent',
  'drawFrame',
];

// Each row has a name, whether the host sends pages or only says that something changed, and the
// steps. In the rows with a gap the phone holds 31 to 80, while the host's latest page has moved
// on to 102 to 151.
test.each<[string, boolean, Step[]]>([
  [
    'text streams in while the chat is read after a reconnect',
    false,
    [...OPEN, 'stream', 'disconnect', 'stream', 'reconnect', 'serve', 'streamOn', 'receiveEvent'],
  ],
  [
    'a page and text overtake an older answer',
    true,
    ['openChat', 'serve', 'write', 'stream', 'receiveEvent', 'receiveEvent', 'drawFrame'],
  ],
  [
    'the chat changes while it is read and nobody looks',
    false,
    ['returnToLatest', 'serve', 'write', 'receiveEvent'],
  ],
  [
    'the chat is opened again while an older answer is on its way',
    false,
    ['openChat', 'serve', 'write', 'closeChat', 'receiveEvent', 'openChat'],
  ],
  ['a change can not be read', false, [...OPEN, 'write', 'receiveEvent', 'failRequest']],
  ['events are lost during the first read', false, ['openChat', 'serve', 'write', 'loseEvents']],
  [
    'the server counts its changes anew',
    false,
    [...OPEN, 'resetHost', 'serve', 'write', 'receiveEvent'],
  ],
  ['text streams in after a gap', false, [...OPEN, 'closeChat', ...STREAM_AFTER_GAP]],
  [
    'the app starts with a gap',
    false,
    [...OPEN, 'closeChat', ...STREAM_AFTER_GAP, 'restart', 'openChat'],
  ],
  [
    'a search leads behind a gap',
    false,
    [...OPEN, ...STREAM_AFTER_GAP, 'jumpToLast', 'serve', 'serve', 'receiveLastAnswer'],
  ],
])('a chat is the same as on its server after %s', (_, sendsPages, steps) =>
  play(sendsPages, steps),
);

test('a chat is the same as on its server after whatever happens', async () => {
  const step = fc.constantFrom(...(Object.keys(STEPS) as Step[]));
  // The fixed seed gives the same sequences on each run, so a failure can be repeated. fast-check
  // then looks for a shorter sequence that still fails.
  await fc.assert(fc.asyncProperty(fc.boolean(), fc.array(step, { maxLength: 60 }), play), {
    seed: 16,
    numRuns: 1500,
  });
});
