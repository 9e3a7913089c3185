export { LaterScreen as default } from '#/features/shell/components/later-screen';
