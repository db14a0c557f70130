/** Once something was searched for, the two halves of the screen have each other's colour. */
export const TOP_SECTION_INAVTIVE_COLOR = 'background_secondary';
export const TOP_SECTION_ACTIVE_COLOR = 'background_default';
export const BOTTOM_SECTION_INACTIVE_COLOR = 'background_default';
export const BOTTOM_SECTION_ACTIVE_COLOR = 'background_secondary';
