import { conversationPageMeasures } from './conversation-page';

for (const { name, run } of conversationPageMeasures) console.log(`${name}: ${run()}`);
