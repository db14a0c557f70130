import { WEB_DOMAIN } from '@/config';

export const isOwnHost = ({ hostname }: URL) => hostname === WEB_DOMAIN || hostname.endsWith(`.${WEB_DOMAIN}`);

/** Whether a page is one of ours, which may look like a part of the app and know the member. */
export const isOwnPage = (address: string) => URL.canParse(address) && isOwnHost(new URL(address));
