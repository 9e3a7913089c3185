/*
 * English wording for the list of workflows: its headings, its loading, empty and failed states,
 * and the line about the last run.
 */
import { defineMessages } from '#/source-texts/translate';

/**
 * `lastRun` fills two placeholders: status "Done" and time "09:00" give "Done, 09:00". `neverRun`
 * takes no values.
 */
export const messages = defineMessages('mobile.workflow.list', {
  'mobile.workflow.list.new': 'New workflow',
  'mobile.workflow.list.empty': 'No workflows yet',
  'mobile.workflow.list.loadFailed': 'Could not load the workflows. Try again.',
  'mobile.workflow.list.loading': 'Loading…',
  'mobile.workflow.list.active': 'Active',
  'mobile.workflow.list.all': 'Other workflows',
  'mobile.workflow.list.hint': 'Hold a workflow to pin, run or edit it.',
  'mobile.workflow.list.lastRun': '{status}, {time}',
  'mobile.workflow.list.neverRun': 'Never run',
  'mobile.workflow.list.rowHint': 'Opens the workflow',
});
