import { defineMessages } from '#/source-texts/translate';

/** The tab that is about the user. */
export const messages = defineMessages('mobile.start.me', {
  'mobile.start.me.profileHint': 'Opens your profile',
  'mobile.start.me.serverStatus': '{status} · {server}',
  'mobile.start.me.plan': '{plan} plan',

  'mobile.start.me.activity': 'Activity',
  'mobile.start.me.ring.usage': 'Spend cap',
  'mobile.start.me.ring.usageDetail': '{spent} of {cap}',
  'mobile.start.me.ring.routines': 'Routines today',
  'mobile.start.me.ring.routinesDetail': '{done} of {total} succeeded',
  'mobile.start.me.ring.routinesNone': 'Nothing due today',
  'mobile.start.me.ring.routinesUnknown': 'Not loaded yet',
  'mobile.start.me.ring.agents': 'Busy agents',
  'mobile.start.me.ring.agentsDetail': '{done} of {total} working',
  'mobile.start.me.ring.offline': 'The server is not online',
  'mobile.start.me.ring.unknown': 'Not loaded yet',
  'mobile.start.me.ringLabel': '{label}: {value}. {detail}',
  'mobile.start.me.ringLabelUnknown': '{label}: {detail}',

  'mobile.start.me.overview': 'Overview',
  'mobile.start.me.none': '–',
  'mobile.start.me.stat.spend': 'Spent in 30 days',
  'mobile.start.me.stat.estimated': 'Estimated',
  'mobile.start.me.stat.threads': 'Open threads',
  'mobile.start.me.stat.routines': 'Active routines',
  'mobile.start.me.stat.membersLimit': 'Up to {limit}',

  'mobile.start.me.seeAll': 'See all',
  'mobile.start.me.serverSettingsHint': 'Opens the settings of this server',

  'mobile.start.me.computer': 'Server tools',
  'mobile.start.me.serversCount': { one: '{count} server', other: '{count} servers' },
  'mobile.start.me.usage': 'Usage',
  'mobile.start.me.usedPercent': '{percent} of the spend cap used',
  'mobile.start.me.allRoutines': 'All routines',
  'mobile.start.me.routinesActive': { one: '{count} active', other: '{count} active' },

  'mobile.start.me.app': 'App',
  'mobile.start.me.off': 'Off',
  'mobile.start.me.notificationsOff': 'Off',
  'mobile.start.me.personal': 'Personal',
  'mobile.start.me.account': 'Account',
  'mobile.start.me.signOutFailed': 'Could not sign you out. Try again.',
});
