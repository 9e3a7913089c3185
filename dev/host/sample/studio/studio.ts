import { EXHIBITS } from '../exhibits/exhibits';
import type { HostContent } from '../host-content';
import { MIRA } from '../mira/mira';
import { MODELS, STATUS } from '../models';
import { CHANNELS } from './channels';
import { KEEPERS } from './keepers';
import { OTHERS } from './others';
import { PRINTER } from './printer';
import { WAITING } from './waiting';

export const STUDIO: HostContent = {
  name: 'studio',
  age: 'new',
  status: STATUS,
  models: MODELS,
  agents: [MIRA, ...WAITING, PRINTER, ...OTHERS, ...KEEPERS, EXHIBITS],
  sections: { Launch: ['mira', 'bruno', 'priya'], Office: ['otto', 'finn'] },
  channels: CHANNELS,
  tabs: [
    { id: 'tab-trains', url: 'https://trains.example/copenhagen-hamburg', ownerAgentId: 'finn' },
    { id: 'tab-venues', url: 'https://venues.example/hamburg', ownerAgentId: 'finn' },
  ],
};
