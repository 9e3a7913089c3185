import { defineMessages } from '#/source-texts/translate';

/** Makes a channel, or changes one. */
export const messages = defineMessages('mobile.channel.form', {
  'mobile.channel.form.create': 'Create',
  'mobile.channel.form.save': 'Save',
  'mobile.channel.form.name': 'Name',
  'mobile.channel.form.namePlaceholder': 'What is the channel about?',
  'mobile.channel.form.invalidName': 'Enter a name. A channel can have up to 100 agents.',
  'mobile.channel.form.title': 'Title',
  'mobile.channel.form.titlePlaceholder': 'A few more words',
  'mobile.channel.form.instructions': 'Instructions',
  'mobile.channel.form.instructionsPlaceholder': 'What all agents here should know',
  'mobile.channel.form.agents': 'Agents',
  'mobile.channel.form.noAgents': 'This server has no agents yet',
  'mobile.channel.form.removeUnavailable': 'Remove an agent that is gone',
  'mobile.channel.form.lead': 'Lead agent',
  'mobile.channel.form.memories': 'Memory',
  'mobile.channel.form.routines': 'Routines',
  'mobile.channel.form.delete': 'Delete channel',
  'mobile.channel.form.deleteTitle': 'Delete this channel?',
  'mobile.channel.form.deleteBody':
    'The channel will disappear from everyone’s list. You can restore it from the deleted channels.',
  'mobile.channel.form.unavailable': 'You can continue once the server is online again.',
  'mobile.channel.form.gone': 'This channel no longer exists.',
  'mobile.channel.form.saveFailed': 'The server could not do this. Try again.',
});
