import { defineMessages } from '#/source-texts/translate';

/** Stands in the agent's own chat while it works elsewhere. */
export const messages = defineMessages('mobile.chat.channelWork', {
  'mobile.chat.channelWork.working': 'Working in {channel}',
  'mobile.chat.channelWork.waiting': 'Waiting in {channel}',
  'mobile.chat.channelWork.open': '{label}. Open the channel.',
});
