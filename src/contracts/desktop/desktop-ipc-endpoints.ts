/** One named call between the processes of the desktop app. */
export type IpcEndpoint = {
  /** A window calls a request; the main process sends an event to the windows. */
  kind: 'request' | 'event';
  /**
   * Built by `channelOf` from the group and the name, so `getModelStatus` in `voice` has
   * `voice:get-model-status`. It must be unique over all groups. Renaming an endpoint or its group
   * changes the channel too, unless `APP_CHANNELS` or a special case in `channelOf` holds it in
   * place.
   */
  channel: string;
  /** Only where the endpoint acts on one chosen host: whether it carries more than that choice. */
  scope?: 'payload' | 'empty';
};

/** By group, in order. A star marks an event. */
const ENDPOINT_NAMES = {
  app: `
    getAppInfo getSetupState saveSetup setupState* getAnalyticsPreference getAnalyticsDefault
    analyticsPreference* setAnalyticsPreference getApprovalAutomation approvalAutomation*
    getBusyMessageModePreference setBusyMessageModePreference getAgentDefaults setAgentDefaults
    getAgentMemoryLimitPreference agentMemoryLimitPreference* getDefaultServer setDefaultServer
    getRemoteSessionReusePreference setRemoteSessionReusePreference getRemoteNetworkRoute
    setRemoteNetworkRoute getAppBehaviorPreference setAppBehaviorPreference
    getAppLanguagePreference setAppLanguagePreference appLanguagePreference*
    getAppLogoColorPreference setAppLogoColorPreference appLogoColorPreference*
    getAppAppearancePreference setAppAppearancePreference appAppearancePreference*
    getAppInterfaceSizePreference setAppInterfaceSizePreference appInterfaceSizePreference*
    openSettings* openUpdateSettings* openExternal openUrl getExternalLinkPreference
    setExternalLinkPreference listExternalLinkBrowsers chooseExternalLinkApp externalLinkFallback*
    openChatWindow getChatWindows chatWindows*`,
  maintenance: 'exportDiagnostics',
  providers: `
    setProviderOn connectProvider cancelProviderSignIn refreshAgentProviders restartProvider
    cancelProviderRestart updateProviderCli setProviderApiKey clearProviderApiKey
    getProviderApiKeyState startProviderCodeLogin cancelProviderCodeLogin connectProviderAccount
    cancelProviderAccountSignIn renameProviderAccount removeProviderAccount signOutProvider
    providerUsageResets resetProviderUsage`,
  providerRuntimes: `
    getStatus download cancel measureDownload removeDownload checkForUpdates event*`,
  voice: `
    getModelStatus getModelStatuses prepareModel downloadModel cancelModelDownload removeModel
    getSettings setSettings transcribe setApiKey startStream appendStream finishStream
    cancelStream modelStatus* streamTranscript* getSpeechSettings setSpeechSettings
    getSpeechModelStatus downloadSpeechModel cancelSpeechModelDownload removeSpeechModel speak
    warmSpeech keepRecording speechModelStatus* getServer probeServer setServer serverSettings*`,
  dynamicIsland: `
    getPreference setPreference publishPresentation getPresentation presentation* preference*
    geometry* getBuiltInDisplayGeometry performAction performHaptic action* setInteractive`,
  browserDock: `
    publishPresentation getPresentation presentation* performAction action* setFrame shown*`,
  computerUse: `
    getState openPermissionPane closePermissionHelp getPermissionApp startPermissionAppDrag
    revealPermissionApp highlightPlacement*`,
  macAutomation: 'request',
  backgroundProcesses: 'list stop',
  skills: `
    localList localGet localCreate localRevise localInstall list get getVersion getBySlug listMine
    choosePackage submit listInstalled install uninstall setEnabled requirements agentRequirements
    installAgentRequirements installRequirements requirementsProgress* unusedAgentTools
    removeUnusedTools appList appSetEnabled`,
  customProviders: 'list save delete update',
  providerDetection: 'scanModelServers discoverModels getSettings setSettings scanAgents',
  acpRegistry: 'search installed status install cancel remove',
  customAgents: 'list save delete check usage',
  providerAdmin: `
    startCodeLogin submitCodeLogin cancelCodeLogin startHostSignIn hostSignInStatus
    cancelHostSignIn accounts accountUsage startAccountSignIn accountSignInStatus
    cancelAccountSignIn renameAccount removeAccount usageResets resetUsage signOut
    startRelaySignIn startAccountRelaySignIn relaySignInStatus openRelaySignIn pasteRelaySignIn
    cancelRelaySignIn getApiKeyState setApiKey clearApiKey getRuntimes downloadRuntime
    cancelRuntime checkRuntimeUpdates listCustomProviders saveCustomProvider deleteCustomProvider`,
  messaging: `
    getSlackOverview connectSlackWorkspace disconnectSlackWorkspace reconnectSlackWorkspace
    setSlackEnabled addSlackOrchestrator getDiscordOverview connectDiscordGuild
    disconnectDiscordGuild reconnectDiscordGuild setDiscordEnabled addDiscordOrchestrator
    getDiscordAccess listDiscordRoles setDiscordAccess getTelegramOverview connectTelegramChat
    disconnectTelegramChat reconnectTelegramChat setTelegramEnabled addTelegramOrchestrator
    getWhatsAppOverview startWhatsAppLink getWhatsAppLinkState cancelWhatsAppLink
    disconnectWhatsAppNumber reconnectWhatsAppNumber setWhatsAppEnabled addWhatsAppOrchestrator
    listWhatsAppGroups addWhatsAppSender removeWhatsAppSender answerWhatsAppRequest
    setWhatsAppOwnNumber hostOverview hostConnect hostDisconnect hostReconnect hostSetEnabled
    hostAddOrchestrator hostGetDiscordAccess hostListDiscordRoles hostSetDiscordAccess
    hostGetWhatsAppOverview hostStartWhatsAppLink hostGetWhatsAppLinkState hostCancelWhatsAppLink
    hostDisconnectWhatsAppNumber hostReconnectWhatsAppNumber hostSetWhatsAppEnabled
    hostAddWhatsAppOrchestrator hostListWhatsAppGroups hostAddWhatsAppSender
    hostRemoveWhatsAppSender hostAnswerWhatsAppRequest hostSetWhatsAppOwnNumber`,
  hostAdmin: `
    updateIdentity getReleaseStatus checkRelease getUpdateStatus checkForUpdate startUpdate
    cancelUpdate setUpdateSettings getTimezone setTimezone getAgentMemoryLimit setAgentMemoryLimit
    getMemoryReview setMemoryReview getMachineAlerts setMachineAlerts getPromptCacheTtl
    setPromptCacheTtl getAgentAccess setAgentAccess`,
  githubConnector: `
    status connect cancel disconnect repositories openVerification openInstall changed* hostStatus
    hostConnect hostCancel hostDisconnect hostRepositories hostOpenVerification hostOpenInstall`,
};
/**
 * Follows the keys of `ENDPOINT_NAMES`, so a new group there widens this type without another
 * edit. `IPC_GROUP_PATHS` is keyed by plain text instead: the compiler does not notice a group
 * that has endpoints but no path, and looking it up gives undefined, not the null that stands for
 * nowhere.
 */
export type IpcEndpointGroup = keyof typeof ENDPOINT_NAMES;

/** Channels that are older than the names of their endpoints, all of the group `app`. */
const APP_CHANNELS = new Map([
  ['getAppInfo', 'get-info'],
  ['getBusyMessageModePreference', 'get-busy-message-mode'],
  ['setBusyMessageModePreference', 'set-busy-message-mode'],
  ['getAgentMemoryLimitPreference', 'get-agent-memory-limit'],
  ['agentMemoryLimitPreference', 'agent-memory-limit'],
  ['getRemoteSessionReusePreference', 'get-remote-session-reuse'],
  ['setRemoteSessionReusePreference', 'set-remote-session-reuse'],
  ['getAppBehaviorPreference', 'get-behavior-preference'],
  ['setAppBehaviorPreference', 'set-behavior-preference'],
  ['getAppLanguagePreference', 'get-language-preference'],
  ['setAppLanguagePreference', 'set-language-preference'],
  ['appLanguagePreference', 'language-preference'],
  ['getAppLogoColorPreference', 'get-logo-color-preference'],
  ['setAppLogoColorPreference', 'set-logo-color-preference'],
  ['appLogoColorPreference', 'logo-color-preference'],
  ['getAppAppearancePreference', 'get-appearance-preference'],
  ['setAppAppearancePreference', 'set-appearance-preference'],
  ['appAppearancePreference', 'appearance-preference'],
  ['getAppInterfaceSizePreference', 'get-interface-size-preference'],
  ['setAppInterfaceSizePreference', 'set-interface-size-preference'],
  ['appInterfaceSizePreference', 'interface-size-preference'],
]);

/** Groups of which every endpoint acts on a chosen host, and those where only the "host…" ones do. */
const HOST_GROUPS = ['acpRegistry', 'providerAdmin', 'hostAdmin'];
/**
 * The name decides here: `hostOverview` in `messaging` gets a scope, `getSlackOverview` does not.
 * A new endpoint of these groups that acts on a chosen host has to begin with `host`, or it goes
 * without a scope and nothing reports it.
 */
const PARTLY_HOST_GROUPS = ['messaging', 'githubConnector'];

/** Endpoints that carry the choice of the host and nothing else. */
const EMPTY_SCOPES: Readonly<Record<string, string>> = {
  acpRegistry: 'installed status',
  providerAdmin: 'accounts accountUsage getRuntimes checkRuntimeUpdates listCustomProviders',
  messaging: `
    hostGetWhatsAppOverview hostGetWhatsAppLinkState hostCancelWhatsAppLink
    hostAddWhatsAppOrchestrator`,
  hostAdmin: `
    getReleaseStatus checkRelease getUpdateStatus checkForUpdate cancelUpdate getTimezone
    getAgentMemoryLimit getMemoryReview getMachineAlerts getPromptCacheTtl getAgentAccess`,
  githubConnector: `
    hostStatus hostConnect hostCancel hostDisconnect hostRepositories hostOpenVerification
    hostOpenInstall`,
};

/**
 * Splits on runs of blanks and line breaks, so the lists can wrap freely. Trimming comes first
 * because a list that opens with a line break would otherwise yield an empty first word, which
 * `endpointsOf` would turn into a nameless endpoint.
 */
function words(text: string): string[] {
  return text.trim().split(/\s+/);
}

/**
 * Puts a hyphen before each capital and lowers it: `checkForUpdates` becomes `check-for-updates`.
 * `WhatsApp` counts as one word, so its inner capital is lowered first; `getWhatsAppOverview`
 * would otherwise become `get-whats-app-overview`. Capitals in a row are split letter by letter,
 * which is why an abbreviation has to be written like the `Api` in `setApiKey`, giving
 * `set-api-key`.
 */
function kebabCase(name: string): string {
  return name
    .replace('WhatsApp', 'Whatsapp')
    .replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);
}

/**
 * In `app` the older channels go first: `getAppInfo` gives `app:get-info`, while `saveSetup`, not
 * listed there, gives `app:save-setup`. `providers` borrows the prefix `app` but skips that map,
 * so `connectProvider` gives `app:connect-provider`. As the two groups share a prefix, a name
 * added to one must not produce a channel that the other already has. The remaining groups use
 * their own name, as in `browser-dock:set-frame`.
 */
function channelOf(group: string, name: string): string {
  if (group === 'app') return `app:${APP_CHANNELS.get(name) ?? kebabCase(name)}`;
  return `${group === 'providers' ? 'app' : kebabCase(group)}:${kebabCase(name)}`;
}

/**
 * Decides whether an endpoint gets a `scope` at all. In `HOST_GROUPS` the name plays no part, so
 * `getTimezone` of `hostAdmin` counts; outside both lists a name that begins with `host` means
 * nothing.
 */
function actsOnChosenHost(group: string, name: string): boolean {
  return (
    HOST_GROUPS.includes(group) || (PARTLY_HOST_GROUPS.includes(group) && name.startsWith('host'))
  );
}

/**
 * Turns one word list into endpoints keyed by name. In `githubConnector`, `changed*` becomes the
 * event `changed` on `github-connector:changed`, without a `scope` key, and `hostStatus` becomes a
 * request with the scope `empty`. A name listed twice in a group leaves one entry, the later one,
 * even if just one of them has a star.
 */
function endpointsOf(group: string, names: string): Record<string, IpcEndpoint> {
  // Consulted just for endpoints that act on a chosen host; the fallback serves groups that have
  // none. A name misspelled in `EMPTY_SCOPES` raises no error: its endpoint is simply marked
  // `payload`.
  const empty = words(EMPTY_SCOPES[group] ?? '');
  return Object.fromEntries(
    words(names).map((entry): [string, IpcEndpoint] => {
      // The star has to go before the channel and the scope are worked out, since both use the
      // bare name. Comparing the two forms afterwards tells the kind: they differ where there was
      // a star.
      const name = entry.replace('*', '');
      return [
        name,
        {
          kind: entry === name ? 'request' : 'event',
          channel: channelOf(group, name),
          ...(actsOnChosenHost(group, name) && {
            scope: empty.includes(name) ? 'empty' : 'payload',
          }),
        },
      ];
    }),
  );
}

/**
 * Built once, when the module loads. `Object.fromEntries` forgets which keys it was given, so the
 * cast restores the group names. Endpoint names stay plain text in the type: a misspelled one is
 * not rejected as an unknown key and yields undefined at run time.
 */
export const IPC_ENDPOINTS = Object.fromEntries(
  Object.entries(ENDPOINT_NAMES).map(([group, names]) => [group, endpointsOf(group, names)]),
) as Readonly<Record<IpcEndpointGroup, Readonly<Record<string, IpcEndpoint>>>>;

/**
 * Each of these is found under its own name, `voice` at `voice`. The list also holds groups
 * without an entry in `ENDPOINT_NAMES`, such as `vault`, so neither list can be derived from the
 * other.
 */
const GROUPS_WITH_OWN_PATH = `
  maintenance providerRuntimes voice dynamicIsland browserDock computerUse macAutomation
  backgroundProcesses skills customProviders providerDetection customAgents acpRegistry
  providerAdmin messaging hostAdmin githubConnector onePasswordConnector bitwardenConnector vault
  hostedSites routineFeed routineFlows workflows routineResults store billing records fleet
  emailInbox dbBackup hostedServers localServers marketplaceAgents agentTemplates auth update
  notifications agent browser servers storage agentImport instanceTransfer plugins marketplace host
  events remoteDesktop spendCap quietHours appLock`;
/**
 * These share the path `agent` with the group `agent` itself, so a method name used in one of them
 * should not come back in another. The same holds for `app` and `providers` at the top level, and
 * for `browserInput` beside `browser`.
 */
const GROUPS_OF_AGENT = `
  agentMemories sharedTables agentRoutines channelMemories channelRoutines agentAttachments
  agentFolders agentInstructions agentAdmin mcpServers`;

/**
 * Where a window finds the methods of a group: under this name, at the top level for the empty
 * text, nowhere for null.
 */
export const IPC_GROUP_PATHS: Readonly<Record<string, string | null>> = {
  app: '',
  providers: '',
  ...Object.fromEntries(words(GROUPS_WITH_OWN_PATH).map((group) => [group, group])),
  ...Object.fromEntries(words(GROUPS_OF_AGENT).map((group) => [group, 'agent'])),
  browserInput: 'browser',
  attachmentImports: null,
};

/** The name of an endpoint's method in a window. */
export function groupApiMethodName(name: string, endpoint: Pick<IpcEndpoint, 'kind'>): string {
  // Raises just the first letter, so the event `modelStatus` becomes `onModelStatus`. The name has
  // to come without its star, as the keys of `IPC_ENDPOINTS` do.
  return endpoint.kind === 'request' ? name : `on${name.charAt(0).toUpperCase()}${name.slice(1)}`;
}
