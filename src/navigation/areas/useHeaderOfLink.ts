import type { ParamName } from '@/links';

import { useGetScreenOptions } from '../headers/useGetScreenOptions';
import { textParam } from './linkParams';

/** A header with the title and on the colour that the link to the screen names. */
export function useHeaderOfLink(colourName: ParamName = 'color') {
  const { generateVisibleHeaderScreenOptions } = useGetScreenOptions();
  return ({ route: { params } }: { route: { params?: object } }) => ({
    ...generateVisibleHeaderScreenOptions({ backgroundColor: textParam(params, colourName) || undefined }),
    title: textParam(params, 'title') ?? '',
  });
}
