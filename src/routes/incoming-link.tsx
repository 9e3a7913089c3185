export { IncomingLinkScreen as default } from '#/features/links/components/incoming-link-screen';
