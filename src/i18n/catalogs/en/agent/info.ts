import { defineMessages } from '#/source-texts/translate';

/** The pages about one agent. */
export const messages = defineMessages('mobile.agent.info', {
  'mobile.agent.info.usage.title': 'Usage',
  'mobile.agent.info.usage.agentTitle': 'Usage · {name}',
  'mobile.agent.info.usage.reconnect': 'Connect to the server to load the usage.',
  'mobile.agent.info.usage.failed': 'Could not load the usage',
  'mobile.agent.info.memories.title': 'Memory',
  'mobile.agent.info.memories.reconnect': 'Connect to the server to load the memories.',
  'mobile.agent.info.memories.failed': 'Could not load the memories',
  'mobile.agent.info.routines.title': 'Routines',
  'mobile.agent.info.routines.reconnect': 'Connect to the server to load the routines.',
  'mobile.agent.info.routines.failed': 'Could not load the routines',
  'mobile.agent.info.skills.title': 'Skills',
  'mobile.agent.info.skills.reconnect': 'Connect to the server to load the skills.',
  'mobile.agent.info.skills.failed': 'Could not load the skills',
  'mobile.agent.info.files.title': 'Files',
  'mobile.agent.info.files.failed': 'Could not load the files',
  'mobile.agent.info.reconnectToSave': 'Connect to the server to save your changes.',
  'mobile.agent.info.noMemories': 'No memories yet',
  'mobile.agent.info.addMemory': 'Add a memory',
  'mobile.agent.info.memory.failed': 'Could not load this memory',
  'mobile.agent.info.memoryGone': 'This memory no longer exists.',
  'mobile.agent.info.memory.inclusion.label': 'When the agent uses it',
  'mobile.agent.info.memory.inclusion.essential': 'Always in mind',
  'mobile.agent.info.memory.inclusion.searchable': 'Looked up when needed',
  'mobile.agent.info.memory.inclusion.automatic': 'Let the agent decide',
  'mobile.agent.info.memory.inclusion.explanation':
    'The agent always has some memories in mind and looks up the others when it needs them.',
  'mobile.agent.info.memory.inclusion.capacity':
    'The ones it always has in mind take up {used} of {total}.',
  'mobile.agent.info.memory.inclusion.full':
    'There is no room for it. Set another memory to “Looked up when needed”, then try again.',
  'mobile.agent.info.memory.inclusion.userControlled':
    'You chose this. The agent does not change it.',
  'mobile.agent.info.memory.inclusion.agentControlled':
    'The agent decides this, and may change it.',
  'mobile.agent.info.noRoutines': 'No routines yet',
  'mobile.agent.info.addRoutine': 'Add a routine',
  'mobile.agent.info.routineActive': 'Active',
  'mobile.agent.info.routinePaused': 'Paused',
  'mobile.agent.info.routine.failed': 'Could not load this routine',
  'mobile.agent.info.routineGone': 'This routine no longer exists.',
  'mobile.agent.info.noSkills': 'No skills yet',
  'mobile.agent.info.skillsUnsupported': 'Update Dovik on this server to use skills.',
  'mobile.agent.info.skillsManaged': 'The skills of this agent are managed on the server.',
  'mobile.agent.info.skillsAddOnComputer':
    'Tap + to create a skill together with this agent, or find one in the marketplace.',
  'mobile.agent.info.filesUnsupported': 'Update Dovik on this server to manage files here.',
});
