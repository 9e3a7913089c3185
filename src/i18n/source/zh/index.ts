export { messages as errorApp } from './error-app';
export { messages as errorReference } from './error-reference';
