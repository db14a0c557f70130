import { documentCookies } from './documentCookies';
import { createMemoryCookies } from './memoryCookies';

export type * from './types';

export const cookieStore = typeof document === 'undefined' ? createMemoryCookies() : documentCookies;
