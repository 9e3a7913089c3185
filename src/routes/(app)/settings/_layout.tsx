export { NestedLayout as default } from '#/features/shell/components/nested-layout';
