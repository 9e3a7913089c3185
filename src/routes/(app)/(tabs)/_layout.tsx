export { HomeTabs as default } from '#/features/shell/components/home-tabs';
