/*
 * Serves the layout of the sidebar. An action is applied before the snapshot is read, so the
 * answer already shows its effect.
 */
import type { Call, Feature } from '../router';
import type { SidebarAction } from '../state/sidebar-layout';

export const sidebar: Feature = {
  capabilities: ['sidebar-layout'],
  routes: {
    'GET /v1/sidebar-layout': ({ host }) => host.state.layout.snapshot,
    'POST /v1/sidebar-layout/actions': ({ host, body }: Call<SidebarAction>) => {
      host.state.layout.apply(body);
      return host.state.layout.snapshot;
    },
  },
};
