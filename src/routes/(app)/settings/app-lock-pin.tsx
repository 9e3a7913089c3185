export { AppLockPinScreen as default } from '#/features/app-lock/components/app-lock-pin-screen';
