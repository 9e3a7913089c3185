import { avatarMeasures } from './avatars';
import { conversationPageMeasures } from './conversation-page';
import { sourceTextMeasures } from './source-texts';

const measures = [...conversationPageMeasures, ...sourceTextMeasures, ...avatarMeasures];

for (const { name, run } of measures) console.log(`${name}: ${await run()}`);
