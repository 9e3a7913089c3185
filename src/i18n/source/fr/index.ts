export { messages as errorReference } from './error-reference';
export { messages as errorStorage } from './error-storage';
export { messages as statusComputerUse } from './status-computer-use';
export { messages as statusHost } from './status-host';
export { messages as statusProvider } from './status-provider';
