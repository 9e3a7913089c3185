export { HostedServerPlansScreen as default } from '#/features/hosted-servers/components/hosted-server-plans-screen';
