import { defineMessages } from '#/source-texts/translate';

/** What an agent may only do once a person has allowed it. */
export const messages = defineMessages('mobile.chat.approval', {
  'mobile.chat.approval.label': 'Request for your approval',
  'mobile.chat.approval.inputRequired': '{name} needs your approval: {title}',
  'mobile.chat.approval.title.command': 'Run a command?',
  'mobile.chat.approval.title.fileChange': 'Change files?',
  'mobile.chat.approval.title.permissions': 'Give more permissions?',
  'mobile.chat.approval.from': 'Asked by {name}',
  'mobile.chat.approval.bar.more': '+{count}',

  'mobile.chat.approval.files': 'Files in',
  'mobile.chat.approval.agentWorkspace': 'The agent’s own folder',
  'mobile.chat.approval.permissions': 'Permissions',
  'mobile.chat.approval.network': 'Use the network',
  'mobile.chat.approval.read': 'Read {path}',
  'mobile.chat.approval.write': 'Change {path}',

  'mobile.chat.approval.effect.command': 'If you allow it, {name} runs this command on {server}.',
  'mobile.chat.approval.effect.fileChange':
    'If you allow it, {name} changes these files on {server}.',
  'mobile.chat.approval.effect.permissions': 'If you allow it, {name} can do this on {server}.',
  'mobile.chat.approval.partial':
    'Only part of {name}’s request has reached this phone. Allow it on {server}, or deny it here.',
  'mobile.chat.approval.allow': 'Allow',
  'mobile.chat.approval.deny': 'Deny',
  'mobile.chat.approval.reconnect': 'You can answer as soon as {server} is online.',
  'mobile.chat.approval.viewOnly':
    'You can see what {name} is doing. Ask the server’s owner to let you answer.',
  'mobile.chat.approval.inactiveTitle': 'No longer needed',
  'mobile.chat.approval.sendFailed': 'Could not send your answer. Try again.',
});
