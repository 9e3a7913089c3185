export { SpendCapScreen as default } from '#/features/spend-cap/components/spend-cap-screen';
