/*
 * Lists the shared tables and deletes one by its name, both through the `SharedTables` state. No
 * agent id is involved, as the tables are looked up for the host as a whole.
 */
import {
  SHARED_TABLES_CAPABILITY,
  SHARED_TABLES_ROUTES,
} from '#/contracts/team-protocol/features/agents/shared-tables-v1';
import { type Call, feature } from '../../feature';
import { SharedTables } from '../state/shared-tables';

export const sharedTables = feature({
  capabilities: [SHARED_TABLES_CAPABILITY],
  posts: {
    [SHARED_TABLES_ROUTES.list]: ({ state }) => state.of(SharedTables).tables,
    [SHARED_TABLES_ROUTES.delete]: ({ state, body }: Call<{ name: string }>) =>
      state.of(SharedTables).delete(body.name),
  },
});
