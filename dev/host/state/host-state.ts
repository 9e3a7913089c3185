/*
 * Holds the state of one host in memory: its copy of the sample, a chat for each agent, the
 * sidebar layout, attachments and open requests. The chats, the layout and the requests receive
 * `tell`, so news goes out from where a change happens. Features keep their own state in objects
 * that `of` creates on demand and hands out again.
 */
import type { AgentSummary } from '#/contracts/agents/agent-summary';
import type { CurrentEvent } from '#/contracts/team-protocol/adapters/adapter-base-layer';
import { Refusal } from '../refusal';
import type { AgentContent, HostContent } from '../sample/host-content';
import { AgentChat } from './agent-chat';
import { Attachments } from './attachments';
import { OpenRequests } from './open-requests';
import { runtimeSnapshot } from './runtime-snapshot';
import { SidebarLayout } from './sidebar-layout';

/** What a host knows. Whoever changes it also tells the phones. */
export class HostState {
  readonly content: HostContent;
  readonly chats: AgentChat[];
  readonly layout: SidebarLayout;
  readonly attachments = new Attachments();
  readonly requests: OpenRequests;
  readonly #parts = new Map<unknown, unknown>();

  constructor(
    sample: HostContent,
    /** Tells every phone. */
    readonly tell: (event: CurrentEvent) => void,
  ) {
    // Others may start with the same sample.
    const content = structuredClone(sample);
    this.content = content;
    this.chats = content.agents.map((agent) => this.#chatOf(agent));
    this.layout = new SidebarLayout(content, tell);
    // Comes after the chats because `OpenRequests` searches them while it is being built. It also
    // keeps this very array, so adding and removing agents has to change `chats` in place; a new
    // array would leave the requests looking at old agents.
    this.requests = new OpenRequests(content, this.chats, tell);
  }

  /** What one feature keeps; made when it is first asked for. */
  of<Part>(kind: new (host: HostState) => Part): Part {
    // The class itself is the key. A part is stored only after its constructor has returned, so a
    // constructor that asks for its own class would recurse without end.
    const part = (this.#parts.get(kind) as Part | undefined) ?? new kind(this);
    this.#parts.set(kind, part);
    return part;
  }

  get agents(): AgentSummary[] {
    return this.chats.map(({ agent }) => agent);
  }

  chat(agentId: string): AgentChat {
    const chat = this.chats.find(({ agent }) => agent.id === agentId);
    if (!chat) throw new Refusal(404, 'The host has no such agent.');
    return chat;
  }

  addAgent(agent: AgentSummary, replies: readonly string[]): AgentChat {
    const chat = this.#chatOf({ agent, messages: [], replies });
    this.chats.push(chat);
    // Placed in the layout before the news goes out, so that both agree by the time phones hear of
    // the agent.
    this.layout.add(agent.id);
    this.agentsChanged();
    return chat;
  }

  removeAgent(agentId: string): void {
    const chat = this.chat(agentId);
    chat.close();
    this.chats.splice(this.chats.indexOf(chat), 1);
    this.layout.remove(agentId);
    this.agentsChanged();
  }

  agentsChanged(): void {
    this.tell({ type: 'agents-changed', agents: this.agents });
  }

  #chatOf({ agent, ...content }: AgentContent): AgentChat {
    return new AgentChat(agent, content, this.tell, () => this.agentsChanged());
  }

  runtimeSnapshot() {
    return runtimeSnapshot(this.chats, this.requests);
  }

  close(): void {
    for (const chat of this.chats) chat.close();
  }

  /** No reply goes on after the process that wrote it. */
  interruptTurns(): void {
    for (const chat of this.chats) chat.interrupt();
  }
}
