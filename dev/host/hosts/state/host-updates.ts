import type { HostReleaseStatus } from '#/contracts/hosts/host-release';
import type { HostUpdateStatus, UpdateRestartMode } from '#/contracts/hosts/host-update';
import type { HostState } from '../../host-state';
import { Refusal } from '../../refusal';
import { settingsOf } from '../../sample/host-settings';

/** The host's own software. An update is installed at once, or as soon as no agent works. */
export class HostUpdates {
  readonly #status: HostUpdateStatus;
  readonly release: HostReleaseStatus;

  constructor(private readonly host: HostState) {
    const { update, release } = settingsOf(host.content.name);
    this.#status = structuredClone(update);
    this.release = release;
  }

  get status(): HostUpdateStatus {
    if (this.#status.restart && !this.host.isWorking) this.#install();
    return { ...this.#status };
  }

  start(mode: UpdateRestartMode, requestedBy: string): HostUpdateStatus {
    const { remoteUpdates, availableVersion } = this.#status;
    if (remoteUpdates !== 'allowed') throw new Refusal(403, 'This host is updated elsewhere.');
    if (!availableVersion) throw new Refusal(409, 'The host has the latest version.');
    if (mode === 'now') this.#install();
    else this.#status.restart = { requestedBy, mode, waitingFor: ['agent-turn'] };
    return this.status;
  }

  cancel(): HostUpdateStatus {
    this.#status.restart = null;
    return this.status;
  }

  set(settings: Partial<Pick<HostUpdateStatus, 'autoDownload' | 'autoInstall'>>): HostUpdateStatus {
    Object.assign(this.#status, settings);
    return this.status;
  }

  #install(): void {
    const currentVersion = this.#status.availableVersion ?? this.#status.currentVersion;
    Object.assign(this.#status, {
      phase: 'up-to-date',
      currentVersion,
      availableVersion: null,
      restart: null,
    });
  }
}
