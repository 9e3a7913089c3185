export { messages as errorReference } from './error-reference';
export { messages as statusProvider } from './status-provider';
