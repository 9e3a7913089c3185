import { agent } from './agent';
import type { HostContent } from './host-content';
import { mailbox } from './mailbox';
import { MODELS, STATUS } from './models';
import { day, minutesAgo, says, you } from './script';

/** A research group with long names and dry humour. */
export const WORKSHOP: HostContent = {
  name: 'workshop',
  age: 'older',
  status: STATUS,
  models: MODELS,
  agents: [
    agent({
      id: 'hydrologist',
      name: 'Dr. Wilhelmina Ottoline van der Meulen-Rasmussen',
      title: 'Keeper of the river gauges between the old lock and the sea',
      description: 'Reads 41 gauges every ten minutes and worries about the 42nd.',
      avatarHue: 245,
      chat: [
        minutesAgo(210),
        you('Is the water rising?'),
        says(
          'By 3 cm since noon, as every Tuesday. The gauge at the mill shows 9 m; I suspect a duck.',
        ),
      ],
    }),
    agent({
      id: 'papers',
      name: 'Paper trail',
      title: 'Literature',
      avatarHue: 55,
      chat: [
        day(1, '11:30'),
        you('Anything new about sediment?'),
        says('Two papers. The second one disagrees with the first, and with itself on page 7.'),
      ],
      unread: 1,
    }),
    agent({
      id: 'grants',
      name: 'Anträge',
      title: 'Grants',
      // A provider that this client has never heard of.
      provider: 'nordlicht' as 'claude',
      model: 'nordlicht-2',
      avatarHue: null,
      chat: [
        day(5, '14:00'),
        says('The deadline moved to the 14th. Nobody complained.'),
        minutesAgo(17),
        you('Bitte reich den Antrag heute ein.'),
        says('Alles ist ausgefüllt. Das Portal möchte noch den Code von deinem Telefon.'),
      ],
      takeover: {
        requestId: 'secret-grants',
        tabId: 'tab-grants',
        secret: { method: 'otp', digits: 6, origin: 'https://antrag.example' },
      },
    }),
    mailbox('Two invitations to the same conference, on different days.'),
  ],
  tabs: [{ id: 'tab-grants', url: 'https://antrag.example/anmeldung', ownerAgentId: 'grants' }],
};
