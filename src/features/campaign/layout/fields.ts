import { z } from 'zod';

import { forms } from '@/data';

// Editors fill in campaign pages by hand and in a hurry. Only what a section can't do without has to be right.

export const words = z
  .string()
  .nullish()
  .transform((value) => value ?? '');

export const maybeWords = z
  .string()
  .nullish()
  .transform((value) => value || undefined);

export const colour = forms.colour
  .nullish()
  .catch(undefined)
  .transform((value) => value ?? undefined);

export const analytics = z.object({ placement: words });

/** For the kinds that can have a colour of their own. Without one they are clear, where others are white. */
export const onColour = (backgroundColor: string | undefined) => ({ backgroundProps: { backgroundColor } });
