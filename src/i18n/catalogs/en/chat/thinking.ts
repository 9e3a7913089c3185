import { defineMessages } from '#/source-texts/translate';

/** What an agent thinks and does in a turn. */
export const messages = defineMessages('mobile.chat.thinking', {
  'mobile.chat.thinking.seconds': '{seconds}s',
  'mobile.chat.thinking.minutes': '{minutes}m {seconds}s',
  'mobile.chat.thinking.steps': { one: '{count} step', other: '{count} steps' },
  'mobile.chat.thinking.openHint': 'Shows what the agent thinks and does',
  'mobile.chat.thinking.titleLive': 'Thinking',
  'mobile.chat.thinking.titleDone': 'Thought for {duration}',
  'mobile.chat.thinking.statusLive': '{steps} · {duration}',
  'mobile.chat.thinking.latest': 'Show the latest step',
  'mobile.chat.thinking.empty': 'This answer needed no steps.',
});
