import { WEB_DOMAIN } from '@/config';
import { withoutToken } from '@/links';

export const isOwnHost = ({ hostname }: URL) => hostname === WEB_DOMAIN || hostname.endsWith(`.${WEB_DOMAIN}`);

/** Whether a page is one of ours, which may look like a part of the app and know the member. */
export const isOwnPage = (address: string) => URL.canParse(address) && isOwnHost(new URL(address));

/** Where a stranger's page may lead: to ours only without a sign-in, which would be the stranger's own. */
export const linkOfStranger = (address: string) => (isOwnPage(address) ? withoutToken(address) : address);
