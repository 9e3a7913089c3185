import { defineMessages } from '#/source-texts/translate';

/** What comes with an agent or a skill, before somebody adds it. */
export const messages = defineMessages('mobile.more.market', {
  'mobile.more.market.ableTo': 'What it can do',
  'mobile.more.market.can.chat.title': 'Chats with you',
  'mobile.more.market.can.chat.body': 'It tells you when something is done or needs you.',
  'mobile.more.market.can.skills.title': 'Brings skills',
  'mobile.more.market.can.routines.title': 'Works on its own',
  'mobile.more.market.can.apps.title': 'Uses apps',
  'mobile.more.market.can.app.title': 'Gives your agents new tools',
  'mobile.more.market.can.ownBrowser.title': 'Has its own browser',
  'mobile.more.market.can.ownBrowser.body': 'Its sign-ins are separate from those of other agents.',
  'mobile.more.market.can.workspace.title': 'Stays in its own folder',
  'mobile.more.market.can.workspace.body': 'It can’t reach other files on the server.',
  'mobile.more.market.can.skill.title': 'Teaches your agents',
  'mobile.more.market.can.skill.body': 'An agent that has the skill uses it whenever it fits.',
  'mobile.more.market.note.agent': 'Someone else made this agent. Check first what it can do.',
  'mobile.more.market.note.skill': 'Someone else made this skill. Read its instructions first.',
});
