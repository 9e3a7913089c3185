/*
 * Plays the channel store against a small server in memory, whose answers the tests hold back,
 * reorder or let fail. A scene changes its own channel and messages, and the store learns of it
 * through refreshes, as it would from events. One test takes random steps, lets everything arrive
 * and then compares the phone with the server; the others trace single cases. Pauses between the
 * steps matter: they give the store's promises time to go on and send what comes next.
 */
import * as fc from 'fast-check';
import { expect, test, vi } from 'vitest';
import type { ChannelCommand } from '#/contracts/channels/channel-commands';
import type {
  Channel,
  ChannelMessage,
  ChannelPage,
  ChannelSummary,
} from '#/contracts/channels/channels';
import { CHANNEL_ROUTES } from '#/contracts/team-protocol/features/channels/channel-routes';
import { pause, ScriptedAnswers } from '../../testing/scripted-answers';
import type { HostRequest } from '../workspace-types';
import { ChannelHistoryRefreshError, MobileChannelStore } from './channel-store';

const HOST = 's1';
const PAGE_LIMIT = 50;
/**
 * The scene puts this on messages 79 and 80 alike, so the request id 7 does not tell which of the
 * two is meant.
 */
const PROMPT = {
  requestId: 7,
  questions: [{ id: 'q1', header: '', question: 'Ship it?', isSecret: false, options: null }],
  resolution: null,
};
const CAPABILITIES = ['channel-chats-v1', 'channel-delete-v1'];

/** A server with one channel, "launch", and a phone whose requests take as long as the test wants. */
class Scene {
  readonly answers = new ScriptedAnswers();
  readonly store: MobileChannelStore;
  readonly sent: string[] = [];
  channel: Channel = {
    id: 'launch',
    name: 'Launch',
    title: '',
    instructions: '',
    members: [],
    leadAgentId: null,
    archived: false,
    revision: 1,
    createdAt: '2026-03-01T08:00:00.000Z',
  };
  messages: ChannelMessage[] = [];
  unreadCount = 0;
  stopObserving: (() => void) | null = null;
  /** Events that have not arrived. */
  news = 0;

  constructor() {
    // The answer is made by a function that is handed over, so it shows the server as it is when
    // the function runs, not when the request was sent. It also passes the route's decoder, so the
    // scene's records must have a valid form.
    const request: HostRequest = async (_method, route, decode, body) => {
      this.sent.push(route);
      return decode(await this.answers.request(() => this.#answer(route, body)));
    };
    this.store = new MobileChannelStore(request, () => this.answers.request(() => {}));
    // Comes before the connection, which sets the events back to none: the first 80 messages are
    // read by the refresh and not announced.
    this.write(80);
    this.connect();
  }

  /**
   * Events from before the connection are dropped, since the refresh reads the present state
   * anyway.
   */
  connect(): void {
    this.news = 0;
    this.store.configure(HOST, CAPABILITIES);
    void this.store.refresh(HOST);
  }

  write(count: number): void {
    for (let index = 0; index < count; index += 1) {
      // Sequences run from 1 without a gap. The cursors and the comparison in play count on that.
      const sequence = this.messages.length + 1;
      this.messages.push({
        id: `message-${sequence}`,
        channelId: 'launch',
        sequence,
        author: { kind: 'agent', id: 'mira', name: 'Mira' },
        taskId: null,
        superseded: false,
        message: {
          id: `message-${sequence}`,
          text: 'Hello',
          createdAt: this.channel.createdAt,
          author: 'assistant',
          status: 'completed',
          ...(sequence >= 79 && sequence <= 80 && { questionPrompt: { ...PROMPT } }),
        },
      });
    }
    this.unreadCount += count;
    // One event for the whole batch: 70 messages at once are a single piece of news.
    this.news += 1;
  }

  receiveEvent(): void {
    if (this.news === 0) return;
    this.news -= 1;
    void this.store.refresh(HOST, 'launch');
  }

  archive(archived: boolean): void {
    const type = archived ? 'archive' : 'restore';
    const command = { type, operationId: 'o1', channelId: 'launch' } as const;
    // The command fails when a later step cuts the connection, which is no failure of the test.
    this.store.command(HOST, command).catch(() => {});
  }

  /**
   * Goes on until no event is left and no request is open. The pause at the end of each round lets
   * the store send its next requests, without which the loop could stop too early.
   */
  async settle(): Promise<void> {
    await pause();
    while (this.news > 0 || !this.answers.isIdle) {
      this.receiveEvent();
      this.answers.serve();
      this.answers.receive();
      await pause();
    }
  }

  get summary(): ChannelSummary {
    const { channel, unreadCount } = this;
    return { ...channel, unreadCount, activeTasks: 0, lastMessage: null };
  }

  /**
   * The latest messages before the given sequence, 50 at most. Of 80 messages, the first page
   * holds 31 to 80 with the cursor 31; the page before 31 holds 1 to 30 and has no cursor, since
   * nothing is older.
   */
  page(beforeSequence = Number.POSITIVE_INFINITY): ChannelPage {
    const messages = this.messages
      .filter(({ sequence }) => sequence < beforeSequence)
      .slice(-PAGE_LIMIT);
    const first = messages[0]?.sequence ?? 0;
    return {
      channel: this.channel,
      messages,
      tasks: [],
      olderCursor: first > 1 ? first : null,
      throughSequence: this.messages.length,
    };
  }

  #answer(route: string, body: unknown): unknown {
    const { type, beforeSequence } = (body ?? {}) as { type?: string; beforeSequence?: number };
    if (route === CHANNEL_ROUTES.list) return [this.summary];
    if (route === CHANNEL_ROUTES.read) return this.page(beforeSequence);
    if (type === 'read') this.unreadCount = 0;
    else if (type === 'send') this.write(1);
    else {
      // Whatever is neither read nor sent counts as a change of the channel. It gets a new object
      // with the next revision, so an answer made earlier keeps the old one.
      const revision = this.channel.revision + 1;
      this.channel = { ...this.channel, archived: type === 'archive', revision };
    }
    return this.channel;
  }
}

const STEPS = {
  write: (scene) => scene.write(1),
  writeMuch: (scene) => scene.write(70),
  receiveEvent: (scene) => scene.receiveEvent(),
  archive: (scene) => scene.archive(true),
  restore: (scene) => scene.archive(false),
  serve: ({ answers }) => answers.serve(),
  receiveAnswer: ({ answers }) => answers.receive(),
  answer({ answers }) {
    answers.serve();
    answers.receive();
  },
  // Lets a newer answer overtake those still waiting, so that old ones arrive after it.
  receiveLastAnswer: ({ answers }) => answers.receive('last'),
  leaveApp: ({ store }) => store.setActive(false),
  returnToApp: ({ store }) => store.setActive(true),
  // The pause lets the failures reach the store before the server can be asked again.
  async reconnect(scene) {
    scene.answers.disconnect();
    await pause();
    scene.answers.isOnline = true;
    scene.connect();
  },
  /** The server counts the changes anew. */
  async restoreBackup(scene) {
    // Revision 0 is below the 1 that a scene starts with, so the phone has to accept a lower
    // number after this.
    scene.channel = { ...scene.channel, revision: 0 };
    await STEPS.reconnect(scene);
  },
  openChannel(scene) {
    // However often this step comes, one observer is held, and closing ends it.
    scene.stopObserving ??= scene.store.observe(HOST, 'launch');
  },
  closeChannel(scene) {
    scene.stopObserving?.();
    scene.stopObserving = null;
  },
  scrollUp: ({ store }) => void store.older(HOST, 'launch').catch(() => {}),
} satisfies Record<string, (scene: Scene) => void | Promise<void>>;

type Step = keyof typeof STEPS;

async function openChannel(): Promise<Scene> {
  const scene = new Scene();
  STEPS.openChannel(scene);
  await scene.settle();
  return scene;
}

/** Takes the steps, and then lets everything arrive that is still under way. */
async function play(steps: readonly Step[]): Promise<void> {
  const scene = await openChannel();
  const { store } = scene;
  const revisions: number[] = [];
  // A list without the channel counts as 0, so a channel that vanishes in between breaks the
  // rising order as well.
  store.subscribe(HOST, () => {
    revisions.push(store.get(HOST).channels[0]?.revision ?? 0);
  });
  for (const step of steps) {
    await STEPS[step](scene);
    await pause();
  }
  // The steps may have left the app or closed the channel. Both are put right, since nothing is
  // read in the background and a page is kept up to date for a channel that is shown.
  store.setActive(true);
  await scene.settle();
  STEPS.openChannel(scene);
  await scene.settle();

  // What the user has changed never seems undone.
  const isCounted = !steps.includes('restoreBackup');
  if (isCounted) expect(revisions).toEqual([...revisions].sort((a, b) => a - b));
  const { channels, pages, loading, error } = store.get(HOST);
  expect(channels).toEqual([scene.summary]);
  expect({ loading, error }).toEqual({ loading: false, error: null });
  const { messages = [], olderCursor } = pages.get('launch') ?? {};
  // The phone must hold an unbroken run up to the newest message. With 150 on the server and 50
  // held, first is 101: the run is 101 to 150 and the cursor 101.
  const first = scene.messages.length - messages.length + 1;
  const sequences = scene.messages.map(({ sequence }) => sequence);
  expect(messages.map(({ sequence }) => sequence)).toEqual(sequences.slice(first - 1));
  expect(messages.length).toBeGreaterThanOrEqual(PAGE_LIMIT);
  expect(olderCursor).toBe(first > 1 ? first : null);
}

// The list is answered with revision 1, then archiving makes it 2 and its answer arrives first.
// The old list comes last and must not bring 1 back.
test('an answer from before a change does not undo it', () =>
  play(['write', 'receiveEvent', 'serve', 'serve', 'archive', 'serve', 'receiveLastAnswer']));

test('a channel is the same as on its server after whatever happens', async () => {
  const step = fc.constantFrom(...(Object.keys(STEPS) as Step[]));
  // The fixed seed gives the same 1000 runs each time, so a failure can be repeated.
  await fc.assert(fc.asyncProperty(fc.array(step, { maxLength: 40 }), play), {
    seed: 16,
    numRuns: 1000,
  });
});

const send: ChannelCommand = {
  type: 'send',
  operationId: 'o1',
  channelId: 'launch',
  text: 'Go',
  recipientAgentId: null,
  replyToMessageId: null,
  attachmentDraftIds: [],
};

test('a sent message counts once the channel shows it, or has failed to', async () => {
  const { store, answers, messages } = await openChannel();
  const sending = store.command(HOST, send, { waitForRefresh: true });
  const outcome = sending.then(
    () => 'shown',
    (error) => error,
  );
  await pause();
  answers.serve();
  answers.receive();
  await pause();
  // The list comes first, then the page.
  answers.serve();
  answers.receive();
  // The list has arrived and the page fails: the command is rejected although the server has
  // message 81, as the count below shows.
  answers.fail();
  expect(await outcome).toBeInstanceOf(ChannelHistoryRefreshError);
  expect(messages).toHaveLength(81);

  const again = store.refreshHistory(HOST, 'launch');
  await pause();
  answers.serve();
  answers.serve();
  // The page's answer alone is let through. The wait ends with it, while the list is still open.
  answers.receive('last');
  await again;
  expect(store.get(HOST).pages.get('launch')?.messages.at(-1)?.sequence).toBe(81);
});

test('a message to a channel where much happens does not wait until it is quiet there', async () => {
  const scene = new Scene();
  await scene.settle();
  const { store, answers } = scene;
  let isSent = false;
  void store.command(HOST, send, { waitForRefresh: true }).then(() => {
    isSent = true;
  });
  for (let news = 0; news < 5; news += 1) {
    await pause();
    answers.serve();
    // News between the answer's making and its arrival: another pass is wanted before the current
    // one ends. The command must settle with a pass that began after it, not with the last one.
    void store.refresh(HOST, 'launch');
    answers.receive();
  }
  expect(isSent).toBe(true);
});

test('an answered question is closed at once, and no earlier one with its id', async () => {
  const { store, answers } = await openChannel();
  const asked = store.get(HOST).pages.get('launch')?.messages.at(-1)?.id ?? '';
  const respond = () => store.respondToPrompt(HOST, 'launch', asked, { q1: ['Yes'] });
  const answered = respond();
  await pause();
  answers.serve();
  answers.receive();
  await answered;
  // The scene's server leaves its prompts unresolved, so the resolution on message 80 was set by
  // the phone. Message 79, with the same request id, stays open.
  const last = store.get(HOST).pages.get('launch')?.messages.slice(-2) ?? [];
  expect(last.map(({ message }) => message.questionPrompt?.resolution)).toEqual([
    null,
    { status: 'answered', responses: { q1: { status: 'answered', answers: ['Yes'] } } },
  ]);
  await expect(respond()).rejects.toThrow('This question is closed');
});

test('nobody waits for a server that has no channels, gives no answer, or has left', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  // These promises stay open for good, so whatever settles below does so without an answer from
  // the server.
  const noAnswer = () => new Promise<never>(() => {});
  const store = new MobileChannelStore(noAnswer, noAnswer);
  store.configure('old', []);
  expect(await store.whenListed('old', 2000)).toMatchObject({ listed: true, channels: [] });
  store.configure('old', CAPABILITIES);
  expect(store.get('old').listed, 'after its update').toBe(false);

  store.configure(HOST, CAPABILITIES);
  store.observe(HOST, 'launch');
  const waiting = store.whenListed(HOST, 2000);
  vi.advanceTimersByTime(2000);
  expect(await waiting).toMatchObject({ listed: false, loading: true });

  const history = store.refreshHistory(HOST, 'launch');
  // The refresh itself still hangs; it is the server's leaving that rejects those who wait for the
  // history.
  store.retainServers(['old']);
  await expect(history).rejects.toThrow(ChannelHistoryRefreshError);
  expect(store.get(HOST)).toMatchObject({ supported: false, loading: false });
  vi.useRealTimers();
});

test('a server that goes back to a version without channels has none', async () => {
  const scene = new Scene();
  const { store } = scene;
  store.observe(HOST, 'launch');
  await scene.settle();
  store.configure(HOST, []);
  const { channels, pages } = store.get(HOST);
  expect([channels.length, pages.size]).toEqual([0, 0]);
});

test('a channel that is shown before its server is listed gets its messages', async () => {
  const scene = new Scene();
  const { store } = scene;
  store.observe(HOST, 'launch');
  // The server's entry goes, but the count of screens that show the channel outlives it. The entry
  // made by the next connection therefore reads the page without another observe.
  store.retainServers([]);
  scene.connect();
  await scene.settle();
  expect(store.get(HOST).pages.get('launch')?.messages).toHaveLength(PAGE_LIMIT);
});
