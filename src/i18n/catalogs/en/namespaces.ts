export { messages as common } from './common';
export { messages as computer } from './computer';
export { messages as computerTools } from './computer-tools';
export { messages as format } from './format';
export { messages as share } from './share';
export { messages as shared } from './shared';
export { messages as thread } from './thread';
export { messages as uiBlock } from './ui-block';
