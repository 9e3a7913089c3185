import { agent } from './agent';
import type { HostContent } from './host-content';
import { mailbox } from './mailbox';
import { MODELS, STATUS } from './models';
import { minutesAgo, says, you } from './script';

/** Small, for whoever has just joined it. */
export const GREENHOUSE: HostContent = {
  name: 'greenhouse',
  age: 'new',
  status: STATUS,
  models: MODELS,
  agents: [
    agent({
      id: 'fern',
      name: 'Fern',
      title: 'Gardener',
      description: 'Waters the plants, and knows which ones had enough.',
      avatarHue: 150,
      chat: [
        minutesAgo(40),
        you('Do the tomatoes need water?'),
        says('Not before tomorrow. The soil is still damp two fingers deep.'),
      ],
    }),
    mailbox('The seed catalogue is here. Nothing else, and no bills.'),
  ],
};
