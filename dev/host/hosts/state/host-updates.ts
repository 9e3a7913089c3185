/*
 * Runs a host's update through its phases: checking, downloading, waiting for agents, installing
 * and restarting. Public methods change the status and answer at once, while the timed steps go on
 * in the background through `host.begin`. The `restart` entry carries an update past `ready`;
 * without it, the work ends with the download. Setting `nextFailure` makes the matching step end
 * in the error phase.
 */
import type { HostReleaseStatus } from '#/contracts/hosts/host-release';
import {
  type HostUpdateStatus,
  isUpdateBusyPhase,
  type UpdateFailureCode,
  type UpdateRestartMode,
} from '#/contracts/hosts/host-update';
import type { HostState, Pause } from '../../host-state';
import { Refusal } from '../../refusal';
import { settingsOf } from '../../sample/host-settings';

const CHECK_MS = 1500;
/** For each percent of the download. */
const PERCENT_MS = 40;
/**
 * How often a waiting update looks whether the agents are done.
 */
const LOOK_MS = 500;
const INSTALL_MS = 2000;
const AWAY_MS = 3000;

type Settings = Partial<Pick<HostUpdateStatus, 'autoDownload' | 'autoInstall'>>;

/** The host's own software. An update is downloaded, waits for its time, and restarts the host. */
export class HostUpdates {
  readonly #status: HostUpdateStatus;
  readonly #release: HostReleaseStatus;
  /**
   * Keeps a second `start` or `set` from running another download over the same status.
   */
  #isUpdating = false;
  /** What goes wrong when it comes to it, once. */
  nextFailure: UpdateFailureCode | null = null;

  constructor(private readonly host: HostState) {
    const { update, release } = settingsOf(host.content.name);
    this.#status = structuredClone(update);
    this.#release = structuredClone(release);
  }

  /**
   * `waitingFor` is worked out at each read, so the stored list need not be kept up to date.
   */
  get status(): HostUpdateStatus {
    const { restart } = this.#status;
    return {
      ...this.#status,
      restart: restart && { ...restart, waitingFor: this.#reasonsToWait(restart.mode) },
    };
  }

  get release(): HostReleaseStatus {
    return { ...this.#release };
  }

  /** The answer tells that it has begun. */
  check(): HostUpdateStatus {
    const status = this.#status;
    if (isUpdateBusyPhase(status.phase)) return this.status;
    // Noted before the phase is overwritten, so that a check does not lose a finished download:
    // `ready` becomes `ready` again, not `available`.
    const found = status.phase === 'ready' ? 'ready' : 'available';
    status.phase = 'checking';
    this.host.begin(async (pause) => {
      await pause(CHECK_MS);
      if (this.#hasFailed('check_failed')) return;
      status.phase = status.availableVersion ? found : 'up-to-date';
      status.errorCode = null;
    });
    return this.status;
  }

  checkRelease(): HostReleaseStatus {
    const release = this.#release;
    if (release.phase === 'checking') return this.release;
    // The check brings no news and returns to the phase in which it began.
    const found = release.phase;
    release.phase = 'checking';
    this.host.begin(async (pause) => {
      await pause(CHECK_MS);
      release.phase = found;
    });
    return this.release;
  }

  start(mode: UpdateRestartMode, requestedBy: string | null): HostUpdateStatus {
    const { remoteUpdates, availableVersion, phase } = this.#status;
    if (remoteUpdates !== 'allowed') throw new Refusal(403, 'This host is updated elsewhere.');
    if (!availableVersion) throw new Refusal(409, 'The host has the latest version.');
    if (phase === 'installing') throw new Refusal(409, 'The host is being updated.');
    // If an update is already under way, it picks up the new mode at its next look, and `#update`
    // starts nothing more.
    this.#status.restart = { requestedBy, mode, waitingFor: [] };
    this.#update();
    return this.status;
  }

  /** What has been downloaded stays. */
  cancel(): HostUpdateStatus {
    // The waiting loop finds `restart` gone at its next look and ends without installing. Once the
    // installation runs, cancelling changes nothing.
    if (this.#status.phase !== 'installing') this.#status.restart = null;
    return this.status;
  }

  set(settings: Settings): HostUpdateStatus {
    Object.assign(this.#status, settings);
    const isWaiting = ['available', 'ready'].includes(this.#status.phase);
    // Goes first because `start` downloads as well, so `autoInstall` covers `autoDownload` when
    // both are set.
    if (settings.autoInstall && isWaiting) return this.start('when-idle', null);
    if (settings.autoDownload && isWaiting) this.#update();
    return this.status;
  }

  /** For a state that the sample does not have. */
  change(update: Partial<HostUpdateStatus>, release: Partial<HostReleaseStatus>): void {
    Object.assign(this.#status, update);
    Object.assign(this.#release, release);
  }

  #reasonsToWait(mode: UpdateRestartMode): string[] {
    const reasons = this.#status.phase === 'downloading' ? ['update-operation'] : [];
    // `now` passes over working agents and queued messages, but a running download still counts.
    if (mode === 'now') return reasons;
    if (this.host.isWorking) reasons.push('agent-turn');
    if (this.host.chats.some(({ queue }) => queue.first)) reasons.push('queued-delivery');
    return reasons;
  }

  #update(): void {
    if (this.#isUpdating) return;
    this.#isUpdating = true;
    // `finally` frees the flag after a failure or a cancelled restart too, so that the next
    // attempt can begin.
    this.host.begin((pause) =>
      this.#downloadAndInstall(pause).finally(() => {
        this.#isUpdating = false;
      }),
    );
  }

  async #downloadAndInstall(pause: Pause): Promise<void> {
    const status = this.#status;
    if (status.phase !== 'ready') {
      status.phase = 'downloading';
      // A hundred steps of 40 ms make a download of at least four seconds.
      for (let percent = 0; percent < 100; percent++) {
        status.progress = percent;
        await pause(PERCENT_MS);
      }
      status.progress = null;
      if (this.#hasFailed('download_failed')) return;
      status.phase = 'ready';
    }
    // `restart` and its mode are read anew each time, so a cancel or a change to `now` takes
    // effect after one pause at most.
    while (status.restart && this.#reasonsToWait(status.restart.mode).length > 0) {
      await pause(LOOK_MS);
    }
    if (status.restart) await this.#install(pause);
  }

  async #install(pause: Pause): Promise<void> {
    const status = this.#status;
    status.phase = 'installing';
    await pause(INSTALL_MS);
    if (this.#hasFailed('install_failed')) return;
    this.host.restart(AWAY_MS);
    // The object is complete before anything is assigned, so `currentVersion` still gets the
    // version that `availableVersion` then gives up.
    Object.assign(status, {
      phase: 'up-to-date',
      currentVersion: status.availableVersion,
      availableVersion: null,
      errorCode: null,
      restart: null,
    });
    this.#release.phase = 'up-to-date';
  }

  /**
   * Clears the failure once it has struck, so the next attempt can succeed. One meant for another
   * step stays: `install_failed` lets the download pass and strikes at the installation. Dropping
   * `restart` also ends the wait.
   */
  #hasFailed(code: UpdateFailureCode): boolean {
    if (this.nextFailure !== code) return false;
    this.nextFailure = null;
    Object.assign(this.#status, { phase: 'error', errorCode: code, restart: null });
    return true;
  }
}
