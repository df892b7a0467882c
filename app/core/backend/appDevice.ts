import type { AppRelease } from 'domain/api/releases';
import {
  parseBuild,
  type ReleaseChannel,
  releaseChannels,
  validReleaseUrl,
} from 'domain/releaseChannels';
import { appInfo } from '@/platform/appInfo';
import { codeUpdates } from '@/platform/codeUpdates';
import { openLink } from '@/platform/openLink';
import { contactAddress, distributionChannel } from './buildSettings';

const isReleaseChannel = (text: string): text is ReleaseChannel =>
  releaseChannels.some((channel) => channel === text);

if (!isReleaseChannel(distributionChannel))
  throw new Error(`UNKNOWN_DISTRIBUTION_CHANNEL:${distributionChannel}`);

export type SupportDevice = {
  appVersion: string | null;
  platform: string;
  osVersion: string | null;
};

/** What a message to support says about the phone. */
export const supportDevice = (): SupportDevice => ({
  appVersion: appInfo.configuredVersion,
  platform: 'android',
  osVersion: appInfo.osVersion?.slice(0, 40) ?? null,
});

/** This install, as releases are judged for it, and the ways to a newer one. */
export const appUpdateDevice = {
  version: appInfo.version,
  build: parseBuild(appInfo.build),
  platform: 'android',
  channel: distributionChannel,

  async open({ url, channel }: AppRelease): Promise<void> {
    if (channel !== distributionChannel || !validReleaseUrl(url, channel))
      throw new Error('INVALID_UPDATE_URL');
    await openLink(url);
  },

  support: () => openLink(contactAddress),

  /** Fetches a correction of the app's code, which the next start puts to use. */
  async downloadOta(): Promise<'unavailable' | 'current' | 'downloaded'> {
    if (!codeUpdates.isEnabled) return 'unavailable';
    if (!(await codeUpdates.isAvailable())) return 'current';
    await codeUpdates.download();
    return 'downloaded';
  },
};
