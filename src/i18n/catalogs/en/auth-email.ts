import { defineMessages } from '#/source-texts/translate';

/** Signing in with a code that comes by e-mail. */
export const messages = defineMessages('mobile.auth.email', {
  'mobile.auth.email.title': 'Sign in by e-mail',
  'mobile.auth.email.description':
    'We will send you a code, so you do not need a password. If you are new, this also creates your account.',
  'mobile.auth.email.label': 'Your e-mail address',
  'mobile.auth.email.placeholder': 'name@example.com',
  'mobile.auth.email.send': 'Send code',
  'mobile.auth.email.sending': 'Sending code…',
  'mobile.auth.email.checkDelivery': 'Check again',
  'mobile.auth.email.checkAgainIn': 'Check again in {time}',
  'mobile.auth.email.tryAgainIn': 'Try again in {time}',
  'mobile.auth.email.useQrCode': 'Scan a code instead',

  'mobile.auth.email.codeTitle': 'Check your inbox',
  'mobile.auth.email.codeSent': 'We sent a code to {email}. It can take a minute to arrive.',
  'mobile.auth.email.codeLabel': 'Code from the e-mail',
  'mobile.auth.email.codeResent': 'A new code is on its way.',
  'mobile.auth.email.developmentCode': 'Development code: {code}',
  'mobile.auth.email.verifying': 'Signing you in…',
  'mobile.auth.email.verified': 'You are signed in',
  'mobile.auth.email.resend': 'Send a new code',
  'mobile.auth.email.resendIn': 'Send again in {time}',
  'mobile.auth.email.resending': 'Sending a new code…',
  'mobile.auth.email.sendNewCode': 'Send a new code',
  'mobile.auth.email.changeEmail': 'Use another address',
});
