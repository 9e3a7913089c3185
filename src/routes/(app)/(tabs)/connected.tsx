export { AccountHostsScreen as default } from '#/features/servers/components/account-hosts-screen';
