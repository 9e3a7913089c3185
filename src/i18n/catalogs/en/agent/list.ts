import { defineMessages } from '#/source-texts/translate';

/** The rows of the list of chats, as a screen reader says them. */
export const messages = defineMessages('mobile.agent.list', {
  'mobile.agent.list.open': 'Open the chat with {name}',
  'mobile.agent.list.openWithTitle': 'Open the chat with {name}, {title}',
  'mobile.agent.list.openPinned': 'Open the pinned chat with {name}',
  'mobile.agent.list.openPinnedWithTitle': 'Open the pinned chat with {name}, {title}',
  'mobile.agent.list.withState': '{label}, {state}',
  'mobile.agent.list.waiting.action.question': 'Answer',
  'mobile.agent.list.waiting.action.approval': 'Review',
  'mobile.agent.list.waiting.action.takeover': 'Take over',
  'mobile.agent.list.waiting.state.question': 'Waiting for your answer',
  'mobile.agent.list.waiting.state.approval': 'Waiting for your approval',
  'mobile.agent.list.waiting.state.takeover': 'Waiting for you in its browser',
});
