import { defineMessages } from '#/source-texts/translate';

/** The work of a channel that goes on only when the user says how. */
export const messages = defineMessages('mobile.channel', {
  'mobile.channel.loadFailed': 'Could not load the channel. Try again.',
  'mobile.channel.unsupported': 'Update Dovik on this server to use channels.',
  'mobile.channel.actions.none': 'Nothing needs you here',
  'mobile.channel.actions.changeFailed': 'Could not change the task. Try again.',
  'mobile.channel.actions.refreshHistory': 'Load the latest state',
  'mobile.channel.actions.historyStale':
    'What you see may be out of date. Load the latest state before you continue.',
  'mobile.channel.actions.refreshFailed': 'Could not load the latest state. Try again.',
  'mobile.channel.task.task': 'Task',
  'mobile.channel.task.failed': 'Failed',
  'mobile.channel.task.paused': 'Paused',
  'mobile.channel.task.resume': 'Resume',
  'mobile.channel.task.reassign': 'Reassign',
  'mobile.channel.task.cancel': 'Cancel the task',
});
