export { messages as errorApp } from './error-app';
export { messages as errorReference } from './error-reference';
export { messages as statusProvider } from './status-provider';
