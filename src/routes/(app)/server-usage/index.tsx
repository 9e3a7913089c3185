export { ServerUsageScreen as default } from '#/features/usage/components/server-usage';
