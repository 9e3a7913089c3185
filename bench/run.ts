import { avatarMeasures } from './avatars';
import { channelMeasures } from './channels';
import { composerMeasures } from './composer';
import { conversationPageMeasures } from './conversation-page';
import { conversationStoreMeasures } from './conversation-store';
import { folderMeasures } from './folders';
import { homeChatMeasures } from './home-chats';
import { hostActionMeasures } from './host-actions';
import { hostileTextMeasures } from './hostile-texts';
import { lateTurnMeasures } from './late-turn';
import { liveActivityMeasures } from './live-activity';
import { liveBrowserMeasures } from './live-browser';
import { longChatMeasures } from './long-chats';
import { longFileMeasures } from './long-files';
import { manySignMeasures } from './many-signs';
import { marketplaceMeasures } from './marketplace';
import type { Measure } from './measure';
import { messageTextMeasures } from './message-text';
import { newAgentMeasures } from './new-agent';
import { phoneWorkMeasures } from './phone-work';
import { routineCalendarMeasures } from './routine-calendar';
import { searchMeasures } from './search';
import { sharePictureMeasures } from './share-pictures';
import { sourceTextMeasures } from './source-texts';
import { startUpMeasures } from './start-up';
import { storedFileMeasures } from './stored-files';
import { threadListMeasures } from './thread-lists';
import { transportMeasures } from './transport';
import { usageChartMeasures } from './usage-chart';
import { workflowStepMeasures } from './workflow-steps';

/** `npm run bench` measures all, `npm run bench -- chat lists` these topics alone. */
const TOPICS: Record<string, readonly Measure[]> = {
  // First: the browser that the avatars need may still be busy after them.
  connection: [...transportMeasures, ...hostActionMeasures],
  text: [
    ...conversationPageMeasures,
    ...conversationStoreMeasures,
    ...sourceTextMeasures,
    ...messageTextMeasures,
    ...hostileTextMeasures,
    ...manySignMeasures,
  ],
  phone: [
    ...lateTurnMeasures,
    ...sharePictureMeasures,
    ...phoneWorkMeasures,
    ...liveActivityMeasures,
  ],
  lists: [
    ...homeChatMeasures,
    ...searchMeasures,
    ...threadListMeasures,
    ...marketplaceMeasures,
    ...routineCalendarMeasures,
    ...folderMeasures,
    ...storedFileMeasures,
    ...usageChartMeasures,
  ],
  chat: [
    ...newAgentMeasures,
    ...longChatMeasures,
    ...longFileMeasures,
    ...composerMeasures,
    ...workflowStepMeasures,
    ...channelMeasures,
  ],
  browser: liveBrowserMeasures,
  start: startUpMeasures,
  avatars: avatarMeasures,
};

const asked = process.argv.slice(2);
const unknown = asked.filter((topic) => !Object.hasOwn(TOPICS, topic));
if (unknown.length > 0) {
  console.error(
    `There is no ${unknown.join(', ')}. Choose from ${Object.keys(TOPICS).join(', ')}.`,
  );
  process.exit(1);
}
for (const [topic, measures] of Object.entries(TOPICS)) {
  if (asked.length > 0 && !asked.includes(topic)) continue;
  for (const { name, run } of measures) console.log(`${name}: ${await run()}`);
}

// Some measures leave their servers running.
process.exit();
