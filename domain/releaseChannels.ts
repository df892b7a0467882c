export const releaseChannels = ['direct', 'google-play', 'cafe-bazaar', 'myket'] as const;
export type ReleaseChannel = (typeof releaseChannels)[number];

const APPLICATION_ID = 'app.kelva.mobile';

/** Our own web domain, from which the app can be installed without a store. */
const makerDomain = process.env.EXPO_PUBLIC_MAKER_DOMAIN ?? 'kelva.app';

const LATEST_BUILD = 2_100_000_000;

/** A build number as the system or an address writes it. */
export function parseBuild(text: unknown): number | null {
  if (typeof text !== 'string' || !/^[1-9]\d{0,9}$/.test(text)) return null;
  const build = Number(text);
  return build <= LATEST_BUILD ? build : null;
}

/** Whether a link leads to this very app in a channel, and to nothing else. */
export function validReleaseUrl(link: string, channel: ReleaseChannel): boolean {
  // Looked at as written: an address parser drops the default port and an empty fragment.
  if (!/^https:\/\/[^/?#@:]+([/?][^#]*)?$/i.test(link) || !URL.canParse(link)) return false;
  const { hostname, pathname, search, searchParams } = new URL(link);
  const storePath = pathname.replace(/\/$/, '');
  switch (channel) {
    case 'google-play':
      return (
        hostname === 'play.google.com' &&
        pathname === '/store/apps/details' &&
        searchParams.get('id') === APPLICATION_ID
      );
    case 'cafe-bazaar':
      return hostname === 'cafebazaar.ir' && storePath === `/app/${APPLICATION_ID}`;
    case 'myket':
      return hostname === 'myket.ir' && storePath === `/app/${APPLICATION_ID}`;
    default:
      return (hostname === makerDomain || hostname.endsWith(`.${makerDomain}`)) && search === '';
  }
}
