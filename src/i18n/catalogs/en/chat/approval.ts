import { defineMessages } from '../../../translate';

export const messages = defineMessages('mobile.chat.approval', {
  'mobile.chat.approval.inputRequired': '{name} needs your approval: {title}',
  'mobile.chat.approval.title.command': 'Run a command?',
  'mobile.chat.approval.title.fileChange': 'Change files?',
  'mobile.chat.approval.title.permissions': 'Give more permissions?',
});
