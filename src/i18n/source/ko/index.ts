export { messages as errorReference } from './error-reference';
