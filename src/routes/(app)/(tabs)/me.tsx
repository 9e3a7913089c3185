export { MeScreen as default } from '#/features/home/components/me-screen';
