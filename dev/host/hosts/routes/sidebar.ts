/*
 * Reads the sidebar layout and applies actions to it. Each action is answered with the snapshot
 * taken after it.
 */
import { type Call, feature } from '../../feature';
import type { SidebarAction } from '../state/sidebar-layout';

export const sidebar = feature({
  capabilities: ['sidebar-layout'],
  routes: {
    'GET /v1/sidebar-layout': ({ state }) => state.layout.snapshot,
    'POST /v1/sidebar-layout/actions': ({ state, body }: Call<SidebarAction>) => {
      state.layout.apply(body);
      return state.layout.snapshot;
    },
  },
});
