import { defineMessages } from '#/source-texts/translate';

/** From a new account to the chat with a first agent. */
export const messages = defineMessages('mobile.onboarding', {
  'mobile.onboarding.progress': 'Step {current} of {total}',
  'mobile.onboarding.skip': 'Skip',

  'mobile.onboarding.hello.title': 'Get help from your first agent',
  'mobile.onboarding.hello.body':
    'An agent is an assistant that works on its own, on a computer. Tell it what you need, and it gets it done, even while your phone is in your pocket.',
  'mobile.onboarding.hello.start': 'Get started',

  'mobile.onboarding.server.title': 'Where will your agent work?',
  'mobile.onboarding.server.body':
    'Agents work on a computer, which we call a server. You only need to connect it once.',
  'mobile.onboarding.server.connecting': 'Connecting to {name}…',
  'mobile.onboarding.server.invitation': 'I have an invitation',
  'mobile.onboarding.server.invitationBody':
    'Join the server of someone you know, with their link or QR code.',
  'mobile.onboarding.server.cloud': 'A server in the cloud',
  'mobile.onboarding.server.cloudBody': 'We run it for you, day and night. Nothing to install.',
  'mobile.onboarding.server.computer': 'My own computer',
  'mobile.onboarding.server.computerBody': 'It runs Dovik, and your agent works there.',
  'mobile.onboarding.server.computerTitle': 'Connect your computer',
  'mobile.onboarding.server.computerSteps':
    'Open Dovik on your computer and choose to connect a phone. Then sign out here, tap “Connect your computer” and scan the code.',
  'mobile.onboarding.server.signOut': 'Sign out',

  'mobile.onboarding.agent.title': 'What do you need help with?',
  'mobile.onboarding.agent.body': 'Start with one agent. You can change it later, and add others.',
  'mobile.onboarding.agent.pickerLabel': 'Your first agent',
  'mobile.onboarding.agent.choose': 'Choose {role}',
  'mobile.onboarding.agent.startFromScratch': 'Make my own',

  'mobile.onboarding.custom.title': 'Give it a face',
  'mobile.onboarding.custom.body': 'This helps you spot your agent among your chats.',
  'mobile.onboarding.custom.roleLabel': 'Job',
  'mobile.onboarding.custom.rolePlaceholder': 'Describe it as you would to a new colleague',
  'mobile.onboarding.name.question': 'What is my name?',
  'mobile.onboarding.name.greeting': 'Hello, I am {name}!',
  'mobile.onboarding.name.label': 'Name',
  'mobile.onboarding.name.placeholder': 'Any name you like',
  'mobile.onboarding.name.idea1': 'Robin',
  'mobile.onboarding.name.idea2': 'Juno',
  'mobile.onboarding.name.idea3': 'Milo',
  'mobile.onboarding.name.idea4': 'Pixel',
  'mobile.onboarding.name.continue': 'Continue',

  'mobile.onboarding.task.question': 'What can I do for you first?',
  'mobile.onboarding.task.label': 'First task',
  'mobile.onboarding.task.placeholder': 'Write it in your own words, or pick an idea',
  'mobile.onboarding.task.create': 'Create {name}',
  'mobile.onboarding.task.creating': 'Creating…',
  'mobile.onboarding.task.withoutTask': 'Create without a task',
  'mobile.onboarding.task.failed': 'Could not create the agent. Try again.',

  'mobile.onboarding.ready.stamp': 'Your first agent',
  'mobile.onboarding.ready.title': '{name} is ready',
  'mobile.onboarding.ready.bodyTask': '{name} has started on your task. Watch it in the chat.',
  'mobile.onboarding.ready.bodyRole': '{name} is waiting for you in the chat.',
  'mobile.onboarding.ready.open': 'Open the chat',
});
