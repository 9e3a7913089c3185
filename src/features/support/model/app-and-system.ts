import type { DeviceInfo } from '#/platform/device-info';

const withBuild = (version: string, build: string | null) =>
  build === null ? version : `${version} (${build})`;

/** Such as "1.4.0 (212)"; the `unknown` word stands in for the version of a development build. */
export const appVersionText = (
  version: string | null,
  { buildNumber }: Pick<DeviceInfo, 'buildNumber'>,
  unknown = 'development',
): string => withBuild(version ?? unknown, buildNumber);

/** Such as "iOS 18.1, iPhone 7 (iPhone9,1)". */
export function systemText({ systemName, systemVersion, modelName, modelId }: DeviceInfo): string {
  const hasBoth = modelName && modelId && modelName !== modelId;
  const model = hasBoth ? `${modelName} (${modelId})` : modelName || modelId || 'unknown';
  return `${systemName ?? 'unknown'} ${systemVersion ?? ''}, ${model}`;
}
