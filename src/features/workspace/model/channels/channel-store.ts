/*
 * Keeps an entry per server with its channels and loaded pages, and turns calls from screens into
 * requests to that server. A call looks up or makes the entry, sends its request through the
 * injected request function and publishes the outcome into the entry, whose change callback wakes
 * that server's listeners. Listeners and observation counts lie in maps beside the entries, so
 * dropping an entry leaves them for its successor. An answered prompt, a deletion and a command
 * other than read also raise the entry's write count and start a refresh, so the local edit only
 * bridges the time until the server's state is read. Memories, routines and attachments go
 * straight to the server and touch no entry.
 */
import { createListenerSet, type ListenerSet } from '#/base/listener-set';
import type { ChannelCommand } from '#/contracts/channels/channel-commands';
import {
  CHANNEL_CHATS_CAPABILITY,
  CHANNEL_DELETE_CAPABILITY,
  CHANNEL_TASK_CANCEL_CAPABILITY,
  type Channel,
  type ChannelSummary,
} from '#/contracts/channels/channels';
import type { PromptAnswers } from '#/contracts/conversation/question-prompts';
import { CHANNEL_ROUTES } from '#/contracts/team-protocol/features/channels/channel-routes';
import { ignoreResponse } from '#/contracts/values/decoder-helpers';
import { withoutEntries } from '#/shared/lib/read-only-maps';
import type { SourceKey } from '#/source-texts/en';
import { sourceText } from '#/source-texts/source-text';
import { ClockTimer } from '#/team-client/clock';
import { teamChannelsApi } from '#/team-client/requests/channel-and-routine-apis';
import type { TeamApiFunction } from '#/team-client/requests/request-types';
import {
  discardAttachmentDraft,
  uploadAttachmentDraft,
} from '#/team-client/requests/team-api-requests';
import type { ChannelStore, ChannelStoreState } from '../channel-store-types';
import { answeredPromptResolution } from '../conversations/prompt-answers';
import { runTeamRequest } from '../team-request';
import type { HostRequest } from '../workspace-types';
import type { AnswerActions } from '../workspace-value-types';
import { ChannelStoreEntry, NO_CHANNELS } from './channel-entry';
import { channelPageFromHost, mergeOlderChannelPage } from './channel-page-merge';

export { ChannelHistoryRefreshError } from './channel-entry';

const refusal = (key: SourceKey) => new Error(sourceText(key));

/** The channel as the list shows it, after a command has changed it. */
function withChannel(channels: readonly ChannelSummary[], channel: Channel) {
  const held = channels.find(({ id }) => id === channel.id);
  if (!held) {
    // The defaults stand before the spread, so whatever the channel itself carries wins over them.
    return [...channels, { unreadCount: 0, activeTasks: 0, lastMessage: null, ...channel }];
  }
  // An answer can be overtaken by a newer list. With revision 7 held and 6 answered, the same
  // array goes back unchanged; an equal revision is still merged.
  if (channel.revision < held.revision) return channels;
  // The held summary is spread first, so fields that the answer does not carry, such as the unread
  // count, survive.
  return channels.map((other) => (other === held ? { ...held, ...channel } : other));
}

/** Holds the channels of all servers, and changes them. */
export class MobileChannelStore implements ChannelStore {
  readonly #entries = new Map<string, ChannelStoreEntry>();
  /** They outlive the server's entry: a screen may wait for the server to come back. */
  readonly #listeners = new Map<string, ListenerSet<void>>();
  /** So does what is shown: a screen may open before the server is listed. */
  readonly #observed = new Map<string, Map<string, number>>();
  #active = true;

  constructor(
    private readonly request: HostRequest,
    private readonly respondToQuestions: AnswerActions['respondToQuestions'],
    private readonly onList?: (serverId: string, channels: readonly ChannelSummary[]) => void,
  ) {}

  setActive(active: boolean): void {
    // Set before the entries are called, because they read this flag through isActive. They are
    // called for both values.
    this.#active = active;
    for (const entry of this.#entries.values()) void entry.catchUp();
  }

  retainServers(serverIds: readonly string[]): void {
    for (const [serverId, entry] of [...this.#entries]) {
      if (serverIds.includes(serverId)) continue;
      entry.close();
      this.#entries.delete(serverId);
    }
  }

  dispose(): void {
    // Closes and drops each entry. The listeners and observation counts stay, and a later call for
    // a server would make a new entry.
    this.retainServers([]);
  }

  get(serverId: string): ChannelStoreState {
    // Reading makes the entry if there is none, so an unknown server yields the state of a new
    // entry and not undefined.
    return this.#entry(serverId).state;
  }

  subscribe(serverId: string, listener: () => void): () => void {
    return this.#listenersOf(serverId).add(listener);
  }

  whenListed(serverId: string, timeoutMs: number): Promise<ChannelStoreState> {
    // Resolves when the list is there, when the state holds an error, or when the time is up.
    // Running out of time is no rejection, so the caller has to look at listed and error itself.
    return new Promise((resolve) => {
      const timer = new ClockTimer();
      const isKnown = () => this.get(serverId).listed || this.get(serverId).error !== null;
      const end = () => {
        timer.stop();
        unsubscribe();
        resolve(this.get(serverId));
      };
      const unsubscribe = this.subscribe(serverId, () => {
        if (isKnown()) end();
      });
      timer.start(timeoutMs, end);
      // This check has to come last: end uses unsubscribe and stops the timer. Run any earlier, it
      // would meet a constant not yet set, or leave a timer that starts afterwards.
      if (isKnown()) end();
    });
  }

  configure(serverId: string, capabilities: readonly string[]): void {
    const entry = this.#entry(serverId);
    // Without this capability the server counts as listed with no channels, so that whenListed
    // ends at once and does not wait for its timeout.
    if (!capabilities.includes(CHANNEL_CHATS_CAPABILITY)) {
      // It may have gone back to an older version, on which nobody can read what it had.
      entry.publish({ ...NO_CHANNELS, listed: true });
      return;
    }
    // The branch above sets listed for a server without channels, so listed alone can not be
    // carried over; only together with supported does it mean that a real list has come.
    entry.publish({
      supported: true,
      // A server that has been updated has yet to tell its first list.
      listed: entry.state.supported && entry.state.listed,
      canDelete: capabilities.includes(CHANNEL_DELETE_CAPABILITY),
      canCancelTasks: capabilities.includes(CHANNEL_TASK_CANCEL_CAPABILITY),
    });
  }

  observe(serverId: string, channelId: string): () => void {
    this.#entry(serverId).observe(channelId);
    // Makes the returned function count once. A second call would otherwise take away the
    // observation of another screen on the same channel.
    let isObserving = true;
    return () => {
      // Looked up again, since the entry may have been replaced meanwhile. Its successor got the
      // same map of counts, so the number still fits.
      if (isObserving) this.#entry(serverId).unobserve(channelId);
      isObserving = false;
    };
  }

  refresh(serverId: string, channelId?: string): Promise<void> {
    return this.#entry(serverId).refresh(channelId);
  }

  async list(serverId: string): Promise<readonly ChannelSummary[]> {
    // The caller gets this answer as it came, and it is not published. The refresh beside it
    // updates the store and is not waited for.
    const channels = await this.#api(serverId).listChannels();
    void this.refresh(serverId);
    return channels;
  }

  async find(serverId: string, channelId: string): Promise<Channel | null> {
    const channels = await this.list(serverId);
    return channels.find(({ id }) => id === channelId) ?? null;
  }

  refreshHistory(
    serverId: string,
    channelId: string,
    message = sourceText('error.remote.historyRefreshFailed'),
  ): Promise<void> {
    return this.#entry(serverId).refreshHistory(channelId, message);
  }

  async older(serverId: string, channelId: string): Promise<void> {
    const entry = this.#entry(serverId);
    // A page that is not loaded and a page with nothing older look the same here: neither sends a
    // request.
    const cursor = entry.state.pages.get(channelId)?.olderCursor ?? null;
    if (cursor === null) return;
    const older = await this.#api(serverId).readChannel({ channelId, beforeSequence: cursor });
    // The cursor is compared again after the request. If two calls both start at cursor 40 and the
    // first merge moves it to 20, the second finds 20 and leaves the page alone, so nothing is
    // added twice.
    entry.changePage(channelId, (page) =>
      page.olderCursor === cursor ? mergeOlderChannelPage(page, channelPageFromHost(older)) : page,
    );
  }

  async respondToPrompt(
    serverId: string,
    channelId: string,
    messageId: string,
    answers: PromptAnswers,
  ): Promise<void> {
    const entry = this.#entry(serverId);
    const page = entry.state.pages.get(channelId);
    const asked = page?.messages.find(({ id }) => id === messageId);
    const { questionPrompt, turnId } = asked?.message ?? {};
    // The comparison with null is strict on purpose: a missing message or one without a prompt
    // gives undefined, and so is not open.
    const isOpen = questionPrompt?.resolution === null && !asked?.superseded;
    if (!isOpen || asked?.author.kind !== 'agent' || page?.channel.archived) {
      throw refusal('error.remote.formUnavailable');
    }
    const { requestId } = questionPrompt;
    const question = { agentId: asked.author.id, turnId, requestId };
    await this.respondToQuestions(serverId, question, answers);
    // Reached only once the server has taken the answers. If the request fails, the count, the
    // page and the prompt stay as they were.
    entry.writes += 1;
    entry.changePage(channelId, (current) => ({
      ...current,
      messages: current.messages.map((shown) => {
        const { questionPrompt } = shown.message;
        // The page may have changed during the request. A prompt that has been resolved meanwhile
        // keeps that resolution.
        if (shown.id !== asked.id || questionPrompt?.resolution !== null) return shown;
        const resolution = answeredPromptResolution(questionPrompt.questions, answers);
        const message = { ...shown.message, questionPrompt: { ...questionPrompt, resolution } };
        return { ...shown, message };
      }),
    }));
    void entry.refresh();
  }

  async command(
    serverId: string,
    command: ChannelCommand,
    { waitForRefresh = false, onTaken }: { waitForRefresh?: boolean; onTaken?(): void } = {},
  ): Promise<Channel> {
    const entry = this.#entry(serverId);
    if (!entry.state.supported) throw refusal('error.remote.channelsUnsupported');
    const { channelId } = command;
    // Remembered as an object, not only by its ID, so that a read can tell below whether the
    // summary is still the very same one.
    const before = entry.state.channels.find(({ id }) => id === channelId);
    const channel = await this.#api(serverId).channelCommand(command);
    // Runs as soon as the server has answered, before the store changes or a refresh is awaited,
    // and also when the entry is no longer valid. It does not run when the request fails.
    onTaken?.();
    if (!entry.valid) return channel;
    // Taken from the state only now, as both may have been replaced while the request was on its
    // way.
    const { channels, pages } = entry.state;
    if (command.type === 'read') {
      // With a page loaded through 12, reading through 12 clears the count and reading through 10
      // leaves it. Without a page the limit is infinite, so no count is cleared on a guess.
      const through = pages.get(channelId)?.throughSequence ?? Number.POSITIVE_INFINITY;
      // A list that has come meanwhile knows better.
      if (before?.unreadCount && command.throughSequence >= through) {
        entry.publish({
          channels: channels.map((other) =>
            other === before ? { ...before, unreadCount: 0 } : other,
          ),
        });
      }
      return channel;
    }

    entry.writes += 1;
    entry.publish({ channels: withChannel(channels, channel) });
    const isTaskCommand = ['resume', 'reassign', 'cancel'].includes(command.type);
    // A caller that waits after sending gets the history only if the channel is observed, while a
    // task command fetches it in either case and with a message of its own. What remains refreshes
    // the entry, even if nobody waits for it.
    if (waitForRefresh && command.type === 'send' && entry.isObserved(channelId)) {
      await this.refreshHistory(serverId, channelId);
    } else if (waitForRefresh && isTaskCommand) {
      const message = sourceText('error.remote.taskHistoryRefreshFailed');
      await this.refreshHistory(serverId, channelId, message);
    } else {
      const refresh = entry.refresh();
      if (waitForRefresh) await refresh;
    }
    return channel;
  }

  async markAllRead(serverId: string, operationId: () => string): Promise<void> {
    const entry = this.#entry(serverId);
    const unread = entry.state.channels.filter(({ unreadCount }) => unreadCount > 0);
    if (!entry.state.supported || unread.length === 0) return;
    // One channel that fails does not stop the others. The first failure, in the order of the
    // channels, is thrown after the refresh.
    const outcomes = await Promise.allSettled(
      unread.map(async ({ id: channelId }) => {
        // The newest sequence is asked of the server, because a channel in the list need not have
        // a page loaded here.
        const { throughSequence } = await this.#api(serverId).readChannel({ channelId });
        const read = { type: 'read', operationId: operationId(), channelId } as const;
        await this.command(serverId, { ...read, throughSequence });
      }),
    );
    // Needed for channels without a loaded page, whose count the read command leaves as it is.
    await entry.refresh();
    const failure = outcomes.find((outcome) => outcome.status === 'rejected');
    if (failure) throw failure.reason;
  }

  async delete(serverId: string, channelId: string): Promise<void> {
    const entry = this.#entry(serverId);
    if (!entry.state.canDelete) throw refusal('error.remote.channelDeleteUnsupported');
    await this.request('POST', CHANNEL_ROUTES.delete, ignoreResponse, { channelId }, serverId);
    entry.writes += 1;
    // Read after the request, so that changes published meanwhile are not undone by the filtered
    // copies.
    const { channels, pages } = entry.state;
    entry.publish({
      channels: channels.filter(({ id }) => id !== channelId),
      pages: withoutEntries(pages, [channelId]),
    });
    void entry.refresh();
  }

  // Requests that change nothing here: the server tells of it in an event.

  readonly memories: ChannelStore['memories'] = (serverId, channelId) =>
    this.#api(serverId).listChannelMemories(channelId);

  readonly routines: ChannelStore['routines'] = (serverId, channelId) =>
    this.#api(serverId).listChannelRoutines(channelId);

  readonly saveMemory: ChannelStore['saveMemory'] = async (serverId, channelId, text, memoryId) => {
    const api = this.#api(serverId);
    // An undefined or empty memoryId creates a memory; any other value updates the one it names.
    return memoryId
      ? api.updateChannelMemory({ channelId, text, memoryId })
      : api.createChannelMemory({ channelId, text });
  };

  readonly deleteMemory: ChannelStore['deleteMemory'] = async (serverId, channelId, memoryId) => {
    await this.#api(serverId).deleteChannelMemory({ channelId, memoryId });
  };

  readonly createRoutine: ChannelStore['createRoutine'] = (serverId, input) =>
    this.#api(serverId).createChannelRoutine(input);

  readonly updateRoutine: ChannelStore['updateRoutine'] = (serverId, input) =>
    this.#api(serverId).updateChannelRoutine(input);

  readonly deleteRoutine: ChannelStore['deleteRoutine'] = async (
    serverId,
    channelId,
    routineId,
  ) => {
    await this.#api(serverId).deleteChannelRoutine({ channelId, routineId });
  };

  readonly testRoutine: ChannelStore['testRoutine'] = async (serverId, channelId, routineId) => {
    await this.#api(serverId).testChannelRoutine({ channelId, routineId });
  };

  readonly upload: ChannelStore['upload'] = async (serverId, file, onProgress) => {
    // The progress callback is bound into a request function made for this upload alone; other
    // callers pass none.
    const request = this.#requestTo(serverId, onProgress);
    const attachment = await runTeamRequest(uploadAttachmentDraft(request, file));
    return { ...attachment, previewUrl: null };
  };

  readonly discard: ChannelStore['discard'] = async (serverId, attachmentId) => {
    await runTeamRequest(discardAttachmentDraft(this.#requestTo(serverId), attachmentId));
  };

  #requestTo(serverId: string, onProgress?: (fraction: number) => void): TeamApiFunction {
    // Puts the server between body and upload, which is where the host request expects it.
    return (method, route, decode, body, upload) =>
      this.request(method, route, decode, body, serverId, upload, onProgress);
  }

  #api(serverId: string) {
    return teamChannelsApi(this.#requestTo(serverId));
  }

  #listenersOf(serverId: string): ListenerSet<void> {
    const listeners = this.#listeners.get(serverId) ?? createListenerSet<void>();
    this.#listeners.set(serverId, listeners);
    return listeners;
  }

  #entry(serverId: string): ChannelStoreEntry {
    const held = this.#entries.get(serverId);
    if (held) return held;
    const { listChannels, readChannel } = this.#api(serverId);
    // The map is stored here and handed to the entry itself, not as a copy, so a later entry for
    // this server starts with the channels that screens still observe.
    const observed = this.#observed.get(serverId) ?? new Map<string, number>();
    this.#observed.set(serverId, observed);
    const entry = new ChannelStoreEntry(
      {
        listChannels,
        readChannel,
        onList: (channels) => this.onList?.(serverId, channels),
        // The listeners are looked up at each change, so those that subscribe after the entry was
        // made hear of it too.
        onChange: () => this.#listenersOf(serverId).tell(),
        isActive: () => this.#active,
      },
      observed,
    );
    this.#entries.set(serverId, entry);
    return entry;
  }
}
