import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import Constants, { ExecutionEnvironment } from 'expo-constants';
import { deviceName, modelId, modelName, osName, osVersion, totalMemory } from 'expo-device';

/** What the phone doesn't tell is null. */
export type DeviceInfo = {
  /** The name that the user gave the phone. */
  deviceName: string | null;
  /** Such as "Pixel 2". */
  modelName: string | null;
  /** The maker's own mark of the model, such as "iPhone7,2". */
  modelId: string | null;
  systemName: string | null;
  systemVersion: string | null;
  /** In bytes. */
  totalMemory: number | null;
  /** The version and build number of the installed app. */
  appVersion: string | null;
  buildNumber: string | null;
  /** The version in the configuration that the app's code was built with. */
  configuredVersion: string | null;
  /** The app runs inside the general preview app, whose version the installed one then is. */
  inPreviewApp: boolean;
};

export const deviceInfo: DeviceInfo = {
  deviceName,
  modelName,
  modelId,
  systemName: osName,
  systemVersion: osVersion,
  totalMemory,
  appVersion: nativeApplicationVersion,
  buildNumber: nativeBuildVersion,
  configuredVersion: Constants.expoConfig?.version ?? null,
  inPreviewApp: Constants.executionEnvironment === ExecutionEnvironment.StoreClient,
};
