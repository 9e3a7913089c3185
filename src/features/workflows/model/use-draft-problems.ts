import { useServersWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import { useServerAgents } from '#/features/workspace/model/servers/use-server-agents';
import { useText } from '#/i18n/text-bundle';
import { type DraftProblems, draftProblems } from './draft-problems';
import type { WorkflowDraft } from './workflow-draft';

/** What keeps the draft from being saved. Until the server has told all its agents, none of them is missing. */
export function useDraftProblems(draft: WorkflowDraft | null): DraftProblems | null {
  const { t } = useText();
  const serverId = draft?.serverId ?? '';
  const agents = useServerAgents(serverId);
  const isTold = useServersWithAgents().has(serverId);
  return draft && draftProblems(draft, isTold ? agents : null, t);
}
