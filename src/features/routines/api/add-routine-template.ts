import { createPersonalRoutineInput, type PersonalRoutineId } from '#/contracts/personal-assistant';
import type { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { currentText } from '#/i18n/text-bundle';
import { phoneTimezone } from '../model/routine-form';

type Agent = Pick<WorkspaceAgent, 'id' | 'serverId'>;
type Actions = Pick<
  ReturnType<typeof useMobileWorkspaceActions>,
  'createAgentRoutine' | 'loadAgentRoutines'
>;

/** "existing": the agent had it already. */
export type TemplateOutcome = 'added' | 'existing';

const inputOf = (templateId: PersonalRoutineId, { id: agentId }: Agent) =>
  createPersonalRoutineInput({
    templateId,
    agentId,
    timezone: phoneTimezone(),
    name: currentText().t(`mobile.personal.routines.${templateId}`),
  });

/** Whatever the user has named it since. */
export async function hasRoutineTemplate(
  templateId: PersonalRoutineId,
  agent: Agent,
  { loadAgentRoutines }: Actions,
): Promise<boolean> {
  const { instruction } = inputOf(templateId, agent);
  const routines = await loadAgentRoutines(agent.id, agent.serverId);
  return routines.some((routine) => routine.instruction === instruction);
}

/**
 * Gives an agent one of the ready-made routines, and never a second copy. Null where it was no longer wanted
 * once the agent's own routines were known.
 */
export async function addRoutineTemplate(
  templateId: PersonalRoutineId,
  agent: Agent,
  actions: Actions,
  isWanted: () => boolean = () => true,
): Promise<TemplateOutcome | null> {
  const isThere = await hasRoutineTemplate(templateId, agent, actions);
  if (!isWanted()) return null;
  if (isThere) return 'existing';
  await actions.createAgentRoutine(inputOf(templateId, agent), agent.serverId);
  return 'added';
}
