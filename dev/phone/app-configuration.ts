import { type ExpoConfig, getConfig } from '@expo/config';
import type { NativeSide } from './native-side';

let configuration: ExpoConfig | undefined;

/** What a build puts into the app. */
export function appConfiguration(): ExpoConfig {
  configuration ??= getConfig(process.cwd(), {
    isPublicConfig: true,
    skipSDKVersionRequirement: true,
  }).exp;
  return configuration;
}

/** Android refuses without a question what the app's manifest doesn't name. */
export function requireDeclared({ system, engine }: NativeSide, permission: string): void {
  const blocked = appConfiguration().android?.blockedPermissions ?? [];
  if (system === 'android' && blocked.includes(`android.permission.${permission}`)) {
    engine.fault(`The app needs the permission ${permission}, which app.config.ts takes out.`);
  }
}
