/*
 * Runs the measures of the topics named on the command line, or of all, and prints a line for each
 * as soon as it is done. Topics that mostly wait are started and collected in `running`; any other
 * topic first waits until those have ended, then runs alone. A measure that throws is not caught,
 * so it ends the run.
 */
import { avatarMeasures } from './avatars';
import { channelMeasures } from './channels';
import { composerMeasures } from './composer';
import { conversationPageMeasures } from './conversation-page';
import { conversationStoreMeasures } from './conversation-store';
import { firstFrameMeasures } from './first-frames';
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
    ...lateTurnMeasures,
  ],
  pictures: sharePictureMeasures,
  phone: [...phoneWorkMeasures, ...firstFrameMeasures, ...liveActivityMeasures],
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
  start: startUpMeasures,
  browser: liveBrowserMeasures,
  avatars: avatarMeasures,
};

/** These mostly wait for browsers and phones, so they run side by side. The others need the machine for themselves. */
const SIDE_BY_SIDE = ['phone', 'lists', 'chat', 'start'];

/**
 * One measure after the other, even in a topic that runs beside others.
 */
async function measure(topic: string): Promise<void> {
  for (const { name, run } of TOPICS[topic] ?? []) console.log(`${name}: ${await run()}`);
}

const asked = process.argv.slice(2);
/**
 * Looks at own keys only, so that a word such as "toString" is not taken for a topic.
 */
const unknown = asked.filter((topic) => !Object.hasOwn(TOPICS, topic));
if (unknown.length > 0) {
  console.error(
    `There is no ${unknown.join(', ')}. Choose from ${Object.keys(TOPICS).join(', ')}.`,
  );
  // Ends before anything is measured, even if other topics were named correctly.
  process.exit(1);
}
/**
 * Filters the table, not the arguments, so its order holds and a topic named twice runs once:
 * "avatars text" measures text first.
 */
const topics = Object.keys(TOPICS).filter((topic) => asked.length === 0 || asked.includes(topic));
const running: Promise<void>[] = [];
// With all topics, connection, text and pictures run one by one, then phone, lists, chat and start
// together. The browser topic waits for all four, and the avatars come last.
for (const topic of topics) {
  if (SIDE_BY_SIDE.includes(topic)) running.push(measure(topic));
  else {
    // Taking the promises out leaves the list empty for the next group. With none in it, this goes
    // on at once.
    await Promise.all(running.splice(0));
    await measure(topic);
  }
}
// Needed when the last topic runs side by side, such as "chat" alone: the exit below would cut it
// off.
await Promise.all(running);

// Some measures leave their servers running.
process.exit();
