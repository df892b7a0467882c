const thisMachine = new Set(['127.0.0.1', '::1', '::ffff:127.0.0.1']);

/**
 * Who sends, as far as an address tells; whoever has one IPv6 address may have a whole /48 of them.
 * Undefined for this very machine: its owner is not somebody to be held off.
 */
export function senderOf(address: string): string | undefined {
  if (thisMachine.has(address)) return undefined;
  if (!address.includes(':') || address.startsWith('::ffff:')) return address;
  const [beginning = ''] = address.split('::');
  return [...beginning.split(':'), '0', '0'].slice(0, 3).join(':');
}
