import { defineMessages } from '#/source-texts/translate';

/** The tables that the agents of a server share. */
export const messages = defineMessages('mobile.agent.tables', {
  'mobile.agent.tables.title': 'Shared tables',
  'mobile.agent.tables.reconnect': 'Connect to the server to load the shared tables.',
  'mobile.agent.tables.failed': 'Could not load the shared tables',
  'mobile.agent.tables.empty': 'No shared tables yet',
  'mobile.agent.tables.note': 'All agents on this server can use these tables.',
  'mobile.agent.tables.records': { one: '{count} record', other: '{count} records' },
  'mobile.agent.tables.notCounted': 'Records not counted',
  'mobile.agent.tables.keptBy': 'Maintained by {name}',
  'mobile.agent.tables.keptByDeleted': 'Maintained by a deleted agent',
  'mobile.agent.tables.madeOutside': 'Not made by an agent',
  'mobile.agent.tables.deleteNamed': 'Delete {name}',
  'mobile.agent.tables.deleteTitle': 'Delete {name}?',
  'mobile.agent.tables.deleteBody':
    'The table and its records will be deleted for all agents. You can’t undo this.',
  'mobile.agent.tables.keep': 'Keep',
  'mobile.agent.tables.deleteFailed': 'Could not delete the table',
  'mobile.agent.tables.deleteFailedBody': 'The server could not delete this table. Try again.',
  'mobile.agent.tables.unsupported': 'Update Dovik on this server to see shared tables.',
});
