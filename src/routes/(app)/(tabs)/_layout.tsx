export { TabsLayout as default } from '#/features/shell/components/home-tabs';
