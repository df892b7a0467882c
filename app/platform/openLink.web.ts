/**
 * Opens http and https addresses in a new tab, others from this page.
 */
export async function openLink(address: string): Promise<void> {
  if (!/^https?:/i.test(address)) {
    window.location.href = address;
    return;
  }
  const page = window.open(address, '_blank');
  if (!page) throw new Error('LINK_REFUSED');
  page.opener = null;
}
