/*
 * Holds the titles and addresses of the legal documents and decides which addresses the in-app
 * reader may show.
 */
import { mayContact } from 'domain/address';
import { legalAddresses } from '@/core/backend/buildSettings';

export type LegalDocument = 'terms' | 'privacy';

export const legalDocumentTitles: Record<LegalDocument, string> = {
  terms: 'شرایط استفاده',
  privacy: 'سیاست حریم خصوصی',
};

export const legalDocumentUrls: Record<LegalDocument, string> = legalAddresses;

export const legalReaderUrl = (document: LegalDocument) =>
  `${legalDocumentUrls[document]}?view=app`;

/** Only the document itself is read inside; every other link is the system's to open. */
export function staysInLegalReader(document: LegalDocument, address: string): boolean {
  // `new URL` throws on a malformed address, so such a one is turned down first.
  if (!URL.canParse(address)) return false;
  const target = new URL(address);
  const own = new URL(legalDocumentUrls[document]);
  // Query and fragment don't count: for `/terms`, `/terms/?view=app#a` stays and `/privacy` goes.
  // Trailing slashes are cut from the target alone.
  return (
    mayContact(address) &&
    target.protocol === own.protocol &&
    target.host === own.host &&
    target.pathname.replace(/\/+$/, '') === own.pathname
  );
}
