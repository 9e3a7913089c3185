import { defineMessages } from '#/source-texts/translate';

/** Among the tools of a server: how its workflows stand, and those that are pinned. */
export const messages = defineMessages('mobile.workflow.drawer', {
  'mobile.workflow.drawer.needYou': {
    one: '{count} waiting for you',
    other: '{count} waiting for you',
  },
  'mobile.workflow.drawer.running': { one: '{count} running', other: '{count} running' },
  'mobile.workflow.drawer.review': 'Waiting for you',
  'mobile.workflow.drawer.reviewNamed': 'Review {name}',
  'mobile.workflow.drawer.runNamed': 'Run {name}',
  'mobile.workflow.drawer.showRun': 'Show the run of {name}',
});
