import type { PlayModule } from '../native-side';

const STATE = {
  isStartupProcedureRunning: false,
  isUpdateAvailable: false,
  isUpdatePending: false,
  isChecking: false,
  isDownloading: false,
  isRestarting: false,
  restartCount: 0,
  sequenceNumber: 0,
  downloadProgress: 0,
  lastCheckForUpdateTimeString: null,
};

/** What native code tells the app once newer code is on the phone, and waits for a restart. */
export const codeFetched = (updateId: string) => ({
  context: {
    ...STATE,
    isUpdateAvailable: true,
    isUpdatePending: true,
    sequenceNumber: 1,
    downloadProgress: 1,
    downloadedManifestString: JSON.stringify({ id: updateId, createdAt: '2026-12-01T00:00:00Z' }),
  },
});

/** The app as it came from the store. */
export const updates: PlayModule = ({ leave, memory }) => ({
  isEnabled: false,
  isEmbeddedLaunch: true,
  isEmergencyLaunch: false,
  emergencyLaunchReason: null,
  launchDuration: null,
  isUsingEmbeddedAssets: true,
  checkAutomatically: 'NEVER',
  runtimeVersion: '',
  channel: '',
  updateId: null,
  commitTime: null,
  manifest: null,
  manifestString: null,
  localAssets: null,
  shouldDeferToNativeForAPIMethodAvailabilityInDevelopment: false,
  initialContext: STATE,
  // The phone then starts the app again.
  reload() {
    memory.isReloading = true;
    leave();
  },
  checkForUpdateAsync: () => ({
    isAvailable: false,
    isRollBackToEmbedded: false,
    reason: 'noUpdateAvailableOnServer',
  }),
  fetchUpdateAsync: () => ({ isNew: false, isRollBackToEmbedded: false }),
  getExtraParamsAsync: () => ({}),
  setExtraParamAsync: () => {},
  readLogEntriesAsync: () => [],
  clearLogEntriesAsync: () => {},
});
