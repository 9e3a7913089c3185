export { AttentionScreen as default } from '#/features/home/components/attention-screen';
