export { AccountSessionsScreen as default } from '#/features/settings/components/account-sessions-screen';
