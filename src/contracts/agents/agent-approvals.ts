import { INPUT_LIMITS } from '../values/input-limits';
import { anyOf, listOf, mapOf, nullableOf, recordGuard, textUpTo } from '../values/record-guard';
import { isBoolean, isIdentifier, isRequestId, type RequestId } from '../values/value-guards';

/** Standing permissions that a person can give together with the answer. */
export const APPROVAL_GRANTS = ['hosted-site-updates'] as const;
export type ApprovalGrant = (typeof APPROVAL_GRANTS)[number];

export const isApprovalGrant = anyOf(APPROVAL_GRANTS);

export const APPROVAL_KINDS = ['command', 'file-change', 'permissions'] as const;
export type ApprovalKind = (typeof APPROVAL_KINDS)[number];

/** The access an agent asks for. */
export type ApprovalPermissions = {
  fileSystem: { read: string[]; write: string[] };
  network: boolean;
};

/** The guard of the permissions for lists of so many paths, each of so many characters. */
export function approvalPermissionsGuard(maxPaths: number, maxPathLength: number) {
  const isPathList = listOf(textUpTo(maxPathLength), maxPaths);
  return recordGuard<ApprovalPermissions>({
    fileSystem: recordGuard<ApprovalPermissions['fileSystem']>({
      read: isPathList,
      write: isPathList,
    }),
    network: isBoolean,
  });
}

/** An action that an agent asks a person to accept or decline. */
export type AgentApproval = {
  requestId: RequestId;
  agentId: string;
  threadId: string;
  turnId: string;
  kind: ApprovalKind;
  command: string | null;
  /** The folder the command runs in. */
  cwd: string | null;
  reason: string | null;
  /** The root folder of a file change; null for the agent's workspace. */
  grantRoot: string | null;
  permissions: ApprovalPermissions | null;
  grantOffer?: ApprovalGrant;
};

export const isAgentApproval = recordGuard<AgentApproval>(
  {
    requestId: isRequestId,
    agentId: isIdentifier,
    threadId: isIdentifier,
    turnId: isIdentifier,
    kind: anyOf(APPROVAL_KINDS),
    command: nullableOf(textUpTo(INPUT_LIMITS.messageText)),
    cwd: nullableOf(textUpTo(INPUT_LIMITS.path)),
    reason: nullableOf(textUpTo(INPUT_LIMITS.messageText)),
    grantRoot: nullableOf(textUpTo(INPUT_LIMITS.path)),
    permissions: nullableOf(approvalPermissionsGuard(INPUT_LIMITS.agents, INPUT_LIMITS.path)),
  },
  { grantOffer: isApprovalGrant },
);

/** Whether approvals are accepted without asking. */
export type ApprovalAutomationPreference = {
  defaultAutoApprove: boolean;
  /** By agent id. */
  autoApproveOverrides: Record<string, boolean>;
};

export const DEFAULT_APPROVAL_AUTOMATION_PREFERENCE: ApprovalAutomationPreference = {
  defaultAutoApprove: true,
  autoApproveOverrides: {},
};

export const isApprovalAutomationPreference = recordGuard<ApprovalAutomationPreference>({
  defaultAutoApprove: isBoolean,
  autoApproveOverrides: mapOf(isIdentifier, isBoolean, INPUT_LIMITS.agents),
});

export function agentAutoApprovalEnabled(
  preference: ApprovalAutomationPreference,
  agentId: string,
): boolean {
  return Object.hasOwn(preference.autoApproveOverrides, agentId)
    ? preference.autoApproveOverrides[agentId] === true
    : preference.defaultAutoApprove;
}
