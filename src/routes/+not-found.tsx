export { UnknownPathScreen as default } from '#/features/links/components/unknown-path-screen';
