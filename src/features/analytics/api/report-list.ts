import { parseDateTime } from '#/contracts/values/date-time-text';
import { jsonSize } from '#/contracts/values/json-size';
import { isDynamicRecord } from '#/contracts/values/value-guards';
import { type Report, safeReport } from '../model/failure-report';

export const REPORT_LIMIT = 1000;
/** The largest size of what is stored. */
export const REPORT_BYTES = 1024 * 1024;
/** Seven days, in milliseconds. */
export const REPORT_TTL = 7 * 86_400_000;

export type ReportSnapshot = { version: 1; profileId: string | null; reports: readonly Report[] };

/** Every call may fail. */
export type ReportStorage = {
  read(): Promise<unknown>;
  write(snapshot: ReportSnapshot): Promise<void>;
  clear?(): Promise<void>;
  /** Keeps other holders of the same storage out; gives the function that lets them in again. */
  acquire?(): Promise<() => Promise<void>>;
};

/** The reports of one profile, in the order in which they are sent. */
export class ReportList {
  profileId: string | null = null;
  private reports: readonly Report[] = [];
  /** Those that the storage doesn't hold yet. */
  private unwritten: readonly Report[] = [];
  private loaded = false;
  private storedIsForeign = false;

  constructor(
    private readonly storage: ReportStorage,
    private readonly surface: Report['surface'],
    private readonly now: () => number,
  ) {}

  first(): Report | undefined {
    return this.reports[0];
  }

  add(report: Report): void {
    this.unwritten = this.bounded([...this.unwritten, report]);
    if (this.isCurrent()) this.reports = [...this.reports, report];
  }

  remove(id: string): void {
    this.reports = this.reports.filter((report) => report.id !== id);
  }

  append(report: Report): void {
    this.reports = [...this.reports, report];
  }

  forget(): void {
    this.reports = [];
    this.unwritten = [];
    this.loaded = false;
  }

  /** What is stored belongs to nobody any more, and goes before the storage is next used. */
  disownStored(): void {
    this.storedIsForeign = true;
  }

  async clearDisowned(): Promise<void> {
    if (!this.storedIsForeign) return;
    if (this.storage.clear) {
      await this.storage.clear();
    } else {
      await this.storage.write(this.snapshotOf([]));
    }
    this.storedIsForeign = false;
    this.loaded = false;
  }

  async load(): Promise<void> {
    await this.clearDisowned();
    if (!this.isCurrent()) {
      this.reports = [...this.ownReports(await this.storage.read()), ...this.unwritten];
      this.loaded = true;
    }
    this.reports = this.bounded(this.reports);
  }

  async persist(): Promise<void> {
    await this.storage.write(this.snapshotOf(this.reports));
    this.unwritten = [];
  }

  /** A storage with other holders may have changed since it was read. */
  private isCurrent(): boolean {
    return this.loaded && this.storage.acquire === undefined;
  }

  private snapshotOf(reports: readonly Report[]): ReportSnapshot {
    return { version: 1, profileId: this.profileId, reports };
  }

  private ownReports(stored: unknown): Report[] {
    if (
      !isDynamicRecord(stored) ||
      stored.version !== 1 ||
      stored.profileId !== this.profileId ||
      !Array.isArray(stored.reports)
    ) {
      return [];
    }
    return stored.reports.flatMap((candidate: unknown) => {
      const report = safeReport(candidate);
      return report?.profileId === this.profileId && report.surface === this.surface ? report : [];
    });
  }

  private bounded(reports: readonly Report[]): readonly Report[] {
    const now = this.now();
    const kept = reports.filter(({ timestamp }) => {
      const age = now - (parseDateTime(timestamp) ?? Number.NaN);
      return age >= 0 && age < REPORT_TTL;
    });
    while (
      kept.length > REPORT_LIMIT ||
      (kept.length > 0 && jsonSize(this.snapshotOf(kept)) > REPORT_BYTES)
    ) {
      kept.splice(oldestIndex(kept), 1);
    }
    return kept;
  }
}

/** The times are all in UTC and of one length, so their texts sort as they do. */
function oldestIndex(reports: readonly Report[]): number {
  let oldest = 0;
  reports.forEach(({ timestamp }, index) => {
    if (timestamp < (reports[oldest]?.timestamp ?? '')) oldest = index;
  });
  return oldest;
}
