/*
 * Turns the result of adding or excluding a folder into a sentence for the user. Both functions
 * look at the outcome first: a covered folder is explained by what covers it, a refused one by the
 * reason, and other outcomes give null. Texts are fetched at each call, and paths are cut down to
 * folder names.
 */
import {
  AGENT_FOLDER_LIMIT,
  type AgentExclusionChange,
  type AgentFolderChange,
  agentFolderName,
} from '#/contracts/agents/agent-folders';
import type { MobileKey } from '#/i18n/mobile-translate';
import { currentText } from '#/i18n/text-bundle';

/**
 * A reason added to the contract won't compile until it has a key here.
 */
const COVERED_KEYS = {
  'already-added': 'mobile.agent.folders.alreadyAdded',
  'in-workspace': 'mobile.agent.folders.inWorkspace',
  'in-shared': 'mobile.agent.folders.inShared',
  'in-folder': 'mobile.agent.folders.inFolder',
} as const satisfies Record<NonNullable<AgentFolderChange['coverage']>['reason'], MobileKey>;

/** Why a folder was not added, as a sentence; null when it was. */
export function folderRefusal(change: AgentFolderChange, agent: string): string | null {
  const { t } = currentText();
  const { outcome, path, coverage, refusal } = change;
  const folder = agentFolderName(path);
  if (outcome === 'covered' && coverage) {
    const parent = agentFolderName(coverage.folder);
    return t(COVERED_KEYS[coverage.reason], { agent, folder, parent });
  }
  // Covered without any details: told as added before.
  if (outcome === 'covered') return t('mobile.agent.folders.alreadyAdded', { folder });
  if (outcome !== 'refused') return null;
  switch (refusal) {
    case 'limit':
      return t('mobile.agent.folders.limit', { count: AGENT_FOLDER_LIMIT });
    case 'protected':
      return t('mobile.agent.folders.protected', { folder });
    // Also takes a refusal without a reason, so the user still gets a sentence.
    default:
      return t('mobile.agent.folders.missing', { folder });
  }
}

/** Why a folder was not excluded, as a sentence; null when it was. */
export function exclusionRefusal(change: AgentExclusionChange, agent: string): string | null {
  const { t } = currentText();
  // Without a folder, the path itself counts as the excluded one, and the text says that it is
  // excluded already.
  const { outcome, path, folder: excluded = path, refusal } = change;
  const folder = agentFolderName(path);
  if (outcome === 'covered') {
    return excluded === path
      ? t('mobile.agent.folders.alreadyExcluded', { folder })
      : t('mobile.agent.folders.inExcluded', { folder, parent: agentFolderName(excluded) });
  }
  if (outcome !== 'refused') return null;
  switch (refusal) {
    case 'limit':
      return t('mobile.agent.folders.excludeLimit', { count: AGENT_FOLDER_LIMIT });
    case 'outside':
      return t('mobile.agent.folders.excludeOutside', { agent, folder });
    case 'root':
      return t('mobile.agent.folders.excludeRoot', { folder });
    // As above, an absent reason ends here too.
    default:
      return t('mobile.agent.folders.missing', { folder });
  }
}
