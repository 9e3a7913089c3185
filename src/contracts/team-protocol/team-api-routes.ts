/*
 * Builds the request paths of the team API as one nested table: fixed routes are plain strings,
 * and routes that carry an id are functions. Each id goes through `pathSegment` before it enters a
 * path, so it stays one segment, and a dot id throws while the path is being built. Deeper agent,
 * conversation and screen session paths grow from a shared base builder, so the base and its id
 * check are written once. The builders keep no state and can be called in any order.
 */
import { pathSegment } from './path-segment';

/**
 * Base of the paths below one agent, so its throw for a dot id reaches them all. The id `a/b`
 * gives `/v1/agents/a%2Fb`, with the slash encoded.
 */
const agentPath = (agentId: string) => `/v1/agents/${pathSegment(agentId)}`;
/**
 * Takes the fixed tail first and returns a function that waits for the agent id:
 * `underAgent('queue/edit')('a1')` gives `/v1/agents/a1/queue/edit`. The tail goes in unencoded so
 * that its slashes separate segments, which means it must be a literal and never an id.
 */
const underAgent = (rest: string) => (agentId: string) => `${agentPath(agentId)}/${rest}`;

/**
 * Both ids are checked, the agent's by way of `agentPath`. Both are plain strings, so the compiler
 * does not notice when a caller swaps them.
 */
const memoryPath = (agentId: string, memoryId: string) =>
  `${agentPath(agentId)}/memories/${pathSegment(memoryId)}`;
/**
 * For `a1` and `r1` this gives `/v1/agents/a1/routines/r1`. The test and runs paths add one
 * segment to it.
 */
const routinePath = (agentId: string, routineId: string) =>
  `${agentPath(agentId)}/routines/${pathSegment(routineId)}`;

/**
 * Ends without a slash, so it is a full path of its own and the page and read paths can append
 * theirs.
 */
const directConversationPath = (conversationId: string) =>
  `/v1/direct/conversations/${pathSegment(conversationId)}`;

/**
 * Shared by the fixed screen paths and the session builder, so the `prefix` in the table cannot
 * drift away from the paths that start with it.
 */
const REMOTE_SCREEN = '/v1/remote-screen';
const remoteScreenSessionPath = (sessionId: string) =>
  `${REMOTE_SCREEN}/sessions/${pathSegment(sessionId)}`;

/** The paths of a host's team API. Optional features keep route tables of their own. */
export const TEAM_API_ROUTES = {
  analytics: '/v1/analytics',
  compatibility: '/v1/compatibility',
  identity: '/v1/identity',
  events: '/v1/events',
  me: '/v1/me',
  attachments: '/v1/attachments',
  attachment: (attachmentId: string) => `/v1/attachments/${pathSegment(attachmentId)}`,
  sharedFiles: '/v1/shared-files',
  workspaceFiles: '/v1/workspace-files',
  remoteDesktopUpgrade: '/v1/remote-desktop',
  join: {
    server: '/v1/join',
    account: '/v1/join/account',
    invitationPreview: '/v1/invitations/preview',
  },
  auth: {
    login: '/v1/auth/login',
    account: '/v1/auth/account',
    logout: '/v1/auth/logout',
    password: '/v1/auth/password',
  },
  host: {
    remoteMac: '/v1/host/remote-mac',
    remoteDesktopAccess: '/v1/host/remote-desktop-access',
  },
  messages: {
    search: '/v1/messages/search',
  },
  sidebarLayout: {
    state: '/v1/sidebar-layout',
    actions: '/v1/sidebar-layout/actions',
  },
  respond: {
    prompt: '/v1/prompts/respond',
    approval: '/v1/approvals/respond',
    browserTakeover: '/v1/browser-takeovers/respond',
  },
  agents: {
    generateProfile: '/v1/agents/profile/generate',
    saveProfile: '/v1/agents/profile/save',
    all: '/v1/agents',
    status: '/v1/agents/status',
    usage: '/v1/agents/usage',
    models: '/v1/agents/models',
    conversationReads: '/v1/agents/conversation-reads',
  },
  team: {
    presence: '/v1/team/presence',
    logo: '/v1/team/logo',
    members: '/v1/team/members',
    member: (memberId: string) => `/v1/team/members/${pathSegment(memberId)}`,
    leave: '/v1/team/leave',
    invites: '/v1/team/invites',
    invite: (inviteId: string) => `/v1/team/invites/${pathSegment(inviteId)}`,
    sessions: '/v1/team/sessions',
    session: (sessionId: string) => `/v1/team/sessions/${pathSegment(sessionId)}`,
  },
  direct: {
    threads: '/v1/direct/threads',
    messages: '/v1/direct/messages',
    conversation: directConversationPath,
    // The tail is added after the id has been encoded, so its slash remains a separator: `c1`
    // gives `/v1/direct/conversations/c1/page`.
    conversationPage: (conversationId: string) => `${directConversationPath(conversationId)}/page`,
    conversationRead: (conversationId: string) => `${directConversationPath(conversationId)}/read`,
  },
  browser: {
    open: '/v1/browser/open',
    activate: '/v1/browser/activate',
    navigate: '/v1/browser/navigate',
    reload: '/v1/browser/reload',
    close: '/v1/browser/close',
    tabs: '/v1/browser/tabs',
    control: '/v1/browser/control',
    preview: '/v1/browser/preview',
    visible: '/v1/browser/visible',
    display: '/v1/browser/display',
    load: '/v1/browser/load',
    viewSessions: '/v1/browser/view/sessions',
    viewSession: (viewSessionId: string) =>
      `/v1/browser/view/sessions/${pathSegment(viewSessionId)}`,
  },
  remoteScreen: {
    prefix: REMOTE_SCREEN,
    capabilities: `${REMOTE_SCREEN}/capabilities`,
    setup: `${REMOTE_SCREEN}/setup`,
    test: `${REMOTE_SCREEN}/test`,
    sessions: `${REMOTE_SCREEN}/sessions`,
    session: remoteScreenSessionPath,
    display: `${REMOTE_SCREEN}/display`,
    // Built on the session path, so a dot id throws here too.
    viewer: (sessionId: string) => `${remoteScreenSessionPath(sessionId)}/viewer`,
  },
  agent: {
    one: agentPath,
    analytics: underAgent('analytics'),
    usage: underAgent('usage'),
    skills: underAgent('skills'),
    duplicate: underAgent('duplicate'),
    avatar: underAgent('avatar'),
    conversation: underAgent('conversation'),
    conversationPage: underAgent('conversation-page'),
    conversationRead: underAgent('conversation/read'),
    conversationUnread: underAgent('conversation/unread'),
    messages: underAgent('messages'),
    reactions: underAgent('reactions'),
    interrupt: underAgent('interrupt'),
    failuresAcknowledge: underAgent('failures/acknowledge'),
    queue: underAgent('queue'),
    queueEdit: underAgent('queue/edit'),
    queueCancel: underAgent('queue/cancel'),
    queueSteer: underAgent('queue/steer'),
    queueUpdate: underAgent('queue/update'),
    queueReorder: underAgent('queue/reorder'),
    memories: underAgent('memories'),
    memory: memoryPath,
    routines: underAgent('routines'),
    routine: routinePath,
    // The order of the parameters is the order in the path: agent first, then routine.
    routineTest: (agentId: string, routineId: string) => `${routinePath(agentId, routineId)}/test`,
    routineRuns: (agentId: string, routineId: string) => `${routinePath(agentId, routineId)}/runs`,
  },
} as const;
