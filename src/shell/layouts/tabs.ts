import type { TextKey } from '@/locales';
import { appEvents } from '@/navigation';

/** The four tabs, in their order. Icons are glyphs of the two icon fonts that the phone's own apps use. */
export const TABS = [
  { name: 'index', label: 'NavigationTerms.Home', font: 'MaterialCommunityIcons', glyph: 'home-outline' },
  { name: 'search', label: 'BlogTerms.SearchTitle', font: 'MaterialIcons', glyph: 'search' },
  {
    name: 'saved',
    label: 'MemberSavedTerms.SaveButtonTextSaved',
    font: 'MaterialCommunityIcons',
    glyph: 'heart-outline',
  },
  { name: 'my-quorvex', label: 'AppTerms.MyId', font: 'MaterialIcons', glyph: 'perm-identity' },
] as const satisfies readonly { name: string; label: TextKey; font: string; glyph: string }[];

/** The search puts its cursor into the field when its tab is pressed again. */
export const tabListeners = ({ route }: { route: { name: string } }) => ({
  tabPress: () => {
    if (route.name === 'search') appEvents.emit('onSearchTabPress');
  },
});
