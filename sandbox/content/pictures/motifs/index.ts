import { food } from './food';
import { people } from './people';
import { things } from './things';

export const motifs = { ...food, ...things, ...people };
