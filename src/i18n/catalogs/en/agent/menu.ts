import { defineMessages } from '#/source-texts/translate';

/** What can be done with an agent. */
export const messages = defineMessages('mobile.agent.menu', {
  'mobile.agent.menu.markRead': 'Mark as read',
  'mobile.agent.menu.markUnread': 'Mark as unread',
  'mobile.agent.menu.hide': 'Hide',
  'mobile.agent.menu.info': 'Info',
  'mobile.agent.menu.more': 'More',
  'mobile.agent.menu.copyId': 'Copy ID',
  'mobile.agent.menu.duplicate': 'Duplicate',
  'mobile.agent.menu.deleteTitle': 'Delete {name}?',
  'mobile.agent.menu.deleteBody': 'The agent will be deleted from this server.',
  'mobile.agent.menu.deleteFailed': 'Could not delete the agent',
  'mobile.agent.menu.duplicateFailed': 'Could not duplicate the agent',
  'mobile.agent.menu.hideFailed': 'Could not hide the agent',
  'mobile.agent.menu.actionFailed': 'The server could not do this. Try again.',
});
