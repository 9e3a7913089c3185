import { defineMessages } from '#/source-texts/translate';

/** An agent that others can use as a template. */
export const messages = defineMessages('mobile.agent.publish', {
  'mobile.agent.publish.title': 'Publish as a template',
  'mobile.agent.publish.reconnect': 'Connect to the server to see the template.',
  'mobile.agent.publish.failed': 'Could not load the template',
  'mobile.agent.publish.published': 'Published',
  'mobile.agent.publish.notPublished': 'Not published',
  'mobile.agent.publish.publishedOn': 'Published on {date}',
  'mobile.agent.publish.contents': 'In the template',
  'mobile.agent.publish.instructions': 'Instructions',
  'mobile.agent.publish.skills': 'Skills',
  'mobile.agent.publish.routines': 'Routines',
  'mobile.agent.publish.noInstructions': 'No instructions',
  'mobile.agent.publish.noSkills': 'No skills',
  'mobile.agent.publish.noRoutines': 'No routines',
  'mobile.agent.publish.andOthers': '{name} and {count} more',
  'mobile.agent.publish.notIncluded':
    'Chats, memories, files and passwords are never part of a template.',
  'mobile.agent.publish.skillsError': 'The skills can’t be published: {reason}',
  'mobile.agent.publish.publish': 'Publish',
  'mobile.agent.publish.publishing': 'Publishing…',
  'mobile.agent.publish.update': 'Update',
  'mobile.agent.publish.updating': 'Updating…',
  'mobile.agent.publish.shareLink': 'Share link',
  'mobile.agent.publish.unpublish': 'Unpublish',
  'mobile.agent.publish.unpublishing': 'Unpublishing…',
  'mobile.agent.publish.unpublishTitle': 'Unpublish this template?',
  'mobile.agent.publish.unpublishBody':
    'People will no longer be able to add agents from its link.',
  'mobile.agent.publish.publishFailed': 'Could not publish the template',
  'mobile.agent.publish.updateFailed': 'Could not update the template',
  'mobile.agent.publish.unpublishFailed': 'Could not unpublish the template',
  'mobile.agent.publish.failedBody': 'The server could not do this. Try again.',
  'mobile.agent.publish.unsupported': 'Update Dovik on this server to publish agents.',
});
