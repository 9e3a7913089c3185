import { HOSTS } from '../../sample/hosts';
import type { HostContent } from './host-content';
import { LIBRARY } from './library';
import { STUDIO } from './studio/studio';
import { WORKSHOP } from './workshop';

/** By the id of the host. */
export const CONTENTS: ReadonlyMap<string, HostContent> = new Map([
  [HOSTS.studio.hostId, STUDIO],
  [HOSTS.workshop.hostId, WORKSHOP],
  [HOSTS.library.hostId, LIBRARY],
]);
