import { HiddenWebView } from './HiddenWebView';

export type { HiddenPageHandle } from './types';

export const HiddenPage = HiddenWebView;
