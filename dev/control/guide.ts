/*
 * Keeps one entry for each switch of the development platform, with a sentence about it and sample
 * bodies to send, and turns them into a page of shell commands. The names and the shape of the
 * bodies come from the return types of the switch factories, so a switch without an entry, or an
 * entry without a switch, doesn't compile. The factories are imported as types only, and nothing
 * here calls a switch. The order of the entries is the order of the commands on the page. It is
 * also the order in which the test posts the same bodies to one platform, so an entry must still
 * work after those before it.
 */
import { AGENT_ADMIN_ROUTES } from '#/contracts/team-protocol/features/agents/agent-admin-v1';
import { AGENT_HOST_SETTINGS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-host-settings-v1';
import { WORKFLOWS_ROUTES } from '#/contracts/team-protocol/features/automation/workflows-v1';
import { AGENT_IMPORT_ROUTES } from '#/contracts/team-protocol/features/marketplace/agent-import-v1';
import { CUSTOM_AGENTS_ROUTES } from '#/contracts/team-protocol/features/providers/custom-agents-v1';
import { CUSTOM_PROVIDER_HARNESS_ROUTES } from '#/contracts/team-protocol/features/providers/custom-provider-harness-v1';
import { MCP_ROUTES } from '#/contracts/team-protocol/features/providers/mcp-routes';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { SCENE_NAMES } from '../host/sample/scenes/scenes';
import { MAIN_EMAIL } from '../sample/accounts';
import { HOSTS } from '../sample/hosts';
import { RELEASES } from '../sample/releases';
import { SHARES, shareId } from '../sample/shares';
import { SPEECH_ACCOUNTS } from '../sample/speech-accounts';
import type { accountSwitches } from './account-switches';
import type { hostSwitches } from './host-switches';
import type { marketplaceSwitches } from './marketplace-switches';
import type { pushSwitches } from './push-switches';
import type { signalSwitches } from './signal-switches';
import type { speechSwitches } from './speech-switches';

/**
 * Every switch there is, by name, with the signature that its factory gives it. The chat, browser,
 * work, crowd, administration and connector switches come in through hostSwitches, which spreads
 * them into its own result. A new factory has to be joined here before GUIDE asks for entries for
 * its switches. Names must differ between the factories: two functions of one name would merge
 * into overloads, and Parameters reads only the last of these, so the entry would be checked
 * against one of them alone.
 */
export type Switches = ReturnType<typeof accountSwitches> &
  ReturnType<typeof signalSwitches> &
  ReturnType<typeof hostSwitches> &
  ReturnType<typeof pushSwitches> &
  ReturnType<typeof marketplaceSwitches> &
  ReturnType<typeof speechSwitches>;

/**
 * A switch such as cutSignal takes no argument, so its first parameter comes out as undefined,
 * which is no object. For those this falls back to plain object, and the entry can give {} as its
 * example. For bringHostBack it stays { hostId: string }, and a sample without hostId doesn't
 * compile.
 */
type Sent<Options> = Options extends object ? Options : object;

/**
 * Options is the first parameter of one switch, so the compiler checks each sample against the
 * very function that will receive it. The example is required, which gives each switch at least
 * one command on the page; the samples in "more" are optional and count as none when left out. The
 * sentence in "says" has to stay on one line, because guideText puts a single # before it and a
 * second line would no longer be a shell comment.
 */
type Entry<Options> = {
  says: string;
  /** What has to be sent. */
  example: Sent<Options>;
  /** What else it is good for. */
  more?: Sent<Options>[];
};

/**
 * An entry whose samples are known only as objects. GUIDE has a different type for each name,
 * which a loop over its entries can't use well; guideText and the test give this type to
 * Object.entries and then treat all entries alike. That loses the knowledge of the fields, which
 * is enough for both, since they only pass the samples on as bodies. The strict check has already
 * happened where GUIDE is declared.
 */
export type GuideEntry = Entry<object>;

/**
 * The host that most samples act on. The test signs its phone in to the same one, which is why it
 * can read there what the samples have changed. Entries that need another host name it themselves:
 * endAllWork takes the workshop, letHostSleep and endPlan the boathouse, and the four switches for
 * a new server the lighthouse.
 */
const { hostId } = HOSTS.studio;
/**
 * The start of the samples about one agent. Spreading it makes a new object each time, so fields
 * that an entry adds, such as the routineName of writeAsRoutine, stay out of the others.
 * failNextMessage needs nothing else and uses it as it is. guideText also takes the agentId from
 * here for one of its share pages, so another agent here changes that page as well.
 */
const mira = { hostId, agentId: 'mira' };
const ben = { hostId, email: 'ben@example.com' };

/** What each switch does, for people who try it by hand. */
export const GUIDE: { [Name in keyof Switches]: Entry<Parameters<Switches[Name]>[0]> } = {
  takeHostOffline: { says: 'The host is away until bringHostBack.', example: { hostId } },
  bringHostBack: { says: 'The host is there again.', example: { hostId } },
  restartHost: {
    says: 'Connections, turns and events end, as after a crash.',
    example: { hostId },
  },
  actAsMember: {
    says: 'Another member changes something at their own phone: whatever the app can ask the host for.',
    example: {
      ...ben,
      path: AGENT_ADMIN_ROUTES.update,
      body: { agentId: 'mira', access: 'workspace' },
    },
    more: [
      {
        ...ben,
        path: AGENT_HOST_SETTINGS_ROUTES.update,
        body: { agentId: 'mira', computerUse: false },
      },
      { ...ben, method: 'PATCH', path: '/v1/agents/mira', body: { name: 'Mirabelle' } },
      { ...ben, method: 'DELETE', path: '/v1/agents/mira/memories/memory-monday', body: {} },
      {
        ...ben,
        method: 'PATCH',
        path: '/v1/agents/mira/routines/morning-report',
        body: { name: 'Morning news' },
      },
      { ...ben, method: 'DELETE', path: '/v1/agents/mira/routines/weekly-numbers', body: {} },
      { ...ben, path: CUSTOM_PROVIDER_HARNESS_ROUTES.customDelete, body: { id: 'cellar' } },
      { ...ben, path: CUSTOM_AGENTS_ROUTES.delete, body: { id: 'goose' } },
      { ...ben, path: MCP_ROUTES.remove, body: { mcpServerId: 'mcp-books' } },
      {
        ...ben,
        path: TEAM_API_ROUTES.browser.open,
        body: { url: 'https://museum.example/', ownerAgentId: 'mira', focus: false },
      },
      { ...ben, path: WORKFLOWS_ROUTES.rename, body: { workflowId: 'words', title: 'Words' } },
      {
        ...ben,
        path: WORKFLOWS_ROUTES.startRun,
        body: { workflowId: 'trip', requestId: 'trip-of-ben' },
      },
      { ...ben, path: WORKFLOWS_ROUTES.delete, body: { workflowId: 'sketch' } },
    ],
  },
  changeHostAge: {
    says: 'What the host can do, from the next connection on: "new", "older" or "oldest".',
    example: { hostId, age: 'older' },
  },
  demandNewerApp: {
    says: 'From the next connection on, the host speaks with newer apps only.',
    example: { hostId, on: true },
  },
  approveEverything: {
    says: 'The host approves everything by itself, and no agent can change that.',
    example: { hostId, on: true },
  },
  renameHost: { says: 'As an administrator would.', example: { hostId, name: 'Atelier' } },
  moveHost: { says: 'The host moves to the other signal server.', example: { hostId } },
  changeHostKey: { says: 'A new key, which the old one vouches for.', example: { hostId } },
  showWrongKey: {
    says: 'At its next connection the host shows a key that nobody vouches for.',
    example: { hostId, on: true },
  },
  showSecondFingerprint: {
    says: 'From its next connection on, the signal server adds a foreign certificate.',
    example: { hostId, on: true },
  },

  cutSignal: { says: 'No signal server until mendSignal.', example: {} },
  stallSignal: { says: 'The signal server takes everything and says nothing.', example: {} },
  mendSignal: { says: 'The signal server works again.', example: {} },
  doubleReady: {
    says: 'The signal server tells each phone that comes twice that all is ready.',
    example: { on: true },
  },
  refuseNextHello: {
    says: 'The next phone that comes to the signal server is turned away.',
    example: { code: 'host_busy' },
  },

  spoilNextRequest: {
    says: 'The next request to the host fails; "lost" loses its answer, "answer" gives another. May name a path.',
    example: { hostId, kind: 'error' },
    more: [
      { hostId, kind: 'error', path: AGENT_IMPORT_ROUTES.apply },
      { hostId, kind: 'late', path: AGENT_IMPORT_ROUTES.apply, delayMs: 10_000 },
    ],
  },
  slowTransfers: {
    says: 'Files leave the host no faster than this.',
    example: { hostId, bytesPerSecond: 50_000 },
  },
  slowUploads: {
    says: 'From the next connection on, everything that a phone sends arrives no faster than this.',
    example: { hostId, bytesPerSecond: 100_000 },
  },
  sendEvent: {
    says: 'Tells every phone that is connected to the host.',
    example: { hostId, event: { type: 'memories-changed', agentId: 'mira' } },
  },
  loseEvents: { says: 'The events of the host do not arrive.', example: { hostId, on: true } },
  resetEvents: { says: 'The host says that events may be missing.', example: { hostId } },
  repeatEvents: {
    says: 'The latest events come again, as when their acknowledgements got lost.',
    example: { hostId },
  },
  notifyOpenApps: {
    says: 'Phones get notifications of the host although the app is open on them.',
    example: { hostId, on: true },
  },
  stopPushService: {
    says: 'Notifications wait until the push service works again.',
    example: { on: true },
  },
  doublePushes: { says: 'Each notification reaches its phone twice.', example: { on: true } },
  settleApproval: {
    says: 'As somebody at the host’s own screen would; or "decline".',
    example: { hostId, requestId: 'approval-receipts', decision: 'accept' },
  },
  settleTakeover: {
    says: 'Somebody has done at another device what an agent’s browser needed; or "cancel".',
    example: { hostId, requestId: 'takeover-trains', decision: 'complete' },
  },

  settleQuestion: {
    says: 'Somebody answers a question at another device.',
    example: { hostId, requestId: 'question-version', answers: { answer: ['1.0.1'] } },
  },

  changeTemplate: {
    says: 'Whoever shared the agent has changed it since.',
    example: { templateId: 'FerryGuide_Hamburg2027' },
  },

  playScene: {
    says: `The agent works on its own: ${SCENE_NAMES.map((name) => `"${name}"`).join(', ')}. A message that begins with such a word does the same.`,
    example: { ...mira, scene: 'plan' },
  },
  writeAsMember: {
    says: 'Another member of the host writes to the agent.',
    example: { ...mira, email: 'ben@example.com', text: 'Is the cake still a surprise?' },
  },
  writeAsRoutine: {
    says: 'A routine tells the agent what is due.',
    example: { ...mira, routineName: 'Evening report', text: 'Report in three lines.' },
  },
  writeAsAgent: {
    says: 'Another agent of the host writes to the agent.',
    example: { ...mira, senderAgentId: 'bruno', text: 'The release is tagged.' },
  },
  editFirstWaiting: {
    says: 'Another device begins to rewrite the message that has waited longest, or ends with it.',
    example: { hostId, agentId: 'lea', on: true },
  },
  takeFirstWaiting: {
    says: 'The agent takes up that message at this very moment.',
    example: { hostId, agentId: 'lea' },
  },
  failTurn: {
    says: 'What the agent is at goes wrong.',
    example: { hostId, agentId: 'bruno', error: 'The workspace could not be read.' },
  },
  browseAlone: {
    says: 'An agent goes from page to page by itself.',
    example: { hostId, tabId: 'tab-museum' },
  },
  spoilViews: {
    says: 'The next picture of each live browser is none; with "lost copy", the next text that a phone copies doesn’t arrive.',
    example: { hostId, fault: 'broken frame' },
  },
  endViews: {
    says: 'All live browsers of the host end.',
    example: { hostId, reason: 'The browser has crashed.' },
  },
  fillBrowserProfiles: {
    says: 'The host has so many browser profiles, up to 100.',
    example: { hostId, count: 100 },
  },

  failNextMessage: { says: 'The next message to the agent finds nobody.', example: mira },

  startThread: {
    says: 'An agent begins to work beside its main chat. The words of playScene work here, too.',
    example: { ...mira, text: 'questions' },
  },
  releaseThread: {
    says: 'A thread begins that something held back.',
    example: { hostId, agentId: 'lea', taskId: 'task-stickers' },
  },
  endThread: {
    says: 'What runs in a thread ends as "completed", "failed" or "interrupted".',
    example: { ...mira, taskId: 'task-seating', outcome: 'completed' },
  },
  writeInChannel: {
    says: 'Another member gives an agent something to do, or to ask, in a channel.',
    example: {
      hostId,
      channelId: 'standup',
      agentId: 'priya',
      email: 'ben@example.com',
      text: 'approvals',
    },
  },
  endChannelTask: {
    says: 'The latest work in a channel fails; with "interrupted" it is paused.',
    example: { hostId, channelId: 'festival', outcome: 'failed' },
  },
  runRoutine: {
    says: 'A routine is due, and comes to this: "queued", "running", "needs-attention", "succeeded", "failed", "interrupted" or "cancelled".',
    example: {
      hostId,
      owner: { kind: 'agent', id: 'mira' },
      routineId: 'morning-report',
      status: 'succeeded',
    },
  },
  changeWorkflow: {
    says: 'Another device saves a workflow, with other words in one step.',
    example: {
      hostId,
      workflowId: 'newsletter',
      nodeId: 'write',
      fields: { task: 'Make two short paragraphs of it.' },
    },
  },
  decideWorkflow: {
    says: 'Somebody decides at another device what the latest run of a workflow waits for.',
    example: { hostId, workflowId: 'newsletter', approved: true },
  },
  failNextWorkflowStep: { says: 'The next step of any workflow goes wrong.', example: { hostId } },

  failNextUpdate: {
    says: 'An update of the host goes wrong: "check_failed", "download_failed" or "install_failed".',
    example: { hostId, code: 'install_failed' },
  },
  refuseImported: {
    says: 'An agent of this name is left out of what the host imports.',
    example: { hostId, agent: 'Otto' },
  },
  changeUpdates: {
    says: 'How the host gets its updates, and how far it is.',
    example: { hostId, update: { remoteUpdates: 'disabled' }, release: { method: 'system' } },
    more: [{ hostId, update: { remoteUpdates: 'allowed' }, release: { method: 'self-update' } }],
  },
  endAllWork: {
    says: 'The agents end what they do, and nothing waits for them: a host that waits for that restarts.',
    example: { hostId: HOSTS.workshop.hostId },
  },

  settleSignIn: {
    says: 'Whoever signs a host in to a provider, or to an MCP server by its name, ends on its page: "finish", "refuse" or "run out".',
    example: { hostId, service: 'codex', outcome: 'finish' },
  },

  changeSpending: {
    says: 'The agents have spent so many cents this month, or the cap is another one.',
    example: { hostId, spent: { mira: 820, bruno: 310 } },
    more: [{ hostId, spent: {}, capCents: 2000, hardStop: true, notCounted: ['Codex', 'Cursor'] }],
  },
  slowPasswordManagers: {
    says: 'Sign-ins to 1Password and Bitwarden take until settlePasswordManager.',
    example: { hostId, on: true },
  },
  settlePasswordManager: {
    says: 'The host is signed in to "onePassword" or "bitwarden", or an error says why not.',
    example: { hostId, manager: 'bitwarden', error: 'The master password is wrong.' },
  },
  changeVault: {
    says: 'The vault of the host is "unreadable" or "unavailable", until it is "ready" again.',
    example: { hostId, status: 'unreadable' },
  },
  fillStorage: {
    says: 'The agents of the host have made so many files.',
    example: { hostId, count: 2000 },
  },
  changeConnection: {
    says: 'A Slack workspace, Discord server or Telegram chat is in another state: "removed", "relay_unavailable" …',
    example: { hostId, platform: 'slack', workspaceId: 'T0STUDIO', state: 'relay_unavailable' },
  },
  followTelegramLinks: {
    says: 'Somebody has followed the links to Telegram: the chats are there.',
    example: { hostId },
  },
  expireGitHub: { says: 'GitHub no longer takes the sign-in of the host.', example: { hostId } },
  enterGitHubCode: {
    says: 'Somebody has entered the code of the host at GitHub.',
    example: { hostId },
  },
  chooseRepositories: {
    says: 'The host reaches so many repositories. It lists 500 at most.',
    example: { hostId, count: 512 },
  },
  sendToWebhook: {
    says: 'An event arrives at the address of a routine, which may ignore it.',
    example: {
      hostId,
      owner: { kind: 'agent', id: 'bruno' },
      routineId: 'failed-build',
      eventType: 'build.finished',
      body: { status: 'failed', branch: 'main' },
    },
    more: [
      {
        hostId,
        owner: { kind: 'agent', id: 'bruno' },
        routineId: 'failed-build',
        eventType: 'build.finished',
        body: { status: 'passed' },
      },
    ],
  },

  fillChats: {
    says: 'The host gets agents and channels, until there are so many chats.',
    example: { hostId, count: 1000 },
  },
  fillThreads: {
    says: 'The agents of the host get threads, until there are so many.',
    example: { hostId, count: 500 },
  },
  fillRoutines: {
    says: 'The agents of the host get routines that run so many times a day in all.',
    example: { hostId, count: 1000 },
  },
  fillChannel: {
    says: 'So many messages are written in a channel.',
    example: { hostId, channelId: 'standup', count: 1000 },
  },

  spoilNextAnswer: {
    says: 'The same for the account service. May name a path, a status and a code.',
    example: { kind: 'error' },
  },
  signOut: { says: 'Ends every sign-in of the account.', example: { email: MAIN_EMAIL } },
  joinHost: {
    says: 'Somebody accepts an invitation to the host.',
    example: { hostId, email: 'dana@example.com' },
  },
  letHostSleep: {
    says: 'The account service stops a host that it runs, until somebody wakes it.',
    example: { hostId: HOSTS.boathouse.hostId },
    more: [{ hostId: HOSTS.boathouse.hostId, startMs: 60_000 }],
  },
  endPlan: {
    says: 'The plan of a host that the account service runs has ended: nobody can wake it.',
    example: { hostId: HOSTS.boathouse.hostId },
  },
  orderServer: {
    says: 'An account orders a new server, and has yet to pay for it.',
    example: { serverId: HOSTS.lighthouse.hostId, email: 'lena@example.com' },
  },
  payForServer: {
    says: 'A new server is paid for: the account service sets it up, and adds it to the hosts of its owner.',
    example: { serverId: HOSTS.lighthouse.hostId },
  },
  failServerSetup: {
    says: 'The setup of a new server fails.',
    example: { serverId: HOSTS.lighthouse.hostId },
  },
  removeUnpaidServer: {
    says: 'Nobody has paid for the server in time.',
    example: { serverId: HOSTS.lighthouse.hostId },
  },
  receiveMail: {
    says: 'A mail arrives in the mailbox of an account.',
    example: { email: MAIN_EMAIL, from: 'kim@lighthouse.example' },
    more: [{ email: MAIN_EMAIL, from: 'kim@lighthouse.example', name: 'Kim', subject: 'Lamps' }],
  },
  offerVersion: {
    says: 'There is a newer version of the app.',
    example: { version: RELEASES[0]?.version ?? '' },
  },
  switchFeature: {
    says: 'What the app may offer of the account service: "cloudServers" or "browser".',
    example: { name: 'cloudServers', on: true },
  },

  hearNext: {
    says: 'The speech service hears this once somebody speaks, whatever they say.',
    example: { text: 'Put bread on the list' },
  },
  spoilNextDownload: {
    says: 'The next file of a speech model arrives "damaged", is "broken off", or is "slow".',
    example: { fault: 'damaged' },
  },
  failDictation: {
    says: 'What the speech service says to whoever dictates, or else to the next: an error of its own or of a phone’s recogniser, "closed" or "silent".',
    example: { type: 'quota_exceeded' },
    more: [{ type: 'interrupted' }],
  },
};

/**
 * Links that the caller has made before it asks for the text. guideText puts them on the page as
 * they are and neither makes nor checks them. Since the page says that loading it again signs in
 * another phone, the caller has to come with a new pairing link for each page.
 */
export type GuideLinks = {
  /** Each phone needs one of its own. */
  pairing: string;
  /**
   * Has to lead to the greenhouse host, because the heading above it on the page names that host
   * whatever the link says. It is meant for one account.
   */
  invitation: string;
};

/** The commands that turn the switches at this address, and links to open in the app. */
export function guideText(origin: string, links: GuideLinks): string {
  // One block for each switch: its sentence as a shell comment, a curl line for each sample, and
  // an empty string that ends the block with a line break. spoilNextRequest, with an example and
  // two more samples, gets three curl lines, and its delay of 10_000 is printed as 10000. The name
  // of the entry is the path, and -d makes curl send a POST. The JSON stands between single
  // quotes, so the samples must hold no straight apostrophe: it would end the quotes in the shell.
  // The sentences aren't quoted and may have one.
  const commands = Object.entries<GuideEntry>(GUIDE).map(([name, { says, example, more = [] }]) =>
    [
      `# ${says}`,
      ...[example, ...more].map((one) => `curl -d '${JSON.stringify(one)}' ${origin}/${name}`),
      '',
    ].join('\n'),
  );
  // The ids for the share pages: all names in SHARES, then one more that shareId builds from
  // "photos" and the agent of the samples. They go into the query of the address below without any
  // encoding, so an id must not hold characters that mean something there, such as & or #.
  const shares = [...Object.keys(SHARES), shareId('photos', mira.agentId)];
  // Lists what is in the sample data, not what is running: a host stands here even while it is
  // switched off. People need the ids to put another host into a command. Each line brings its own
  // line break, so the lines are later joined with nothing between them.
  const hosts = Object.values(HOSTS).map((host) => `${host.hostId}  ${host.name}\n`);
  // Only the property names of SPEECH_ACCOUNTS are printed, as they are themselves the keys to
  // enter; what is stored under them doesn't appear on the page. As with the hosts, each line ends
  // itself.
  const speechKeys = Object.keys(SPEECH_ACCOUNTS).map((key) => `${key}\n`);
  // Every part ends with a line break of its own, and joining them with another one leaves exactly
  // one empty line between two parts. A part that is added here has to end the same way, or its
  // heading and the next will stand close together. The whole text ends with a line break, too.
  return [
    ...commands,
    `# The hosts\n${hosts.join('')}`,
    `# Keys of the cloud speech service\n${speechKeys.join('')}`,
    `# Signs in one phone; load this page again for another\n${links.pairing}\n`,
    `# Invites one account to ${HOSTS.greenhouse.name}\n${links.invitation}\n`,
    `# Pages of the app that open when another app shares something\n${shares
      .map((id) => `/incoming-share?id=${id}\n`)
      .join('')}`,
  ].join('\n');
}
