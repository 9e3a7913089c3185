/*
 * Texts for adding an agent from the marketplace, updating it and opening its chat, and for the
 * skills and routines that come with it. The labels that end in "…" stand while adding or updating
 * is under way.
 */
import { defineMessages } from '#/source-texts/translate';

export const messages = defineMessages('mobile.marketplace.agent', {
  'mobile.marketplace.agent.add': 'Add agent',
  'mobile.marketplace.agent.adding': 'Adding agent…',
  'mobile.marketplace.agent.update': 'Update agent',
  'mobile.marketplace.agent.updating': 'Updating agent…',
  'mobile.marketplace.agent.updateAvailable': 'There is a newer version of this agent.',
  'mobile.marketplace.agent.openChat': 'Open chat',
  'mobile.marketplace.agent.skills': 'Skills',
  'mobile.marketplace.agent.skillVersion': 'Version {version}',
  'mobile.marketplace.agent.routines': 'Routines',
  'mobile.marketplace.agent.routineActive': 'Active',
  'mobile.marketplace.agent.routinePaused': 'Paused',
});
