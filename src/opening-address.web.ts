import { redirectSystemPath } from '#/features/shell/model/system-path';

// In a browser, a link of the product opens the page itself. It leads where it would on a phone.
const { pathname, search, hash } = window.location;
const path = pathname + search + hash;
const route = redirectSystemPath({ path, initial: true });
if (route !== null && route !== path) window.history.replaceState(null, '', route);
