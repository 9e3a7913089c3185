import { defineMessages } from '#/source-texts/translate';

/** An agent that somebody has shared by a link. */
export const messages = defineMessages('mobile.link.template', {
  'mobile.link.template.loading': 'Loading the shared agent',
  'mobile.link.template.creator': 'by {name}',
  'mobile.link.template.notFound.title': 'This agent is no longer shared',
  'mobile.link.template.notFound.description': 'Ask for a new link, then open that.',
  'mobile.link.template.error.loadFailed': 'Could not load the shared agent. Try again.',
  'mobile.link.template.section.skills': 'Skills',
  'mobile.link.template.section.noSkills': 'No skills',
  'mobile.link.template.section.routines': 'Routines',
  'mobile.link.template.section.noRoutines': 'No routines',
  'mobile.link.template.skill.marketplace': 'From the marketplace · Version {version}',
  'mobile.link.template.skill.local': 'Comes with the agent',
  'mobile.link.template.server.title': 'Add it to',
  'mobile.link.template.server.footer': 'You see the servers that you own or administer.',
  'mobile.link.template.server.none':
    'You need a server that you own or administer to add this agent.',
  'mobile.link.template.server.updateRequired': 'Needs an update first',
  'mobile.link.template.install.action': 'Add agent',
  'mobile.link.template.install.pending': 'Adding agent…',
  'mobile.link.template.install.failed': 'Could not add the agent. Try again.',
  'mobile.link.template.install.changed':
    'This agent has changed since you opened the link. Look through it, then add it.',
});
