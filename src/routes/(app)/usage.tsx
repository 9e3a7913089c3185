export { UsageScreen as default } from '#/features/usage/components/spend-usage';
