/*
 * The skills of one agent: their state, and the texts for creating, removing and turning them on
 * or off.
 */
import { defineMessages } from '#/source-texts/translate';

/**
 * Keys with `uninstall` read “Remove” to the user. `uninstallModifiedBody` also warns that files
 * changed in the workspace will be deleted, which `uninstallBody` does not mention. The text adds
 * the “v” itself, so a {version} of 1.2 gives “v1.2 is available”.
 */
export const messages = defineMessages('mobile.agent.skill', {
  'mobile.agent.skill.workspaceFolder': 'Workspace folder',
  'mobile.agent.skill.updateAvailable': 'v{version} is available',
  'mobile.agent.skill.needsRepair': 'Needs repair',
  'mobile.agent.skill.modified': 'Modified',
  'mobile.agent.skill.create': 'Create a skill',
  'mobile.agent.skill.uninstall': 'Remove',
  'mobile.agent.skill.uninstallNamed': 'Remove {name}',
  'mobile.agent.skill.uninstallTitle': 'Remove {name}?',
  'mobile.agent.skill.uninstallBody':
    'Dovik will remove the skill from the agent. The chat history will stay.',
  'mobile.agent.skill.uninstallModifiedBody':
    'This skill was changed in the agent’s workspace. The changed files will be deleted too. The chat history will stay.',
  'mobile.agent.skill.uninstalling': 'Removing…',
  'mobile.agent.skill.uninstallFailed': 'Could not remove {name}',
  'mobile.agent.skill.enableFailed': 'Could not turn on {name}',
  'mobile.agent.skill.disableFailed': 'Could not turn off {name}',
  'mobile.agent.skill.manageUnsupported': 'Update Dovik on this server to change skills here.',
});
