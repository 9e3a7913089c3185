/*
 * Puts together the content of the studio host from the lists in the files beside it. The order of
 * `agents` is Mira, those who wait for a person, the printer, the others, the keepers and the
 * exhibits. Sections and tabs hold no agents themselves: they refer to them by id, so an id
 * changed in an agent's file must change here too.
 */
import { EXHIBITS } from '../exhibits/exhibits';
import type { HostContent } from '../host-content';
import { MIRA } from '../mira/mira';
import { MODELS, STATUS } from '../models';
import { CHANNELS } from './channels';
import { KEEPERS } from './keepers';
import { OTHERS } from './others';
import { PRINTER } from './printer';
import { WAITING } from './waiting';

/**
 * `tab-trains` is the tab that Finn's takeover names in `waiting.ts`, so both ids have to change
 * together. Bruno, Otto and Finn in `sections` come from `WAITING`.
 */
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
    { id: 'tab-museum', url: 'https://museum.example/', ownerAgentId: 'mira' },
    { id: 'tab-camera', url: 'https://harbour.example/camera', ownerAgentId: 'mira' },
    { id: 'tab-archive', url: 'https://archive.example/pegel/band-3', ownerAgentId: 'mira' },
    { id: 'tab-untitled', url: 'https://blank.example/', ownerAgentId: 'mira' },
    { id: 'tab-new', url: 'about:blank', ownerAgentId: 'mira' },
    { id: 'tab-halls', url: 'https://venues.example/sign-in', ownerAgentId: 'chinatsu' },
  ],
};
