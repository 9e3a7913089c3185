import { defineMessages } from '#/source-texts/translate';

/** What a channel remembers, and what it does by itself. */
export const messages = defineMessages('mobile.channel.records', {
  'mobile.channel.records.addMemory': 'Add a memory',
  'mobile.channel.records.addRoutine': 'Add a routine',
  'mobile.channel.records.noMemories': 'This channel has no memories yet.',
  'mobile.channel.records.noRoutines': 'This channel has no routines yet.',
  'mobile.channel.records.enabled': 'Active',
  'mobile.channel.records.paused': 'Paused',
  'mobile.channel.records.connect': 'Connect to the server to make changes.',
  'mobile.channel.records.loadFailed': 'Could not load this. Try again.',
  'mobile.channel.records.gone': 'This is no longer in the channel.',
});
