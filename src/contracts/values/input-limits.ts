/**
 * The one table of input limits: forms stop at them, decoders refuse beyond them.
 * Lengths count UTF-16 code units. Where a host's record is checked, a limit must be at least as
 * large as the host's own, or a valid record is refused.
 */
export const INPUT_LIMITS = {
  // Identifiers, agents and messages
  identifier: 128,
  agents: 100,
  agentName: 80,
  agentTitle: 120,
  agentDescription: 2000,
  messageText: 100_000,
  messageRecipients: 100,
  attachments: 10,
  attachmentName: 255,
  mimeType: 255,
  path: 4096,
  avatarUrl: 2048,
  accountName: 120,
  email: 254,
  teamMembers: 100,
  directMessageText: 20_000,

  // Prompts and questions
  promptQuestions: 32,
  promptHeader: 120,
  promptQuestion: 2000,
  promptOptions: 5,
  promptOptionLabel: 120,
  promptOptionDescription: 2000,
  promptAnswerText: 20_000,
  promptAnswersPerQuestion: 10,
  promptAnswersTotalText: 100_000,

  // Agent work and memory
  agentTasks: 50,
  agentTaskTitle: 120,
  agentTaskProgress: 500,
  agentTaskError: 2000,
  agentWaits: 100,
  agentWaitNote: 2000,
  agentMemoryText: 500,
  /** As servers hold them: older ones let people write more. */
  storedMemoryText: 20_000,
  /** The smallest memory limit a user can choose; the others are 128, 256 and 512. */
  agentMemories: 64,
  agentRoutines: 64,
  agentInstructionsFile: 100_000,
  sideQuestionAnswer: 100_000,
  sideQuestionTurns: 20,
  modelName: 160,
  serviceTier: 128,

  // Routines, servers and browsers
  routineName: 256,
  /** With a longer one, no client could read the channel's routines. */
  channelRoutineName: 80,
  routineInstruction: 100_000,
  routineCron: 512,
  routineRunsPage: 100,
  serverName: 120,
  serverNameMin: 2,
  maxPermanentInvites: 5,
  hostname: 253,
  sharedTableName: 128,
  browserUrl: 8192,
  /** The largest scroll distance of one input, in pixels and either direction. */
  browserCoordinate: 100_000,

  // MCP servers
  mcpServers: 32,
  mcpServerName: 80,
  mcpCommand: 4096,
  mcpArgs: 64,
  mcpArgValue: 4096,
  mcpEnvVariables: 64,
  mcpEnvName: 255,
  mcpEnvValue: 8192,
  mcpHeaders: 32,
  mcpHeaderValue: 8192,
  mcpUrl: 2048,
  mcpClientId: 1024,
  mcpScope: 2048,
  signInRelayAddress: 8192,
  mcpErrorText: 2000,
  mcpToolCount: 10_000,

  // Workflows
  workflowTitle: 160,
  workflowNodes: 200,
  workflowEdges: 400,
  workflowStrokes: 500,
  workflowStrokePoints: 2000,
  workflowNodeFields: 32,
  workflowNodeText: 20_000,
  workflowRunsPage: 50,
} as const;

/** The members a server allows when it reports no limit of its own. */
export const DEFAULT_TEAM_MEMBER_LIMIT = 5;

export const AVATAR_IMAGE_LIMITS = { storedBytes: 512 * 1024 } as const;

export const ATTACHMENT_LIMITS = { fileBytes: 10 * 1024 * 1024 } as const;
