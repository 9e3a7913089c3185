/*
 * Keeps a host's MCP servers, which of them are signed in, and the apps used for signing in.
 * Sign-ins and apps are stored by the server's id, so removing a server has to clear both. No
 * server is contacted: a test derives its result from the config and the recorded sign-ins.
 * Methods that need a saved server go through one lookup, which refuses an unknown id.
 */
import { setTimeout as wait } from 'node:timers/promises';
import {
  createMcpServerId,
  type McpServerConfig,
  type McpTestResult,
  mcpConfigErrors,
} from '#/contracts/providers/mcp-servers';
import type { McpSignInAppState, McpSignInState } from '#/contracts/providers/sign-in-relay';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { existing, Refusal } from '../../refusal';
import {
  MCP_SERVERS,
  NEEDS_SIGN_IN,
  SIGNED_IN,
  SLOW_MCP_SERVER,
  WRONG_KEY,
} from '../../sample/mcp-servers';

export type SignInApp = { clientId: string; clientSecret: string | null; scope: string };

const TOOLS = 12;
const SLOW_MS = 5000;

/** The tool servers that a host's agents can use. */
export class McpServers {
  readonly #servers = structuredClone(MCP_SERVERS);
  readonly #signedIn = new Set(SIGNED_IN);
  /** By the server; their secrets stay here. */
  readonly #apps = new Map<string, NonNullable<McpSignInAppState['app']>>();

  get list(): McpServerConfig[] {
    return this.#servers;
  }

  save(config: McpServerConfig): McpServerConfig[] {
    // Only the first problem is reported; without any, the destructured value is undefined.
    const [problem] = Object.values(mcpConfigErrors(config));
    if (problem) throw new Refusal(400, problem);
    // The server itself is left out, so it can be saved under its own name. Case does not count:
    // "Docs" and "docs" clash.
    const isTaken = this.#servers.some(
      ({ id, name }) => id !== config.id && name.toLowerCase() === config.name.toLowerCase(),
    );
    if (isTaken) throw new Refusal(409, 'Another server has this name.');
    // A config without an id is a new server. Only then does the limit apply, and the created id
    // replaces the empty one because it comes last in the spread.
    if (config.id) Object.assign(this.#find(config.id), config);
    else if (this.#servers.length < INPUT_LIMITS.mcpServers) {
      this.#servers.push({ ...config, id: createMcpServerId() });
    } else throw new Refusal(409, 'The host has too many servers. Remove one first.');
    return this.#servers;
  }

  remove(serverId: string): McpServerConfig[] {
    // The lookup throws for an unknown id before splice runs. An index of -1 would remove the last
    // server instead.
    this.#servers.splice(this.#servers.indexOf(this.#find(serverId)), 1);
    this.#signedIn.delete(serverId);
    this.#apps.delete(serverId);
    return this.#servers;
  }

  enable(serverId: string, enabled: boolean): McpServerConfig[] {
    this.#find(serverId).enabled = enabled;
    return this.#servers;
  }

  /** Also for a server that nobody has saved yet. */
  async test({ id, url, env, headers }: McpServerConfig): Promise<McpTestResult> {
    if (url === SLOW_MCP_SERVER) await wait(SLOW_MS);
    // The check for an empty url comes first because `new URL` throws on one.
    if (url && new URL(url).hostname.endsWith('.invalid')) {
      return { toolCount: 0, error: 'The server does not answer.' };
    }
    if ([...env, ...headers].some(({ value }) => value.endsWith(WRONG_KEY))) {
      return { toolCount: 0, error: '401 Unauthorized: the key is not valid.' };
    }
    // Comes last, so an unreachable host or a wrong key is reported before a missing sign-in.
    return NEEDS_SIGN_IN.includes(url) && !this.#signedIn.has(id)
      ? { toolCount: 0, error: 'This MCP server needs you to sign in first.' }
      : { toolCount: TOOLS, error: null };
  }

  get signIns(): McpSignInState[] {
    return this.#servers
      .filter(({ transport }) => transport === 'http')
      .map(({ id: mcpServerId, url }) => {
        const signedIn = this.#signedIn.has(mcpServerId);
        // False as soon as the server is signed in, so the two flags are never both true.
        return { mcpServerId, signedIn, needsSignIn: !signedIn && NEEDS_SIGN_IN.includes(url) };
      });
  }

  /** Gives the number of tools that are there now. An app of the marketplace signs in before it is saved. */
  signIn({ id }: McpServerConfig): number {
    // Without an id there is nothing to record, but the number of tools is returned all the same.
    // An id that is not in the list is refused.
    if (id) this.#signedIn.add(this.#find(id).id);
    return TOOLS;
  }

  signOut(serverId: string): McpSignInState[] {
    this.#signedIn.delete(this.#find(serverId).id);
    return this.signIns;
  }

  signInApp(serverId: string): McpSignInAppState {
    const { id } = this.#find(serverId);
    return { redirectUrl: 'https://studio.example/mcp/return', app: this.#apps.get(id) ?? null };
  }

  /** Without a new secret, the old one stays. */
  saveSignInApp(serverId: string, { clientId, clientSecret, scope }: SignInApp): McpSignInAppState {
    if (!clientId.trim()) throw new Refusal(400, 'Enter the client id of the app.');
    // The secret itself is not stored, only whether there is one. With null, an app that had a
    // secret stays at true, and a new app gets false.
    const secretSaved = clientSecret !== null || (this.#apps.get(serverId)?.secretSaved ?? false);
    // The lookup runs before the set, so no app is stored for a server that does not exist.
    this.#apps.set(this.#find(serverId).id, { clientId, secretSaved, scope });
    return this.signInApp(serverId);
  }

  removeSignInApp(serverId: string): McpSignInAppState {
    this.#apps.delete(serverId);
    return this.signInApp(serverId);
  }

  #find(serverId: string): McpServerConfig {
    const server = this.#servers.find(({ id }) => id === serverId);
    return existing(server, 'The server is no longer there.');
  }
}
