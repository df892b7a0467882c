/**
 * Who sends, as far as an address tells; whoever has one IPv6 address may have a whole /48 of them.
 * Behind a proxy that doesn't name the caller all people are one sender and share its limits, but
 * for those who name themselves.
 */
export function senderOf(address: string): string {
  if (!address.includes(':') || address.startsWith('::ffff:')) return address;
  const [beginning = ''] = address.split('::');
  return [...beginning.split(':'), '0', '0'].slice(0, 3).join(':');
}
