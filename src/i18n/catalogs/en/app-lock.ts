import { defineMessages } from '../../translate';

export const messages = defineMessages('mobile.appLock', {
  'mobile.appLock.title': 'App lock',
  'mobile.appLock.method.faceId': 'Face ID',
  'mobile.appLock.method.touchId': 'Touch ID',
  'mobile.appLock.method.phone': 'Unlock with this phone',
});
