import { defineMessages } from '#/source-texts/translate';

/** An app of the marketplace, and how a server is connected to it. */
export const messages = defineMessages('mobile.marketplace', {
  'mobile.marketplace.facts.access': 'Access',
  'mobile.marketplace.facts.accessKey': 'With a key that you enter',
  'mobile.marketplace.facts.accessSignIn': 'With a sign-in on the web',
  'mobile.marketplace.facts.accessLocal': 'On the server’s computer',
  'mobile.marketplace.facts.accessNone': 'Connects without a sign-in',
  'mobile.marketplace.facts.creator': 'Made by',

  'mobile.marketplace.app.add': 'Connect app',
  'mobile.marketplace.app.connecting': 'Connecting…',
  'mobile.marketplace.app.connected': 'Connected',
  'mobile.marketplace.app.off': 'Off',
  'mobile.marketplace.app.connectedHint': 'All agents on this server can use it.',
  'mobile.marketplace.app.offHint': 'Agents can’t use it while it is off.',
  'mobile.marketplace.app.computerHint':
    'All agents on this server can use it. Its sign-in is on the server’s computer.',
  'mobile.marketplace.app.disconnect': 'Disconnect',
  'mobile.marketplace.app.disconnectTitle': 'Disconnect {name}?',
  'mobile.marketplace.app.disconnectBody':
    'The agents on this server will no longer be able to use it.',
  'mobile.marketplace.app.disconnectFailed': 'Could not disconnect the app. Try again.',
  'mobile.marketplace.app.local': 'Connect this app in Dovik on the server’s computer.',
  'mobile.marketplace.app.computer':
    'This app needs a Google sign-in. Connect it in Dovik on the server’s computer.',
  'mobile.marketplace.app.relayUnsupported':
    'Update Dovik on this server to connect this app from your phone.',
  'mobile.marketplace.app.prompts': 'Try it',
  'mobile.marketplace.try.appNotConnected': 'Connect the app to try this.',
  'mobile.marketplace.app.website': 'Website',
  'mobile.marketplace.app.privacy': 'Privacy policy',
  'mobile.marketplace.app.terms': 'Terms of use',

  'mobile.marketplace.app.connectTitle': 'Connect {name}',
  'mobile.marketplace.app.connect': 'Connect',
  'mobile.marketplace.app.connectFailed': 'Could not connect the app. Try again.',
  'mobile.marketplace.app.keyIntro': 'Enter your details for this app.',
  'mobile.marketplace.app.keySecure':
    'Your key goes only to this server. It is not saved on this phone.',
  'mobile.marketplace.app.linkInvalid': 'Enter an https address on {hostname}.',
  'mobile.marketplace.app.docs': 'How to get a key',

  'mobile.marketplace.app.signInIntro':
    'You sign in on the app’s own page. This phone never sees your password.',
  'mobile.marketplace.app.stepOpen': 'Open the sign-in page of {name}',
  'mobile.marketplace.app.stepAllow': 'Sign in and allow access',
  'mobile.marketplace.app.stepReturn': 'Come back here to finish',
  'mobile.marketplace.app.openSignIn': 'Open the sign-in page',
  'mobile.marketplace.app.waiting': 'Waiting for the page…',
  'mobile.marketplace.app.openAgain': 'Open the page again',
  'mobile.marketplace.app.openFailed': 'Could not open the page. Try again.',
  'mobile.marketplace.app.pasteHint':
    'The browser may end on a page that does not load. Copy its address, and paste it here.',
  'mobile.marketplace.app.pasteLabel': 'Address',
  'mobile.marketplace.app.pasteInvalid':
    'This is not the address where the sign-in ended. Copy it again.',
  'mobile.marketplace.app.finishSignIn': 'Finish sign-in',
});
