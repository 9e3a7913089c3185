export { messages as common } from './common';
export { messages as format } from './format';
export { messages as shared } from './shared';
