import { setTimeout as wait } from 'node:timers/promises';
import type { AgentSummary } from '#/contracts/agents/agent-summary';
import type { CurrentEvent } from '#/contracts/team-protocol/adapters/adapter-base-layer';
import type { RegisteredHost } from '../host-registry';
import { AgentTasks } from './agents/state/agent-tasks';
import { runtimeSnapshot } from './agents/state/runtime-snapshot';
import { Browser } from './browser/browser';
import { ProfileSessions } from './browser/profile-sessions';
import { AgentChat } from './conversation/state/agent-chat';
import { Attachments } from './conversation/state/attachments';
import { OpenRequests } from './conversation/state/open-requests';
import type { Reception, Workplace } from './conversation/state/workplace';
import type { Person } from './hosts/state/people';
import { SidebarLayout } from './hosts/state/sidebar-layout';
import { existing } from './refusal';
import type { AgentContent, HostContent } from './sample/host-content';

export type Pause = (ms: number) => Promise<void>;

/** What the account service and the signal server know of the host, too. */
type Surroundings = {
  registered: RegisteredHost;
  /** Holds files until the host is closed. */
  folder: string;
  people(): Person[];
  /** Tells the phones of all members, also those that are not connected to the host. */
  tellAccounts(): void;
  /** The host goes, and comes back after so long. */
  restart(awayMs: number): void;
};

/** What a host knows. Whoever changes it also tells the phones. */
export class HostState {
  readonly content: HostContent;
  readonly chats: AgentChat[];
  readonly layout: SidebarLayout;
  readonly attachments = new Attachments(() => this.folder);
  readonly requests: OpenRequests;
  /** Speaks a protocol that no app of today knows. */
  needsNewerApp = false;
  /** Whatever its agents want to do, without asking. */
  approvesEverything = false;
  readonly #closed = new AbortController();
  readonly #parts = new Map<unknown, unknown>();
  readonly #otherWorkplaces: (() => readonly Workplace[])[] = [];

  constructor(
    sample: HostContent,
    private readonly surroundings: Surroundings,
    /** Tells every phone, or those of one member. */
    readonly tell: (event: CurrentEvent, memberId?: string) => void,
  ) {
    // Others may start with the same sample.
    const content = structuredClone(sample);
    this.content = content;
    this.chats = content.agents.map((agent) => this.#chatOf(agent));
    this.layout = new SidebarLayout(content, tell);
    this.requests = new OpenRequests(() => this.#workplaces, tell);
    for (const agent of content.agents) this.#waitForPeople(agent);
  }

  /** What one feature keeps; made when it is first asked for. */
  of<Part>(kind: new (host: HostState) => Part): Part {
    const part = (this.#parts.get(kind) as Part | undefined) ?? new kind(this);
    this.#parts.set(kind, part);
    return part;
  }

  get registered(): RegisteredHost {
    return this.surroundings.registered;
  }

  get folder(): string {
    return this.surroundings.folder;
  }

  get people(): Person[] {
    return this.surroundings.people();
  }

  get agents(): AgentSummary[] {
    return this.chats.map(({ agent }) => agent);
  }

  chat(agentId: string): AgentChat {
    const chat = this.chats.find(({ agent }) => agent.id === agentId);
    return existing(chat, 'The host has no such agent.');
  }

  addAgent(agent: AgentSummary, replies: readonly string[]): AgentChat {
    const chat = this.#chatOf({ agent, messages: [], replies });
    this.chats.push(chat);
    this.layout.add(agent.id);
    this.agentsChanged();
    return chat;
  }

  removeAgent(agentId: string): void {
    const chat = this.chat(agentId);
    this.of(AgentTasks).deleteAll(agentId);
    chat.close();
    this.chats.splice(this.chats.indexOf(chat), 1);
    this.layout.remove(agentId);
    this.agentsChanged();
  }

  agentsChanged(): void {
    this.tell({ type: 'agents-changed', agents: this.agents });
  }

  /** Begins something that takes its time, unless the host is closed meanwhile. Gives a way to call it off. */
  begin(work: (pause: Pause) => Promise<void>): () => void {
    const stopped = new AbortController();
    const signal = AbortSignal.any([this.#closed.signal, stopped.signal]);
    work((ms) => wait(ms, undefined, { signal })).catch((error) => {
      if (!signal.aborted) throw error;
    });
    return () => stopped.abort();
  }

  restart(awayMs: number): void {
    this.surroundings.restart(awayMs);
  }

  /** What the account service lists of the host has changed, and phones have to read it again. */
  directoryChanged(): void {
    this.surroundings.tellAccounts();
  }

  /** The host has another name or logo. */
  identityChanged(): void {
    const { hostId: serverId, name: serverName, logoKey: logoVersion } = this.registered;
    this.tell({ type: 'team-identity', serverId, serverName, logoVersion });
  }

  /** Agents also work outside their main conversations. */
  alsoWorkIn(workplaces: () => readonly Workplace[]): void {
    this.#otherWorkplaces.push(workplaces);
  }

  get reception(): Reception {
    return {
      tell: (event) => this.tell(event),
      askForApproval: (approval) => this.requests.askForApproval(approval),
      askForTakeover: ({ url, ...request }) => {
        const { agentId: ownerAgentId, threadId: ownerThreadId } = request;
        const { id: tabId } = this.of(Browser).open({ url, ownerAgentId, ownerThreadId }, true);
        this.requests.askForTakeover({ ...request, tabId });
      },
    };
  }

  /** Whether any agent is in the middle of a turn. */
  get isWorking(): boolean {
    return this.#workplaces.some(({ openTurns }) => openTurns.length > 0);
  }

  /** The latest that an agent has said in a turn. */
  lastWordsOf(turnId: string): string {
    const lines = this.#workplaces.flatMap(({ messages }) => messages);
    const isSaid = (line: (typeof lines)[number]) =>
      line.turnId === turnId && line.author === 'assistant' && !line.itemType;
    return lines.findLast(isSaid)?.text ?? '';
  }

  runtimeSnapshot() {
    const turns = this.#workplaces.flatMap(({ openTurns }) => openTurns);
    return runtimeSnapshot(this.chats, turns, this.requests);
  }

  /** Ends once its pages are closed. */
  close(): Promise<void> {
    this.#closed.abort();
    this.endWork();
    return this.of(ProfileSessions).close();
  }

  /** Nothing goes on, and nothing that waits may begin. */
  endWork(): void {
    for (const chat of this.chats) chat.close();
    // Where one turn ends, the next may begin.
    while (this.isWorking) this.interruptTurns();
  }

  /** No reply goes on after the process that wrote it. */
  interruptTurns(): void {
    for (const workplace of this.#workplaces) workplace.interrupt();
  }

  get #workplaces(): readonly Workplace[] {
    return [...this.chats, ...this.#otherWorkplaces.flatMap((workplaces) => workplaces())];
  }

  #chatOf({ agent, ...content }: AgentContent): AgentChat {
    return new AgentChat(agent, content, this.reception, () => this.agentsChanged());
  }

  /** Some agents of the sample wait for somebody since their latest message. */
  #waitForPeople({ agent, approval, takeover }: AgentContent): void {
    const { conversation } = this.chat(agent.id);
    const { last } = conversation;
    const isWaiting = approval ?? takeover ?? last?.questionPrompt?.resolution === null;
    if (!last?.turnId || !isWaiting) return;
    conversation.activeTurnId = last.turnId;
    const turn = { agentId: agent.id, threadId: conversation.threadId, turnId: last.turnId };
    if (approval) this.requests.askForApproval({ ...approval, ...turn });
    if (takeover) this.requests.askForTakeover({ ...takeover, ...turn });
  }
}
