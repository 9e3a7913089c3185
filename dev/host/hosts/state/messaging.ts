/*
 * Keeps the connections of a host to Slack, Discord, Telegram and the like, and the agents that
 * answer there. A connection starts as an opened page with a nonce, and becomes real in `add` once
 * the grant comes back through `complete` or, for Telegram, once `followTelegramLinks` runs.
 * Everything works on the same live lists per platform, which `of` hands out. Later steps such as
 * pausing, renewing or giving a chat its agent look the connection up by platform and workspace
 * and change it in place.
 */
import { randomUUID } from 'node:crypto';
import {
  type DiscordAccess,
  MESSAGING_LIMITS,
  type MessagingConnection,
  type MessagingOverview,
  type MessagingPage,
  type MessagingPlatform,
} from '#/contracts/hosts/messaging-connectors';
import { newAgent } from '../../agents/state/new-agent';
import type { HostState } from '../../host-state';
import { existing, Refusal } from '../../refusal';
import { CONNECTIONS, DISCORD_ROLES } from '../../sample/connectors';

type Place = { platform: MessagingPlatform; workspaceId: string; workspaceName: string };
export type OfWorkspace = { platform: MessagingPlatform; workspaceId: string };

const INSTALL_PAGES: Partial<Record<MessagingPlatform, string>> = {
  slack: 'https://slack.com/oauth/v2/authorize',
  discord: 'https://discord.com/oauth2/authorize',
};

/** What the platform's page gives to whoever has finished it, and to nobody else. */
export const grantOf = (nonce: string) => `grant-${nonce}`;

/** The workspaces and chats of other platforms in which agents answer. */
export class Messaging {
  readonly #connections;
  readonly #discordAccess = new Map<string, DiscordAccess>();
  /** Pages that people have open, by what each of them proves itself with. */
  readonly #opened = new Map<string, Place>();

  constructor(private readonly host: HostState) {
    // Copied deeply, because connections are changed in place and the sample must stay as it was.
    // A host without a sample starts with no connections.
    this.#connections = structuredClone(CONNECTIONS[host.content.name] ?? {});
  }

  overview(platform: MessagingPlatform): MessagingOverview {
    return { connections: this.of(platform) };
  }

  /**
   * Creates the list on first use and returns the list itself and not a copy, so that pushing or
   * splicing what it returns changes the state.
   */
  of(platform: MessagingPlatform): MessagingConnection[] {
    this.#connections[platform] ??= [];
    return this.#connections[platform];
  }

  connect(platform: MessagingPlatform, place: 'group' | 'direct' | null): MessagingPage {
    // Counts the connections of this one platform, before any page is opened.
    if (this.of(platform).length >= MESSAGING_LIMITS.connections) {
      throw new Refusal(409, 'The host has too many connections. Remove one first.');
    }
    if (platform !== 'telegram') {
      const workspaceId = `W${randomUUID().slice(0, 8).toUpperCase()}`;
      return this.#open({ platform, workspaceId, workspaceName: 'Werft & Söhne' });
    }
    const nonce = randomUUID();
    const isGroup = place === 'group';
    // Group chats have negative ids in Telegram, hence the minus sign: at the time 1700000000000 a
    // group gets "-1700000000000" and a direct chat "1700000000000".
    const workspaceId = `${isGroup ? '-' : ''}${Date.now()}`;
    this.#opened.set(nonce, {
      platform,
      workspaceId,
      workspaceName: isGroup ? '港の友だち' : 'Ada',
    });
    // Telegram passes the nonce on to the bot by these parameters: `startgroup` asks for a group
    // first, `start` opens a direct chat.
    const way = isGroup ? 'startgroup' : 'start';
    return { url: `https://t.me/harbour_agents_bot?${way}=${nonce}`, nonce };
  }

  /** The chats themselves tell the host when somebody has followed a link, so that no page has to come back. */
  followTelegramLinks(): void {
    for (const [nonce, place] of this.#opened) {
      if (place.platform !== 'telegram') continue;
      // A Map allows the current entry to be deleted while it is iterated. Without this, the next
      // call would add the same chat again.
      this.#opened.delete(nonce);
      this.add(place);
      // The one agent answers in every chat.
      const known = this.of('telegram').find(({ orchestratorAgentId }) => orchestratorAgentId);
      // Looked up after `add`, so a chat that was only renewed can also supply its own agent. When
      // no Telegram chat has one, the new chat waits with null for `addOrchestrator`.
      this.change({ ...place, orchestratorAgentId: known?.orchestratorAgentId ?? null });
    }
  }

  /**
   * The two keys only find the connection; they are split off so that just the other members are
   * written to it.
   */
  change({ platform, workspaceId, ...members }: OfWorkspace & Partial<MessagingConnection>): void {
    Object.assign(this.#find({ platform, workspaceId }), members);
  }

  /**
   * The page is opened for the same workspace id, so finishing it leads `add` to renew the
   * connection instead of making a second one.
   */
  reconnect({ platform, workspaceId }: OfWorkspace): MessagingPage {
    const { workspaceName } = this.#find({ platform, workspaceId });
    return this.#open({ platform, workspaceId, workspaceName });
  }

  /** A page counts once, and only for what it gave itself. */
  complete(platform: MessagingPlatform, nonce: string, grant: string): { accepted: boolean } {
    const opened = this.#opened.get(nonce);
    // Removed before the check, so that a wrong grant uses the nonce up as well. An unknown nonce
    // leaves `opened` undefined, which equals no platform and is not accepted.
    this.#opened.delete(nonce);
    const accepted = opened?.platform === platform && grant === grantOf(nonce);
    if (accepted) this.add(opened);
    return { accepted };
  }

  /** An agent that answered there alone goes too. */
  disconnect(workspace: OfWorkspace): void {
    const connection = this.#find(workspace);
    const connections = this.of(workspace.platform);
    // Must come before the search below, or the connection would count as another place where the
    // agent answers.
    connections.splice(connections.indexOf(connection), 1);
    const { orchestratorAgentId: agentId } = connection;
    const answersElsewhere = Object.values(this.#connections)
      .flat()
      .some((other) => other.orchestratorAgentId === agentId);
    // The connection may still name an agent that has been removed from the host in the meantime.
    const exists = this.host.agents.some(({ id }) => id === agentId);
    if (agentId && exists && !answersElsewhere) this.host.removeAgent(agentId);
  }

  enable(workspace: OfWorkspace, enabled: boolean): void {
    Object.assign(this.#find(workspace), { enabled, state: enabled ? 'connected' : 'paused' });
  }

  /** Makes the agent that answers; without a workspace, in all chats of the platform. */
  addOrchestrator(platform: MessagingPlatform, workspaceId: string | null): { agentId: string } {
    // Without a workspace the list may be empty, which the refusal below catches before an agent
    // is made.
    const connections = workspaceId ? [this.#find({ platform, workspaceId })] : this.of(platform);
    const [first] = connections;
    if (!first) throw new Refusal(409, 'Connect a chat first.');
    const name = workspaceId ? first.workspaceName : 'Telegram';
    const agent = newAgent({ name, title: 'Answers for the team', avatarHue: 245 });
    this.host.addAgent(agent, ['I read along, and answer when somebody asks.']);
    for (const connection of connections) connection.orchestratorAgentId = agent.id;
    return { agentId: agent.id };
  }

  discordAccess(workspaceId: string): DiscordAccess {
    this.#find({ platform: 'discord', workspaceId });
    // Until somebody sets the access, the first sample role alone is allowed. This default is not
    // stored.
    return this.#discordAccess.get(workspaceId) ?? { allowedRoles: DISCORD_ROLES.slice(0, 1) };
  }

  setDiscordAccess(workspaceId: string, { allowedRoles }: DiscordAccess): DiscordAccess {
    // The result isn't needed; the lookup is here for the check that the connection exists.
    this.#find({ platform: 'discord', workspaceId });
    this.#discordAccess.set(workspaceId, { allowedRoles });
    return { allowedRoles };
  }

  /** Also renews a connection that no longer works. */
  add({ platform, workspaceId, workspaceName }: Place): void {
    const known = this.of(platform).find((one) => one.workspaceId === workspaceId);
    // Holds neither name nor agent, so a renewed connection keeps both.
    const renewed = { state: 'connected', enabled: true, missingScopes: [], retryAt: null };
    if (known) Object.assign(known, renewed);
    else {
      this.of(platform).push({ workspaceId, workspaceName, orchestratorAgentId: null, ...renewed });
    }
  }

  #open(opened: Place): MessagingPage {
    const nonce = randomUUID();
    this.#opened.set(nonce, opened);
    // A platform without an install page gets a null address, but its nonce is registered all the
    // same and can be completed.
    const page = INSTALL_PAGES[opened.platform];
    return { url: page ? `${page}?state=${nonce}` : null, nonce };
  }

  #find({ platform, workspaceId }: OfWorkspace): MessagingConnection {
    const connection = this.of(platform).find((one) => one.workspaceId === workspaceId);
    return existing(connection, 'The connection is no longer there.');
  }
}
