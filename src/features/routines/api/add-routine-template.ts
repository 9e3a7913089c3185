import { createPersonalRoutineInput, type PersonalRoutineId } from '#/contracts/personal-assistant';
import type { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { currentText } from '#/i18n/text-bundle';
import { phoneLocale } from '#/platform/phone-locale';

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
    timezone: phoneLocale.timeZone(),
    name: currentText().t(`mobile.personal.routines.${templateId}`),
  });

const localInstruction = (templateId: PersonalRoutineId): string =>
  currentText().t(`mobile.personal.routineInstructions.${templateId}`);

/** Whatever the user has named it since. Older apps have given it in English, whatever the language. */
export async function hasRoutineTemplate(
  templateId: PersonalRoutineId,
  agent: Agent,
  { loadAgentRoutines }: Actions,
): Promise<boolean> {
  const instructions = [inputOf(templateId, agent).instruction, localInstruction(templateId)];
  const routines = await loadAgentRoutines(agent.id, agent.serverId);
  return routines.some(({ instruction }) => instructions.includes(instruction));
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
  const input = { ...inputOf(templateId, agent), instruction: localInstruction(templateId) };
  await actions.createAgentRoutine(input, agent.serverId);
  return 'added';
}
