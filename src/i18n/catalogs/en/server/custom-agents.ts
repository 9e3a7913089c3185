import { defineMessages } from '#/source-texts/translate';

/** Commands that a server runs as agents. */
export const messages = defineMessages('mobile.server.customAgents', {
  'mobile.server.customAgents.addTitle': 'Add a custom agent',
  'mobile.server.customAgents.loading': 'Loading custom agents…',
  'mobile.server.customAgents.loadFailed': 'Could not load the custom agents',
  'mobile.server.customAgents.unsupported': 'Update Dovik on this server to use custom agents.',
  'mobile.server.customAgents.gone': 'This custom agent no longer exists.',
  'mobile.server.customAgents.trust':
    'The server runs this command with all the rights of its user account. Only add agents that you trust.',
  'mobile.server.customAgents.preset': 'Template',
  'mobile.server.customAgents.presetHint':
    'Choose an agent to fill in the form, or enter your own.',
  'mobile.server.customAgents.presetOther': 'Other',
  'mobile.server.customAgents.name': 'Name',
  'mobile.server.customAgents.namePlaceholder': 'My agent',
  'mobile.server.customAgents.id': 'ID',
  'mobile.server.customAgents.idHint':
    'Dovik uses this ID for the agent. It can’t be changed later.',
  'mobile.server.customAgents.idPattern':
    'Use lower-case letters, digits, “-” and “_”. Begin with a letter or digit.',
  'mobile.server.customAgents.idBuiltIn':
    '“{id}” belongs to an agent that comes with Dovik. Choose another ID.',
  'mobile.server.customAgents.idTaken': '“{id}” is already in use. Choose another ID.',
  'mobile.server.customAgents.command': 'Command',
  'mobile.server.customAgents.commandHint': 'Enter the program that the server starts.',
  'mobile.server.customAgents.arguments': 'Arguments',
  'mobile.server.customAgents.argumentsHint': 'Enter each argument in its own row.',
  'mobile.server.customAgents.addArgument': 'Add an argument',
  'mobile.server.customAgents.argument': 'Argument {position}',
  'mobile.server.customAgents.removeArgument': 'Remove argument {position}',
  'mobile.server.customAgents.env': 'Environment variables',
  'mobile.server.customAgents.envHint': 'The server passes these to the command.',
  'mobile.server.customAgents.envKeptHint':
    'Saved values are not shown. Leave a value empty to keep it.',
  'mobile.server.customAgents.envValue': 'Value',
  'mobile.server.customAgents.addVariable': 'Add a variable',
  'mobile.server.customAgents.variableName': 'Name of variable {position}',
  'mobile.server.customAgents.variableValue': 'Value of variable {position}',
  'mobile.server.customAgents.removeVariable': 'Remove variable {position}',
  'mobile.server.customAgents.envNameInvalid':
    'Use only letters, digits and “_” in the name of a variable. Do not begin with a digit.',
  'mobile.server.customAgents.envDuplicate': '“{name}” is in the list twice. Remove one of them.',
  'mobile.server.customAgents.envValueRequired': 'Enter a value for each new variable.',
  'mobile.server.customAgents.usagePrompt': 'Usage prompt',
  'mobile.server.customAgents.usagePromptHint':
    'What Dovik sends to ask this agent for its usage. Leave this empty if it can’t tell.',
  'mobile.server.customAgents.usagePromptInvalid':
    'Write the usage prompt on one line, and keep it short.',
  'mobile.server.customAgents.addConfirm': 'Add',
  'mobile.server.customAgents.saveFailed': 'Could not save the custom agent. Try again.',
  'mobile.server.customAgents.remove': 'Remove agent',
  'mobile.server.customAgents.removeTitle': 'Remove {name}?',
  'mobile.server.customAgents.removeBody': 'Agents that use it will need another provider.',
  'mobile.server.customAgents.removeFailed': 'Could not remove the custom agent. Try again.',
});
