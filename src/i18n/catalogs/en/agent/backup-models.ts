import { defineMessages } from '#/source-texts/translate';

/** What an agent runs on when its own model reaches a usage limit. */
export const messages = defineMessages('mobile.agent.backupModels', {
  'mobile.agent.backupModels.title': 'Backup models',
  'mobile.agent.backupModels.valueAutomatic': 'Switches automatically',
  'mobile.agent.backupModels.valueAsk': 'Asks before switching',
  'mobile.agent.backupModels.valueCount': {
    one: '{mode} · {count} model',
    other: '{mode} · {count} models',
  },
  'mobile.agent.backupModels.introAutomatic':
    'When {model} reaches its usage limit, {name} switches to the first backup model that is available.',
  'mobile.agent.backupModels.intro':
    'When {model} reaches its usage limit, {name} asks you before it switches to a backup model.',
  'mobile.agent.backupModels.ask': 'Ask before switching',
  'mobile.agent.backupModels.order': 'Order',
  'mobile.agent.backupModels.empty': 'Add a model that {name} can switch to.',
  'mobile.agent.backupModels.withAccount': '{model} · {account}',
  'mobile.agent.backupModels.unavailable': 'Not available now',
  'mobile.agent.backupModels.moveUp': 'Move {model} up',
  'mobile.agent.backupModels.moveDown': 'Move {model} down',
  'mobile.agent.backupModels.remove': 'Remove {model}',
  'mobile.agent.backupModels.add': 'Add a backup model',
  'mobile.agent.backupModels.note': 'When the limit is reset, {name} goes back to {model}.',
  'mobile.agent.backupModels.search': 'Search models',
  'mobile.agent.backupModels.noMatches': 'No model matches your search.',
  'mobile.agent.backupModels.readFailed': 'Could not load the backup models',
});
