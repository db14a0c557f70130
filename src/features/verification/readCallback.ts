import type { Href } from 'expo-router';

import { WEB_BASE_URL } from '@/config';
import { type VerificationAction, calculateHref, webViewHref, withoutToken } from '@/links';
import { i18n } from '@/locales';

import type { VerificationResult, VerificationStatus } from './verificationTypes';

const STATUSES: readonly VerificationStatus[] = ['success', 'failure', 'in-progress'];

const verifyHref = (action: VerificationAction): Href => ({ pathname: '/verify', params: { action } });

/** Some pages of the web site go on in the app. An address that differs in anything is an ordinary link. */
function readRedirect(address: string): Href | undefined {
  switch (address) {
    case `${WEB_BASE_URL}/account/wayf`:
      return verifyHref('v5-verify');
    case `${WEB_BASE_URL}/account/landing`:
      return verifyHref('v5-register');
    case `${WEB_BASE_URL}/account/landing?action=changeRegion`:
      return webViewHref(address, { title: i18n.t('Terms.ChangeCountry') });
    case `${WEB_BASE_URL}/account/cant-find-institution/request-email`:
      return webViewHref(address, { title: i18n.t('SupportTerms.CantFindYourInstitutionTitle') });
    case `${WEB_BASE_URL}/app-logout`:
      return '/logout';
    default:
      return calculateHref(address);
  }
}

/** What the verification pages say by the link with which they lead back to the app. */
export function readCallback(link: string): VerificationResult {
  const { searchParams } = new URL(link, WEB_BASE_URL);
  const status = STATUSES.find((known) => known === searchParams.get('status')) ?? 'failure';
  const redirect = readRedirect(withoutToken(searchParams.get('redirectUri') ?? ''));
  return { status, ...(redirect && { redirect }) };
}
