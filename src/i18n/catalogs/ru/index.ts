export { messages as format } from './format';
export { messages as shared } from './shared';
