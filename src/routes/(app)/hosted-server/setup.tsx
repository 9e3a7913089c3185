export { HostedServerSetupScreen as default } from '#/features/hosted-servers/components/hosted-server-setup-screen';
