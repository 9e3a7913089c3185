import { defineMessages } from '#/source-texts/translate';

/** Model servers that the user adds. */
export const messages = defineMessages('mobile.server.customProviders', {
  'mobile.server.customProviders.title': 'Custom providers',
  'mobile.server.customProviders.description':
    'Use models from your own model server or from another service.',
  'mobile.server.customProviders.loading': 'Loading custom providers…',
  'mobile.server.customProviders.loadFailed': 'Could not load the custom providers',
  'mobile.server.customProviders.modelCount': { one: '{count} model', other: '{count} models' },
  'mobile.server.customProviders.add': 'Add a provider',
  'mobile.server.customProviders.presetHint': 'Choose where the models run.',
  'mobile.server.customProviders.preset.ollama': 'Ollama',
  'mobile.server.customProviders.preset.ollamaDescription': 'Models that run in Ollama',
  'mobile.server.customProviders.preset.lmstudio': 'LM Studio',
  'mobile.server.customProviders.preset.lmstudioDescription': 'Models that run in LM Studio',
  'mobile.server.customProviders.preset.openaiCompatible': 'OpenAI-compatible',
  'mobile.server.customProviders.preset.openaiCompatibleDescription':
    'Any service with an OpenAI-compatible API',
  'mobile.server.customProviders.preset.acp': 'ACP agent',
  'mobile.server.customProviders.preset.acpDescription':
    'An agent that runs as a command on the server',
  'mobile.server.customProviders.agents': 'Agents',
  'mobile.server.customProviders.agentsHint':
    'Add agents of your own in Dovik on the server’s computer.',
  'mobile.server.customProviders.agentsCustomHint':
    'Use any agent that speaks the Agent Client Protocol (ACP).',
  'mobile.server.customProviders.agentsRegistryHint': 'Install agents from the registry.',
  'mobile.server.customProviders.desktopOnly': 'Computer only',
  'mobile.server.customProviders.name': 'Name',
  'mobile.server.customProviders.namePlaceholder': 'My provider',
  'mobile.server.customProviders.id': 'ID',
  'mobile.server.customProviders.idHint':
    'Dovik uses this ID for the provider. It can’t be changed later.',
  'mobile.server.customProviders.idPattern':
    'Use lower-case letters, digits, “-” and “_”. Begin with a letter or digit.',
  'mobile.server.customProviders.idBuiltIn':
    '“{id}” belongs to a provider that comes with Dovik. Choose another ID.',
  'mobile.server.customProviders.idTaken': '“{id}” is already in use. Choose another ID.',
  'mobile.server.customProviders.baseUrl': 'Base URL',
  'mobile.server.customProviders.baseUrlHint':
    'Enter the address that the server uses to reach the service.',
  'mobile.server.customProviders.baseUrlInvalid': 'Enter a full address, such as {example}.',
  'mobile.server.customProviders.baseUrlProtocol': 'Begin the address with http:// or https://.',
  'mobile.server.customProviders.baseUrlCredential':
    'Leave the user name and password out of the address. Use the API key instead.',
  'mobile.server.customProviders.apiKey': 'API key',
  'mobile.server.customProviders.apiKeyPlaceholder': 'Optional',
  'mobile.server.customProviders.apiKeyHint': 'Leave this empty if the service needs no key.',
  'mobile.server.customProviders.models': 'Models',
  'mobile.server.customProviders.modelsHint': 'Add the ID of each model that agents may use.',
  'mobile.server.customProviders.addModel': 'Add a model',
  'mobile.server.customProviders.modelName': 'Name (optional)',
  'mobile.server.customProviders.modelIdLabel': 'ID of model {position}',
  'mobile.server.customProviders.modelNameLabel': 'Name of model {position}',
  'mobile.server.customProviders.removeModel': 'Remove model {position}',
  'mobile.server.customProviders.modelIdRequired': 'Enter an ID for each model.',
  'mobile.server.customProviders.modelIdInvalid':
    'This model ID is too long or has characters that can’t be used. Correct it.',
  'mobile.server.customProviders.modelIdDuplicate':
    '“{id}” is in the list twice. Remove one of them.',
  'mobile.server.customProviders.headers': 'HTTP headers',
  'mobile.server.customProviders.headersHint': 'Add headers only if the service asks for them.',
  'mobile.server.customProviders.addHeader': 'Add a header',
  'mobile.server.customProviders.headerValue': 'Value',
  'mobile.server.customProviders.headerNameLabel': 'Name of header {position}',
  'mobile.server.customProviders.headerValueLabel': 'Value of header {position}',
  'mobile.server.customProviders.removeHeader': 'Remove header {position}',
  'mobile.server.customProviders.headerNameRequired': 'Enter a name for each header.',
  'mobile.server.customProviders.headerNameInvalid':
    'Use only letters, digits and hyphens in the name of a header.',
  'mobile.server.customProviders.headerDuplicate':
    '“{name}” is in the list twice. Remove one of them.',
  'mobile.server.customProviders.headerValueRequired': 'Enter a value for each header.',
  'mobile.server.customProviders.addConfirm': 'Add',
  'mobile.server.customProviders.saveFailed': 'Could not add the provider. Try again.',
  'mobile.server.customProviders.editHint': 'To change this provider, remove it and add it again.',
  'mobile.server.customProviders.runsOn': 'Runs on',
  'mobile.server.customProviders.gone': 'This provider no longer exists.',
  'mobile.server.customProviders.remove': 'Remove provider',
  'mobile.server.customProviders.removeTitle': 'Remove {name}?',
  'mobile.server.customProviders.removeBody':
    'Agents that use its models will need another provider.',
  'mobile.server.customProviders.removeFailed': 'Could not remove the provider. Try again.',
});
