import { HOSTS } from '../../sample/hosts';
import { GREENHOUSE } from './greenhouse';
import type { HostContent, HostName } from './host-content';
import { LIBRARY } from './library';
import { MODELS, STATUS } from './models';
import { STUDIO } from './studio/studio';
import { WORKSHOP } from './workshop';

/** A host on which nobody has made an agent yet. */
const emptyHost = (name: HostName): HostContent => ({
  name,
  age: 'new',
  status: STATUS,
  models: MODELS,
  agents: [],
});

/** By the id of the host. */
export const CONTENTS: ReadonlyMap<string, HostContent> = new Map([
  [HOSTS.studio.hostId, STUDIO],
  [HOSTS.workshop.hostId, WORKSHOP],
  [HOSTS.library.hostId, LIBRARY],
  [HOSTS.boathouse.hostId, emptyHost('boathouse')],
  [HOSTS.cabin.hostId, emptyHost('cabin')],
  [HOSTS.lighthouse.hostId, emptyHost('lighthouse')],
  [HOSTS.greenhouse.hostId, GREENHOUSE],
]);
