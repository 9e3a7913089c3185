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

/** The app as it came from the store: no update waits. */
export const updates: PlayModule = () => ({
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
  reload: () => {},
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
