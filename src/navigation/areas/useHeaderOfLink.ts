import type { ParamName } from '@/links';

import { useGetScreenOptions } from '../headers/useGetScreenOptions';
import { extractOptionsFromRouteParams } from './linkParams';

/** A header with the title and on the colour that the link to the screen names. */
export function useHeaderOfLink(colourName?: ParamName) {
  const { generateVisibleHeaderScreenOptions } = useGetScreenOptions();
  return ({ route }: { route: { params?: object } }) => {
    const { color, title = '' } = extractOptionsFromRouteParams(route.params, colourName);
    return { ...generateVisibleHeaderScreenOptions({ backgroundColor: color || undefined }), title };
  };
}
