import { defineMessages } from '../../translate';

/** What screens are called, in their headers and wherever they are opened from. */
export const messages = defineMessages('mobile.app.route', {
  'mobile.app.route.about': 'About Dovik',
  'mobile.app.route.accountSessions': 'Your devices',
  'mobile.app.route.actionsNeeded': 'Needs you',
  'mobile.app.route.createAgent': 'New agent',
  'mobile.app.route.cropPhoto': 'Crop photo',
  'mobile.app.route.deletedChannels': 'Deleted channels',
  'mobile.app.route.editMessage': 'Edit message',
  'mobile.app.route.hostedServerPlans': 'Cloud servers',
  'mobile.app.route.members': 'Members',
  'mobile.app.route.newChannel': 'New channel',
  'mobile.app.route.marketplace': 'Marketplace',
  'mobile.app.route.messageOptions': 'Waiting message',
  'mobile.app.route.profile': 'Profile',
  'mobile.app.route.queuedMessages': 'Waiting messages',
  'mobile.app.route.routines': 'Routines',
  'mobile.app.route.serverOptions': 'Server settings',
  'mobile.app.route.settings': 'Settings',
  'mobile.app.route.share': 'Share',
  'mobile.app.route.support': 'Help and support',
  'mobile.app.route.thinking': 'Steps',
  'mobile.app.route.threads': 'Threads',
  'mobile.app.route.usage': 'Usage',
  'mobile.app.route.workflows': 'Workflows',
});
