import { defineMessages } from '#/source-texts/translate';

/** Among the tools of a server: how its workflows stand, and those that are pinned. */
export const messages = defineMessages('mobile.workflow.drawer', {
  'mobile.workflow.drawer.needYou': { one: '{count} waits for you', other: '{count} wait for you' },
  'mobile.workflow.drawer.running': { one: '{count} running', other: '{count} running' },
  'mobile.workflow.drawer.review': 'Waits for you',
  'mobile.workflow.drawer.reviewNamed': 'Review {name}',
  'mobile.workflow.drawer.runNamed': 'Run {name}',
  'mobile.workflow.drawer.showRun': 'Show the run of {name}',
});
