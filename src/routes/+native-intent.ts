export { redirectSystemPath } from '#/features/links/model/system-path';
