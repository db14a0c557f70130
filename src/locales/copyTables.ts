import type { CopyTables } from './localeResources';

/** The page goes without these texts: they would more than double its one script. */
export const copyTables: CopyTables = {};
