import { defineMessages } from '#/source-texts/translate';

/** The browser that one agent uses. */
export const messages = defineMessages('mobile.agent.browserProfile', {
  'mobile.agent.browserProfile.label': 'Browser profile',
  'mobile.agent.browserProfile.shared': 'Shared browser',
  'mobile.agent.browserProfile.own': 'Its own browser',
  'mobile.agent.browserProfile.missing': 'Deleted profile',
  'mobile.agent.browserProfile.new': 'New profile',
  'mobile.agent.browserProfile.manage': 'Manage profiles',
  'mobile.agent.browserProfile.footer':
    'A browser profile keeps its own sign-ins, cookies and tabs. Agents with the same profile share them.',
  'mobile.agent.browserProfile.ownHint':
    'Once this agent uses another browser, it can’t go back to its own.',
  'mobile.agent.browserProfile.saveFailed': 'Could not change the browser profile. Try again.',
});
