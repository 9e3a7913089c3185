/*
 * Offers the host's updates under three capabilities that share one `HostUpdates` state. The
 * general and the member routes use the same handlers for status, check and start, so an update
 * begun through one is visible through the other. Cancelling and the settings exist only on the
 * general routes.
 */
import type { HostUpdateStatus, UpdateRestartMode } from '#/contracts/hosts/host-update';
import {
  HOST_MEMBER_UPDATE_CAPABILITY,
  HOST_MEMBER_UPDATE_ROUTES,
} from '#/contracts/team-protocol/features/hosts/host-member-update-v1';
import {
  HOST_RELEASE_CAPABILITY,
  HOST_RELEASE_ROUTES,
} from '#/contracts/team-protocol/features/hosts/host-release-v1';
import {
  HOST_UPDATE_CAPABILITY,
  HOST_UPDATE_ROUTES,
} from '#/contracts/team-protocol/features/hosts/host-update-v1';
import { type Call, feature } from '../../feature';
import { HostUpdates } from '../state/host-updates';

/**
 * Both switches are optional, so a request can change one without naming the other.
 */
type Settings = Partial<Pick<HostUpdateStatus, 'autoDownload' | 'autoInstall'>>;

const readStatus = ({ state }: Call) => state.of(HostUpdates).status;
const check = ({ state }: Call) => state.of(HostUpdates).check();
const readRelease = ({ state }: Call) => state.of(HostUpdates).release;
/**
 * Passes on the name of the member who asked, so the state knows who started the update.
 */
const start = ({ state, member, body }: Call<{ mode: UpdateRestartMode }>) =>
  state.of(HostUpdates).start(body.mode, member.name);

export const hostUpdates = feature({
  capabilities: [HOST_UPDATE_CAPABILITY, HOST_MEMBER_UPDATE_CAPABILITY, HOST_RELEASE_CAPABILITY],
  posts: {
    [HOST_UPDATE_ROUTES.status]: readStatus,
    [HOST_UPDATE_ROUTES.check]: check,
    [HOST_UPDATE_ROUTES.start]: start,
    [HOST_UPDATE_ROUTES.cancel]: ({ state }) => state.of(HostUpdates).cancel(),
    [HOST_UPDATE_ROUTES.settings]: ({ state, body }: Call<Settings>) =>
      state.of(HostUpdates).set(body),
    [HOST_MEMBER_UPDATE_ROUTES.status]: readStatus,
    [HOST_MEMBER_UPDATE_ROUTES.check]: check,
    [HOST_MEMBER_UPDATE_ROUTES.start]: start,
    [HOST_RELEASE_ROUTES.status]: readRelease,
    // Separate from `check`: this one looks for the release that `readRelease` reports.
    [HOST_RELEASE_ROUTES.check]: ({ state }) => state.of(HostUpdates).checkRelease(),
  },
});
